using System.Diagnostics;
using System.Threading;

namespace Quellmarch.Benchmarks;

/// <summary>Measures everything that must be fast, and prints it next to its bare counterpart.</summary>
internal static class Figures
{
    private const int WarmUp = 60, Rounds = 300;

    /// <summary>Whether any limit was missed.</summary>
    public static bool HasMissed { get; private set; }

    public static string Verdict(bool isWithin)
    {
        HasMissed |= !isWithin;
        return isWithin ? "within" : "MISSES";
    }

    /// <summary>
    /// Measures two actions alternately, so that the machine's varying speed affects both, and takes the fastest round of
    /// each. After each action <paramref name="tidy"/> cleans up, which isn't counted.
    /// </summary>
    public static void Compare(string what, Action action, string than, Action bare, Action tidy, int count, double limit)
    {
        var (own, other) = (double.MaxValue, double.MaxValue);
        long bytes = 0;
        for (var round = 0; round < WarmUp + Rounds; round++)
        {
            var warm = round >= WarmUp;
            if (!warm) Thread.Sleep(5); // meanwhile the compiler replaces code that ran often
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var time = Time(action);
            if (warm) (own, bytes) = (Math.Min(own, time), bytes + GC.GetAllocatedBytesForCurrentThread() - allocated);
            time = Time(bare);
            if (warm) other = Math.Min(other, time);
            tidy();
        }
        var ratio = own / other;
        Console.WriteLine(FormattableString.Invariant(
            $"{what}: {own / count:0.00} µs, {bytes / Rounds / count} bytes; {than}: {other / count:0.00} µs; ratio {ratio:0.00}, {Verdict(ratio <= limit)} {limit:0.0}"));
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }
}
