using System.Diagnostics;
using System.Threading;

namespace Quellmarch.Benchmarks;

/// <summary>Measures everything that must be fast, and prints it next to its bare counterpart.</summary>
internal static class Figures
{
    /// <summary>Each benchmark only runs for a moment and without its limits, to show that it still works.</summary>
    public static bool IsRehearsal { get; set; }

    /// <summary>Whether any limit was missed, or any benchmark broke.</summary>
    public static bool HasMissed { get; private set; }

    /// <summary>How often both sides of a comparison are measured.</summary>
    public static int Turns => Full(3);

    /// <summary>The first count for a real measurement, the second one for a rehearsal.</summary>
    public static int Full(int count, int rehearsed = 1) => IsRehearsal ? rehearsed : count;

    /// <summary>Without this condition, a measurement would mean nothing.</summary>
    public static void Require(bool condition, string complaint)
    {
        if (!condition && !IsRehearsal) throw new InvalidOperationException(complaint);
    }

    /// <summary>If a benchmark breaks, the others still run.</summary>
    public static void Run(string name, Action benchmark)
    {
        try { benchmark(); }
        catch (Exception e)
        {
            HasMissed = true;
            Console.WriteLine($"{name} BREAKS: {e}");
        }
    }

    public static string Verdict(bool isWithin)
    {
        if (IsRehearsal) return "not held against";
        HasMissed |= !isWithin;
        return isWithin ? "within" : "MISSES";
    }

    /// <summary>
    /// Measures both sides of a comparison alternately, several times, and takes the lowest time of each. Anything else the machine
    /// does can only add to a time, so the lowest hardly depends on it.
    /// </summary>
    public static (double One, double Other) InTurns(Func<(double One, double Other)> measure)
    {
        var (one, other) = measure();
        for (var turn = 1; turn < Turns; turn++)
        {
            BareBattle.Run();
            var again = measure();
            (one, other) = (Math.Min(one, again.One), Math.Min(other, again.Other));
        }
        return (one, other);
    }

    /// <summary>
    /// The same for two short actions. After both, <paramref name="tidy"/> cleans up, which isn't counted.
    /// </summary>
    public static void Compare(string what, Action action, string than, Action bare, Action tidy, int count, double limit)
    {
        var (own, other) = (double.MaxValue, double.MaxValue);
        var (warmUp, rounds) = (Full(60, 0), Full(300));
        long bytes = 0;
        for (var round = 0; round < warmUp + rounds; round++)
        {
            var warm = round >= warmUp;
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
            $"{what}: {own / count:0.00} µs, {bytes / rounds / count} bytes; {than}: {other / count:0.00} µs; ratio {ratio:0.00}, {Verdict(ratio <= limit)} {limit:0.0}"));
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }
}
