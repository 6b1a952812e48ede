using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Works out what the next picture shows: the cameras in order, each with its sorted list.</summary>
public static class Drawing
{
    private static readonly List<Renderer> renderers = [];
    private static readonly List<Camera> cameras = [];
    private static readonly List<DrawList> lists = [];
    private static readonly List<DrawList> frame = [];

    /// <summary>Cameras that draw into a texture come first, then the others by depth. The lists are reused in the next frame.</summary>
    /// <param name="isAlone">One picture, and no others after it that could bring what is late.</param>
    internal static ReadOnlySpan<DrawList> Frame(bool isAlone = false)
    {
        renderers.Clear();
        foreach (var root in World.RootsList)
            Collect(root);

        cameras.Clear();
        foreach (var camera in Camera.Running)
        {
            int place = cameras.Count;
            while (place > 0 && IsBefore(camera, cameras[place - 1]))
                place--;
            cameras.Insert(place, camera);
        }
        for (int i = 0; i < cameras.Count; i++)
        {
            if (i == lists.Count)
                lists.Add(new DrawList(cameras[i]));
            lists[i].Fill(cameras[i], renderers);
        }
        // A list holds all that its camera saw last, and with the camera the scene that it stood in.
        lists.RemoveRange(cameras.Count, lists.Count - cameras.Count);
        // Filling the lists may have asked for photographs, and whoever shows them comes later.
        frame.Clear();
        Photo.Develop(frame, isAlone);
        for (int i = 0; i < cameras.Count; i++)
            frame.Add(lists[i]);
        return CollectionsMarshal.AsSpan(frame);
    }

    internal static void Reset()
    {
        renderers.Clear();
        cameras.Clear();
        lists.Clear();
        frame.Clear();
        Photo.Reset();
        Rehearsal.Reset();
        UsualMaterials.Reset();
    }

    // In the order of the hierarchy, which equal ones keep.
    private static void Collect(Transform at)
    {
        if (!at.Owner.IsActiveInHierarchy)
            return;
        foreach (var component in at.Owner.ComponentList)
            if (component is Renderer { IsRunning: true } renderer)
                renderers.Add(renderer);
        for (int i = 0; i < at.ChildCount; i++)
            Collect(at.Child(i));
    }

    private static bool IsBefore(Camera one, Camera other)
    {
        bool onScreen = !one.Target.Exists();
        return onScreen == !other.Target.Exists() ? one.Depth < other.Depth : !onScreen;
    }
}
