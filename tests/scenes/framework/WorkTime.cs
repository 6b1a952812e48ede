using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Scenes;

/// <summary>How long this thread has worked. On a busy machine that is less than what a clock shows, and the same every time.</summary>
public static partial class WorkTime
{
    private const int OfThread = 3;

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && Read(OfThread, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment time);

    private readonly struct Moment
    {
        public readonly nint Seconds;
        public readonly nint Nanoseconds;
    }
}
