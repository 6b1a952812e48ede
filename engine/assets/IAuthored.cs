namespace Engine;

/// <summary>
/// For authored classes of any kind (components, settings, records) that work something out of their authored fields. Copying counts as saving and loading.
/// </summary>
public interface IAuthored
{
    /// <summary>The authored fields are about to be read: bring them up to date.</summary>
    void BeforeSaving() { }

    /// <summary>All authored fields are in place, before any other call. It may run on a loading thread.</summary>
    void AfterLoading() { }
}
