using System.Runtime.InteropServices;

namespace Engine;

/// <summary>X11 tells of presses anywhere, at the moment in which they happen, on a line of its own.</summary>
internal sealed unsafe partial class LinuxPresses : Presses
{
    // Numbers of X11 and its extension for input devices.
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllPointers = 1;
    private const int LeftButton = 1;

    private readonly nint display;
    private readonly int extension;

    private LinuxPresses(nint display, int extension)
    {
        (this.display, this.extension) = (display, extension);
        byte* bits = stackalloc byte[4];
        bits[RawButtonPress >> 3] = 1 << (RawButtonPress & 7);
        var mask = new Mask { Device = AllPointers, Length = 4, Bits = bits };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        new Thread(Hear) { IsBackground = true, Name = "presses" }.Start();
    }

    /// <returns>Null without an X server, or with one that is too old.</returns>
    public static new LinuxPresses? Listen()
    {
        nint display = XOpenDisplay(0);
        if (display == 0)
            return null;
        // Later versions also tell of presses in a menu that lies over the game.
        int major = 2, minor = 0;
        return XQueryExtension(display, "XInputExtension", out int extension, out _, out _) != 0 && XIQueryVersion(display, ref major, ref minor) == 0
            ? new LinuxPresses(display, extension)
            : null;
    }

    private void Hear()
    {
        while (true)
        {
            XNextEvent(display, out var said);
            if (said.Kind != GenericEvent || said.Extension != extension || said.What != RawButtonPress || XGetEventData(display, ref said) == 0)
                continue;
            bool isLeft = said.Press->Button == LeftButton;
            XFreeEventData(display, ref said);
            // The event itself does not say where.
            if (isLeft && XQueryPointer(display, XDefaultRootWindow(display), out _, out _, out int x, out int y, out _, out _, out _) != 0)
                Hear(new Vector2(x, y));
        }
    }

    /// <summary>As large as any event may be.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(0)] public int Kind;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int What;
        [FieldOffset(48)] public Press* Press;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct Press
    {
        [FieldOffset(56)] public int Button;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Mask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    [LibraryImport("libX11.so.6")] private static partial nint XOpenDisplay(nint name);
    [LibraryImport("libX11.so.6")] private static partial nint XDefaultRootWindow(nint display);
    [LibraryImport("libX11.so.6")] private static partial void XNextEvent(nint display, out Event said);
    [LibraryImport("libX11.so.6")] private static partial int XGetEventData(nint display, ref Event said);
    [LibraryImport("libX11.so.6")] private static partial void XFreeEventData(nint display, ref Event said);
    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(nint display, nint window, out nint root, out nint child, out int x, out int y, out int windowX, out int windowY, out uint held);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int first, out int error);
    [LibraryImport("libXi.so.6")] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport("libXi.so.6")] private static partial void XISelectEvents(nint display, nint window, Mask* masks, int count);
}
