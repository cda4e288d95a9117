using System.Diagnostics;
using System.Threading;

namespace Quellmarch.Benchmarks;

/// <summary>Measures and prints what must be fast beside its bare counterpart.</summary>
internal static class Figures
{
    private const int Turns = 3;

    /// <summary>Each benchmark only has to show that it still runs: for a moment, and without its limits.</summary>
    public static bool IsRehearsal { get; set; }

    /// <summary>Whether any limit was missed, or any benchmark broke.</summary>
    public static bool HasMissed { get; private set; }

    /// <summary>How much of something is needed for a figure that means something, and how little shows that it works.</summary>
    public static int Full(int count, int rehearsed = 1) => IsRehearsal ? rehearsed : count;

    /// <summary>A figure would mean nothing otherwise.</summary>
    public static void Require(bool condition, string complaint)
    {
        if (!condition && !IsRehearsal) throw new InvalidOperationException(complaint);
    }

    /// <summary>One that breaks doesn't keep the others from running.</summary>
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
    /// Measures both sides of a comparison in turns and takes the lowest of each. Whatever else the machine does only ever adds to a time, so
    /// the lowest says the same whether it is busy or not.
    /// </summary>
    public static (double One, double Other) InTurns(Func<(double One, double Other)> measure)
    {
        var (one, other) = measure();
        for (var turn = Full(Turns); turn > 1; turn--)
        {
            BareBattle.Run();
            var again = measure();
            (one, other) = (Math.Min(one, again.One), Math.Min(other, again.Other));
        }
        return (one, other);
    }

    /// <summary>
    /// The same for two short actions. Each tidies up behind the other one's back: <paramref name="tidy"/> isn't counted.
    /// </summary>
    public static void Compare(string what, Action action, string than, Action bare, Action tidy, int count, double limit)
    {
        var (own, other) = (double.MaxValue, double.MaxValue);
        var (warmUp, rounds) = (Full(60, 0), Full(300));
        long bytes = 0;
        for (var round = 0; round < warmUp + rounds; round++)
        {
            var warm = round >= warmUp;
            if (!warm) Thread.Sleep(5); // meanwhile the compiler replaces what ran often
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
