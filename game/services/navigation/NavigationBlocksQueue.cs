namespace Kvor.Services;

/// <summary>Asks one after another who wants to take over.</summary>
public sealed class NavigationBlocksQueue
{
    private readonly LinkedList<INavigationBlock> blocks = [];

    public LinkedListNode<INavigationBlock> Append(INavigationBlock block) => blocks.AddLast(block);

    public LinkedListNode<INavigationBlock> Append(Func<bool> block) => Append(new NavigationBlockFunc(block));

    /// <summary>Goes on after a block that has done its work.</summary>
    public void RunFrom(LinkedListNode<INavigationBlock>? node)
    {
        while (node is not null && !node.Value.TryRetainNavigation())
            node = node.Next;
    }
}
