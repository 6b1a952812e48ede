using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IContentDatabase"/>
[InitQueueService(690, typeof(IContentDatabase))]
public abstract class ContentDatabase<T> : Asset, IContentDatabase
    where T : class, IContentItem
{
    [Authored] private List<T> items = [];

    public IReadOnlyList<T> Items => items;

    public virtual IContentItem? Get(string id) => items.Find(item => item.Id == id);
}

/// <summary>For games whose things need no more than the usual.</summary>
public sealed class DefaultContentDatabase : ContentDatabase<ContentItem>;
