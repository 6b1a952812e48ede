namespace Quellan.Data;

/// <summary>Templates to choose from.</summary>
public sealed class ListTemplatesContainer : Component
{
    [Authored] private List<SceneObject> templates;

    public IReadOnlyList<SceneObject> Templates => templates;
}
