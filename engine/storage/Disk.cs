using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>What the disk itself says of a written file.</summary>
internal static partial class Disk
{
    private const int Interrupted = 4;
    private const int HasNoDisk = 22;
    private const int NotSupported = 95;

    /// <summary>When this returns, all that was written lies on the disk. Some tell only now that they are full, such as those behind a network.</summary>
    /// <exception cref="IOException">It does not.</exception>
    public static void Flush(FileStream file)
    {
        if (!OperatingSystem.IsLinux())
        {
            file.Flush(flushToDisk: true);
            return;
        }
        file.Flush();
        // Not by the stream: there the runtime passes over what the disk answers.
        while (Synchronize(file.SafeFileHandle) != 0)
        {
            int error = Marshal.GetLastPInvokeError();
            if (error is HasNoDisk or NotSupported)
                return;
            if (error != Interrupted)
                throw new IOException($"{Marshal.GetPInvokeErrorMessage(error)}.");
        }
    }

    [LibraryImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static partial int Synchronize(SafeFileHandle file);
}
