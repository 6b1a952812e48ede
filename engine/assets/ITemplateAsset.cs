namespace Engine;

/// <summary>
/// Settings that build a template. Loaded as an object or component, the asset gives that template; loaded by its own class, the settings.
/// </summary>
public interface ITemplateAsset
{
    /// <summary>The template as a content file would have it.</summary>
    ContentMap WriteTemplate();
}
