namespace Engine;

/// <summary>Something in a content file is wrong.</summary>
internal sealed class ContentFault(ContentNode node, string text) : Exception($"{node.Place}: {text}");

/// <summary>All that is wrong in a content file.</summary>
internal sealed class ContentFaults(IReadOnlyList<string> faults) : Exception(string.Join(Environment.NewLine, faults))
{
    public IReadOnlyList<string> Faults { get; } = faults;
}
