using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where no graphics card draws, but the processor: Linux without a driver, virtual machines, remote desktops.</summary>
internal static partial class SoftwareDriver
{
    private const int Renderer = 0x1F01;
    private const int WhenAllIsDone = 0x9117;
    private const int TrimThreshold = -1;

    /// <summary>While these are being painted, the next ones can be prepared.</summary>
    private const int TrianglesAtOnce = 20_000;

    // The driver's marks behind all that was sent for this picture, and for the one before.
    private static List<nint> marks = [];
    private static List<nint> marksBefore = [];
    private static int waiting;

    /// <summary>Known once the window is open.</summary>
    public static bool IsUsed { get; private set; }

    /// <summary>Before any window is open: this Linux has no graphics card, not even a virtual one.</summary>
    public static bool IsExpected => OperatingSystem.IsLinux() && !Directory.Exists("/dev/dri") && !File.Exists("/dev/nvidiactl") && !File.Exists("/dev/dxg");

    /// <summary>Such a driver frees its memory after each picture. The C library must not hand it back to the system: fetching it anew took longer than drawing.</summary>
    public static void KeepMemory() => Try(static () => SetAllocator(TrimThreshold, 1 << 30));

    /// <summary>Between levels, when much has become free: what is kept for pictures is only what they need.</summary>
    public static void GiveMemoryBack() => Try(static () => Trim(0));

    private static void Try(Func<int> call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = call();
        }
        catch (Exception fault) when (fault is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other systems have no such thing.
        }
    }

    public static void Find() => Try(static () =>
    {
        string? name = Marshal.PtrToStringUTF8(GetText(Renderer));
        IsUsed = name?.Contains("llvmpipe") == true || name?.Contains("softpipe") == true;
        return 0;
    });

    public static void Sent(int triangles)
    {
        if (IsUsed && (waiting += triangles) >= TrianglesAtOnce)
            Send();
    }

    /// <summary>Sends what was drawn, so that it is painted while the next things are prepared.</summary>
    /// <remarks>
    /// The driver frees its mark behind it as soon as that is reached, while a thread of its own may still write there. That damaged the game's memory, and now and then it crashed.
    /// A mark that is held here, too, is freed later.
    /// </remarks>
    public static void Send()
    {
        waiting = 0;
        if (IsUsed)
            marks.Add(Mark(WhenAllIsDone, 0));
    }

    /// <summary>Call it when a picture was shown or read. By then nobody paints the one before any more.</summary>
    public static void Finished()
    {
        marksBefore.ForEach(Forget);
        marksBefore.Clear();
        (marks, marksBefore) = (marksBefore, marks);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocator(int what, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libGL.so.1", EntryPoint = "glGetString")]
    private static partial nint GetText(int what);

    [LibraryImport("libGL.so.1", EntryPoint = "glFenceSync")]
    private static partial nint Mark(int when, int flags);

    [LibraryImport("libGL.so.1", EntryPoint = "glDeleteSync")]
    private static partial void Forget(nint mark);
}
