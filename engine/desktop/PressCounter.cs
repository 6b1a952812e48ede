using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Counts presses of the left button as the system tells them: the windowing library forgets those that are over before it is asked.</summary>
internal sealed unsafe partial class PressCounter
{
    private const int RawButtonPress = 15;
    private const int GenericEvent = 35;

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
            var mask = new Mask { Device = 1, Length = 4, Bits = bits };
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            XFlush(display);
        }
        catch (DllNotFoundException)
        {
            display = 0;
        }
    }

    /// <summary>Since the last call.</summary>
    public int Take()
    {
        int count = 0;
        long* said = stackalloc long[24];
        while (display != 0 && XPending(display) > 0)
        {
            XNextEvent(display, said);
            int* words = (int*)said;
            if (words[0] != GenericEvent || words[8] != extension || words[9] != RawButtonPress || XGetEventData(display, said) == 0)
                continue;
            if (((int*)said[6])[14] == 1)
                count++;
            XFreeEventData(display, said);
        }
        return count;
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
    [LibraryImport("libX11.so.6")] private static partial void XNextEvent(nint display, long* said);
    [LibraryImport("libX11.so.6")] private static partial int XGetEventData(nint display, long* said);
    [LibraryImport("libX11.so.6")] private static partial void XFreeEventData(nint display, long* said);
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)] private static partial int XQueryExtension(nint display, string name, out int opcode, out int first, out int error);
    [LibraryImport("libXi.so.6")] private static partial int XIQueryVersion(nint display, ref int major, ref int minor);
    [LibraryImport("libXi.so.6")] private static partial void XISelectEvents(nint display, nint window, Mask* masks, int count);
}
