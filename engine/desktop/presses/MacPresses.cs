using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>On macOS the window library lets others listen to the layer below it.</summary>
internal sealed unsafe partial class MacPresses : Presses
{
    private static MacPresses? latest;
    private static delegate* unmanaged[Cdecl]<nint, int, int, int, void> library;

    public MacPresses()
    {
        latest = this;
        library = (delegate* unmanaged[Cdecl]<nint, int, int, int, void>)Replace(FindWindow(), (nint)(delegate* unmanaged[Cdecl]<nint, int, int, int, void>)&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(nint window, int button, int isDown, int keys)
    {
        if (button == 0 && isDown == 1)
        {
            FindPointer(window, out double x, out double y);
            latest!.Hear(Raylib.GetWindowPosition() + new Vector2((float)x, (float)y));
        }
        if (library is not null)
            library(window, button, isDown, keys);
    }

    [LibraryImport("raylib", EntryPoint = "glfwGetCurrentContext")]
    private static partial nint FindWindow();

    [LibraryImport("raylib", EntryPoint = "glfwSetMouseButtonCallback")]
    private static partial nint Replace(nint window, nint listener);

    [LibraryImport("raylib", EntryPoint = "glfwGetCursorPos")]
    private static partial void FindPointer(nint window, out double x, out double y);
}
