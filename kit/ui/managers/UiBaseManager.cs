using Modules.General;

namespace Modules.UiKit;

/// <summary>Makes items from their templates, each once, keeps them for the next time, and puts them in order.</summary>
/// <typeparam name="TKey">The kind of key.</typeparam>
public abstract class UiBaseManager<T, TKey> : Component
    where T : UiBaseItem<TKey>
    where TKey : notnull
{
    [field: Authored, OrderSelector] public int SortingOrder { get; set; }
    [field: Authored] public string SortingLayerName { get; set; } = "";

    /// <summary>Parent of what is shown.</summary>
    [field: Authored] public Transform ActiveItemsRoot { get; }

    /// <summary>Parent of what goes, and of what waits for its next time. Both parents are switched on.</summary>
    [field: Authored] public Transform UsedItemsRoot { get; }

    /// <summary>Off: items are destroyed when they have gone.</summary>
    [field: Authored] public bool PoolItems { get; set; } = true;

    /// <summary>By key. A template is read when it is first shown.</summary>
    [Authored] private Dictionary<string, AssetPath<T>> itemsTemplates = [];

    public IReadOnlyDictionary<string, AssetPath<T>> ItemsTemplates => itemsTemplates;

    /// <summary>What was made already.</summary>
    public abstract SerializableDictionary<TKey, T> UsedItems { get; }

    /// <summary>The screen that is there, or the popup on top.</summary>
    public T? ActiveItem { get; set; }

    public bool IsAnyItemsShown => ActiveItem is not null;

    public Camera? UiCamera { get; private set; }

    /// <summary>What a missing template is called in the log.</summary>
    private protected abstract string Kind { get; }

    public void Initialize(Camera camera) => UiCamera = camera;

    public bool ContainsItem(TKey? type) => type?.ToString() is { } key && itemsTemplates.ContainsKey(key);

    /// <summary>The item under a key, on its place among those that are shown. Nothing where no template has it.</summary>
    public T? ItemByType(TKey type)
    {
        if (UsedItems.TryGetValue(type, out var known) && known.Exists())
        {
            known.Transform.SetParent(ActiveItemsRoot);
            return known;
        }
        if (!itemsTemplates.TryGetValue($"{type}", out var template) || template.Load() is not { } found)
        {
            CustomDebug.LogWarning($"{Kind} prefab: {type} doesn't set!");
            return null;
        }
        var item = found.Copy(ActiveItemsRoot);
        if (PoolItems)
            UsedItems[type] = item;
        return item;
    }

    /// <summary>Whoever waits for an item's end hears of it before it comes again, and may show something himself.</summary>
    private protected void EndHiding(TKey type)
    {
        if (UsedItems.TryGetValue(type, out var known) && known.Exists())
            known.EndHiding();
    }

    /// <summary>Gives the item its place in the order and what it shows. One that fails there is put away, and the rest stays as it was.</summary>
    private protected void Prepare(T item, int order, T? before, IScreenSettings? settings, IScreenStateEvents? events)
    {
        try
        {
            item.SortingOrder = order;
            item.SortingLayerName = SortingLayerName;
            item.Initialize(settings, events);
            // Also for what it has just put on itself.
            item.SortingOrder = order;
        }
        catch
        {
            ActiveItem = before;
            item.Owner.IsActive = false;
            throw;
        }
    }
}
