using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The processor time of this thread only, so that waiting for the graphics card doesn't count.
/// Where the system doesn't provide it, real time.
/// </summary>
internal static partial class ThreadClock
{
    private const int ThreadTime = 3; // CLOCK_THREAD_CPUTIME_ID

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux() || ReadClock(ThreadTime, out var time) != 0) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            return time.Seconds * 1000.0 + time.Nanoseconds / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out ClockTime time);

    private struct ClockTime
    {
        public nint Seconds, Nanoseconds;
    }
}
