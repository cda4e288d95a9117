using System.Diagnostics;

namespace Quellmarch.Benchmarks;

/// <summary>Measures and prints what must be fast beside its bare counterpart.</summary>
internal static class Figures
{
    private const int Rounds = 15;

    /// <summary>Microseconds and bytes of one call: the median of several rounds, after a warm-up.</summary>
    public static (double Microseconds, double Bytes) Measure(int calls, Action action)
    {
        for (var i = 0; i < calls; i++) action();
        Thread.Sleep(200); // the compiler replaces what ran often
        for (var i = 0; i < calls; i++) action();

        var times = new double[Rounds];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < Rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < calls; i++) action();
            times[round] = Stopwatch.GetElapsedTime(start).TotalMicroseconds / calls;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        return (times[Rounds / 2], (double)bytes / Rounds / calls);
    }

    /// <summary>A line with the figure, its counterpart and what is allowed between them.</summary>
    public static void Print(string what, double value, string than, double bare, double limit)
    {
        var ratio = value / bare;
        Console.WriteLine(FormattableString.Invariant(
            $"{what}: {value:0.00} µs; {than}: {bare:0.00} µs; ratio {ratio:0.00}, {(ratio <= limit ? "within" : "MISSES")} {limit:0.0}"));
    }
}
