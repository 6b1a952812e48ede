using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>On Windows everything that the system tells the window passes here first.</summary>
internal sealed unsafe partial class WindowsPresses : Presses
{
    private const int Procedure = -4;
    private const uint LeftButtonDown = 0x0201;

    private static WindowsPresses? latest;
    private static nint library;

    public WindowsPresses()
    {
        latest = this;
        library = Replace((nint)Raylib.GetWindowHandle(), Procedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Answer);
    }

    [UnmanagedCallersOnly]
    private static nint Answer(nint window, uint message, nint word, nint more)
    {
        if (message == LeftButtonDown)
        {
            uint place = FindPlace();
            latest!.Hear(new Vector2((short)place, (short)(place >> 16)));
        }
        return Pass(library, window, message, word, more);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint Replace(nint window, int what, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint Pass(nint to, nint window, uint message, nint word, nint more);

    /// <summary>On the desktop, of the message that is being answered.</summary>
    [LibraryImport("user32", EntryPoint = "GetMessagePos")]
    private static partial uint FindPlace();
}
