using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Counts presses of the left button wherever the pointer is, as X11 tells them. Other systems tell nobody but the window.</summary>
internal sealed unsafe partial class PressCounter
{
    // Numbers of X11 and its extension for input devices.
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllPointers = 1;
    private const int LeftButton = 1;

    private readonly nint display;
    private readonly int extension;

    public PressCounter()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            display = XOpenDisplay(0);
            if (display == 0)
                return;
            int major = 2, minor = 0;
            if (XQueryExtension(display, "XInputExtension", out extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            {
                display = 0;
                return;
            }
            byte* bits = stackalloc byte[4];
            bits[RawButtonPress >> 3] = 1 << (RawButtonPress & 7);
            var mask = new Mask { Device = AllPointers, Length = 4, Bits = bits };
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            XFlush(display);
        }
        catch (DllNotFoundException)
        {
            display = 0;
        }
    }

    public bool CanCount => display != 0;

    /// <summary>Since the last call.</summary>
    public int Take()
    {
        int count = 0;
        while (CanCount && XPending(display) > 0)
        {
            XNextEvent(display, out var said);
            if (said.Kind != GenericEvent || said.Extension != extension || said.What != RawButtonPress || XGetEventData(display, ref said) == 0)
                continue;
            if (said.Press->Button == LeftButton)
                count++;
            XFreeEventData(display, ref said);
        }
        return count;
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
    [LibraryImport("libX11.so.6")] private static partial int XPending(nint display);
    [LibraryImport("libX11.so.6")] private static partial void XFlush(nint display);
    [LibraryImport("libX11.so.6")] private static partial void XNextEvent(nint display, out Event said);
    [LibraryImport("libX11.so.6")] private static partial int XGetEventData(nint display, ref Event said);
    [LibraryImport("libX11.so.6")] private static partial void XFreeEventData(nint display, ref Event said);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial int XQueryExtension(nint display, string name, out int opcode, out int first, out int error);
    [LibraryImport("libXi.so.6")] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport("libXi.so.6")] private static partial void XISelectEvents(nint display, nint window, Mask* masks, int count);
}
