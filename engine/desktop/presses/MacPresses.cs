using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>On macOS presses pass here before the window's view hears of them.</summary>
internal sealed unsafe partial class MacPresses : Presses
{
    private const string Runtime = "/usr/lib/libobjc.dylib";

    private static MacPresses? latest;
    private static delegate* unmanaged[Cdecl]<nint, nint, nint, void> library;

    private MacPresses() { }

    /// <returns>Null where the library's view has another name.</returns>
    public static new MacPresses? Listen()
    {
        nint method = FindMethod(FindClass("GLFWContentView"), FindName("mouseDown:"));
        if (method == 0)
            return null;
        latest = new MacPresses();
        // All windows share the method: a second one must not take ours for the library's.
        if (library is null)
            library = (delegate* unmanaged[Cdecl]<nint, nint, nint, void>)Replace(method, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, void>)&Hear);
        return latest;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(nint view, nint name, nint press)
    {
        latest!.Hear(Raylib.GetWindowPosition() + Raylib.GetMousePosition());
        library(view, name, press);
    }

    [LibraryImport(Runtime, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindClass(string name);

    [LibraryImport(Runtime, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindName(string name);

    [LibraryImport(Runtime, EntryPoint = "class_getInstanceMethod")]
    private static partial nint FindMethod(nint type, nint name);

    /// <returns>What was called before.</returns>
    [LibraryImport(Runtime, EntryPoint = "method_setImplementation")]
    private static partial nint Replace(nint method, nint code);
}
