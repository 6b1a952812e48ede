namespace Engine;

/// <summary>
/// Settings that are a template, too. Asked for as an object or component, the asset answers with what it has written;
/// asked for by its own class, with itself.
/// </summary>
public interface ITemplateAsset
{
    /// <summary>The template as a content file would have it.</summary>
    ContentMap WriteTemplate();
}
