using System.Diagnostics.CodeAnalysis;

namespace Modules.General;

/// <summary>Components around an object, and layers of whole trees. What is said of children holds for inactive ones, too.</summary>
public static partial class SceneObjectExtension
{
    /// <summary>The first one here or below, parents before children.</summary>
    public static T? FindComponentInChildren<T>(this SceneObject? obj)
        where T : class => obj.OrNone()?.GetBelow<T>(evenInactive: true);

    /// <summary>Adds the first one of each object, here and below.</summary>
    public static void FindComponentsInChildren<T>(this SceneObject? obj, List<T> list)
        where T : class
    {
        if (!obj.Exists())
            return;
        if (obj.Get<T>() is { } own)
            list.Add(own);
        for (int i = 0; i < obj.Transform.ChildCount; i++)
            obj.Transform.Child(i).Owner.FindComponentsInChildren(list);
    }

    /// <summary>The nearest one here or above.</summary>
    public static T? FindComponentInParent<T>(this SceneObject? obj)
        where T : class => obj.OrNone()?.GetAbove<T>(evenInactive: true);

    /// <summary>The nearest one above, on an active object.</summary>
    public static T? GetComponentOnlyInParent<T>(this SceneObject obj)
        where T : class => obj.Transform.Parent?.Owner.GetAbove<T>();

    /// <inheritdoc cref="GetComponentOnlyInParent{T}"/>
    public static Component? GetComponentOnlyInParent(this SceneObject obj, Type type)
    {
        for (var at = obj.Transform.Parent; at is not null; at = at.Parent)
            if (at.Owner.IsActiveInHierarchy && at.Owner.Get(type) is { } found)
                return found;
        return null;
    }

    /// <summary>The object's component of this kind, which is added where there is none.</summary>
    /// <param name="component">The caller's own variable, so that it is looked for only once.</param>
    public static T GetRequiredComponent<T>(this SceneObject obj, [NotNull] ref T? component)
        where T : Component, new()
    {
        if (!component.Exists())
            component = obj.Get<T>() ?? obj.Add<T>();
        return component;
    }

    /// <summary>Looks here and below, on active objects.</summary>
    public static bool TryGetComponentInChildren<T>(this SceneObject obj, [NotNullWhen(true)] out T? component)
        where T : class => (component = obj.GetBelow<T>()) is not null;

    public static void SetLayerRecursively(this SceneObject? obj, int newLayer) => obj.OrNone()?.SetLayerBelow(newLayer);

    /// <summary>Sorts everything that is drawn here and below. Without an order each keeps its own.</summary>
    public static void SetSortingLayerRecursively(this SceneObject? obj, int newLayer, int? newOrder = null)
    {
        if (!obj.Exists())
            return;
        foreach (var component in obj.Components)
            if (component is Renderer renderer)
                (renderer.SortingLayer, renderer.SortingOrder) = (newLayer, newOrder ?? renderer.SortingOrder);
        for (int i = 0; i < obj.Transform.ChildCount; i++)
            obj.Transform.Child(i).Owner.SetSortingLayerRecursively(newLayer, newOrder);
    }

    /// <summary>Only authoring tools look through a whole scene: the running game gets an empty list.</summary>
    public static List<T> GetAllObjectsInScene<T>() => [];

    /// <inheritdoc cref="GetAllObjectsInScene{T}"/>
    public static List<EngineObject> GetAllObjectsInScene(Type type) => [];
}
