namespace Modules.General;

public static class EngineClassesExtension
{
    /// <summary>The first one in the running scene, an active one where there is any. What survives scene changes is no part of it.</summary>
    public static T? GetRootComponent<T>()
        where T : class
    {
        return First(evenInactive: false) ?? First(evenInactive: true);

        static T? First(bool evenInactive) =>
            World.Roots.Where(static root => !root.Owner.SurvivesSceneChange).Select(root => root.Owner.GetBelow<T>(evenInactive)).OfType<T>().FirstOrDefault();
    }

    /// <summary>A new copy of a template, or of one by a component of its root.</summary>
    public static T Instantiate<T>(string path, Transform? parent = null)
        where T : EngineObject =>
        Assets.Load<T>(path) switch
        {
            SceneObject template => (T)(object)template.Copy(parent),
            Component part => (T)(object)part.Copy(parent),
            { } asset => Assets.Copy(asset),
            null => throw new InvalidOperationException($"There is no {typeof(T).Name} at '{path}' to make a copy of."),
        };

    /// <summary>Covers the parent. Only rectangles of an interface can.</summary>
    public static void FillParent(this Transform transform)
    {
        if (transform is not CanvasRect rect)
            return;
        rect.Fill();
        rect.LocalScale = Vector3.One;
    }

    /// <summary>At the end of the frame.</summary>
    public static void SafeDestroy(this EngineObject? o)
    {
        if (o is Component component)
            component.Destroy();
        else if (o is SceneObject thing)
            thing.Destroy();
        else
            Assets.Unload(o);
    }

    public static void LocalReset(this Transform transform, float z = 0) =>
        (transform.LocalPosition, transform.LocalRotation, transform.LocalScale) = (new Vector3(0, 0, z), Quaternion.Identity, Vector3.One);

    public static void GlobalReset(this Transform transform, float z = 0)
    {
        (transform.Position, transform.Rotation) = (new Vector3(0, 0, z), Quaternion.Identity);
        transform.SetGlobalScale(Vector3.One);
    }

    /// <summary>Sets the size in the world. Along an axis that a parent has flattened it is the size for when the parent grows again.</summary>
    public static void SetGlobalScale(this Transform transform, Vector3 scale)
    {
        transform.LocalScale = Vector3.One;
        var above = transform.Scale;
        transform.LocalScale = scale / new Vector3(OrOne(above.X), OrOne(above.Y), OrOne(above.Z));

        static float OrOne(float size) => size.IsAbout(0) ? 1 : size;
    }
}
