using System.Diagnostics;

namespace Quellmarch.Benchmarks;

/// <summary>Measures and prints what must be fast beside its bare counterpart.</summary>
internal static class Figures
{
    private const int WarmUp = 60, Rounds = 101;

    /// <summary>Microseconds and bytes of the action: the median of many rounds. What tidies up after it is not counted.</summary>
    public static (double Microseconds, double Bytes) Measure(Action action, Action? tidy = null)
    {
        for (var i = 0; i < WarmUp; i++)
        {
            action();
            tidy?.Invoke();
            Thread.Sleep(5); // meanwhile the compiler replaces what ran often
        }
        var times = new double[Rounds];
        long bytes = 0;
        for (var round = 0; round < Rounds; round++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            action();
            times[round] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
            tidy?.Invoke();
        }
        Array.Sort(times);
        return (times[Rounds / 2], (double)bytes / Rounds);
    }

    /// <summary>A line with the figure, its counterpart and what is allowed between them.</summary>
    public static void Print(string what, double value, string than, double bare, double limit)
    {
        var ratio = value / bare;
        Console.WriteLine(FormattableString.Invariant(
            $"{what}: {value:0.00} µs; {than}: {bare:0.00} µs; ratio {ratio:0.00}, {(ratio <= limit ? "within" : "MISSES")} {limit:0.0}"));
    }
}
