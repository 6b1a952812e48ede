namespace Engine;

/// <summary>Copies its template when its object is first switched on: what is never seen costs nothing.</summary>
public sealed class Latecomer : Component
{
    [Authored] private AssetPath<SceneObject> template;

    protected internal override void Created() => template.Load()?.Copy(Transform);
}
