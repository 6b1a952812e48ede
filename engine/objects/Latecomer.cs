namespace Engine;

/// <summary>Makes its template when its object is first switched on. For what may never be seen: until then it costs nothing.</summary>
public sealed class Latecomer : Component
{
    [Authored] private AssetPath<SceneObject> template;

    protected internal override void Created() => template.Load()?.Copy(Transform);
}
