namespace Modules.UiKit;

/// <summary>All things to collect, by the ids that the rewards pool knows.</summary>
public interface IContentDatabase
{
    /// <summary>Nothing for an unknown id. Capitals count.</summary>
    IContentItem? Get(string id);
}
