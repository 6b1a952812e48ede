namespace Modules.General;

/// <summary>One persistent object above all singletons that were made on demand.</summary>
internal static class AutocreateRoot
{
    private const string Name = "AutoSingletons";

    private static Transform? root;

    static AutocreateRoot() => Runtime.AlsoReset(static () => root = null);

    public static Transform Find()
    {
        if (root.Exists())
            return root;
        var owner = World.Find(Name) ?? new SceneObject(Name);
        owner.SurviveSceneChanges();
        return root = owner.Transform;
    }
}
