public static class EngineExtensions
{
    /// <summary>At once: what is made next does not meet them.</summary>
    public static void DestroyAllChildren(this Transform transform)
    {
        for (int i = transform.ChildCount - 1; i >= 0; i--)
            transform.Child(i).Owner.DestroyNow();
    }

    public static void DestroyAllChildren(this Component component) => component.Transform.DestroyAllChildren();

    public static void DestroyAllChildren(this SceneObject sceneObject) => sceneObject.Transform.DestroyAllChildren();
}
