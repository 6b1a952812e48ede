using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Draws templates that were read in the background before anybody sees them, a little with each picture. The first time takes longer:
/// shaders are compiled, textures and meshes sent, letters and pictures made.
/// </summary>
public static class Rehearsal
{
    private static readonly ConcurrentQueue<SceneObject> waiting = new();
    private static readonly List<Renderer> renderers = [];
    private static readonly List<Renderer> now = [];
    private static DrawList? list;
    private static int next;

    /// <summary>The window leaves out what a screen covers. This says that it will be seen in a moment.</summary>
    public static bool IncludesCovered { get; set; }

    /// <summary>There is a window, and its first picture was not kept waiting.</summary>
    internal static bool IsWanted { get; set; }

    /// <summary>Whoever has read the template goes on at once.</summary>
    internal static void Add(SceneObject template)
    {
        if (IsWanted)
            Task.Run(() => Prepare(template));
    }

    /// <summary>Pictures made of shapes are drawn beside the game.</summary>
    private static void Prepare(SceneObject template)
    {
        var copy = TreeCopy.Make(template);
        var images = new List<Image>();
        copy.Collect(images, evenInactive: false);
        foreach (var image in images)
            if (image.Sprite is DrawnSprite)
                Draw(image);
        waiting.Enqueue(copy);
    }

    /// <summary>A picture that fails leaves its template whole.</summary>
    private static void Draw(Image image)
    {
        try
        {
            image.Refresh();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, image);
        }
    }

    /// <summary>One thing more, alone in a picture. Null when all are known.</summary>
    internal static DrawList? Next()
    {
        // A text's picture is nobody else's. All others are used again.
        if (now is [Label label])
            label.Destroyed();
        now.Clear();
        while (next == renderers.Count)
        {
            renderers.Clear();
            next = 0;
            if (!waiting.TryDequeue(out var copy))
            {
                // It holds what it has shown last, and with that all of its template.
                list = null;
                return null;
            }
            copy.Collect(renderers, evenInactive: false);
        }
        now.Add(renderers[next++]);
        list ??= new DrawList(NewCamera());
        list.Fill(list.Camera, now);
        return list;
    }

    internal static void Reset()
    {
        waiting.Clear();
        renderers.Clear();
        now.Clear();
        (list, next, IncludesCovered) = (null, 0, false);
    }

    /// <summary>It sees everything, wherever that stands.</summary>
    private static Camera NewCamera()
    {
        var camera = new SceneObject("rehearsal", new Transform(), null, isTemplate: true).Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -5000);
        (camera.Backdrop, camera.OrthographicSize, camera.Far) = (Backdrop.None, 5000, 10000);
        return camera;
    }
}
