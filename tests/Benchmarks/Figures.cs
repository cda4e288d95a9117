using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace Quellmarch.Benchmarks;

/// <summary>Measures everything that must be fast, and prints it next to its bare counterpart.</summary>
internal static class Figures
{
    /// <summary>How often a benchmark runs if it keeps missing a limit.</summary>
    public const int MostTries = 3;

    private static readonly List<(string Missed, string What, string Measured, string Limit, int Tries)> judged = [];
    private static bool isWorthAnotherTry;

    /// <summary>Each benchmark only runs for a moment and without its limits, to show that it still works.</summary>
    public static bool IsRehearsal { get; set; }

    /// <summary>Whether any limit was missed in every try, or any benchmark broke.</summary>
    public static bool HasMissed => judged.Exists(static row => row.Missed != "");

    /// <summary>How often both sides of a comparison are measured.</summary>
    public static int Turns => Full(3);

    /// <summary>The first count for a real measurement, the second one for a rehearsal.</summary>
    public static int Full(int count, int rehearsed = 1) => IsRehearsal ? rehearsed : count;

    /// <summary>Without this condition, a measurement would mean nothing.</summary>
    public static void Require(bool condition, string complaint)
    {
        if (!condition && !IsRehearsal) throw new InvalidOperationException(complaint);
    }

    /// <summary>If a benchmark breaks, the others still run. Returns whether it missed a limit that it has never kept.</summary>
    public static bool Run(string name, Action benchmark)
    {
        var start = Stopwatch.GetTimestamp();
        isWorthAnotherTry = false;
        try { benchmark(); }
        catch (Exception e)
        {
            judged.Add(("BREAKS", name, "", "", 1));
            Console.WriteLine($"{name} BREAKS: {e}");
        }
        Console.WriteLine($"({name}: {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s)");
        return isWorthAnotherTry;
    }

    /// <summary>Holds a measurement against the most that it may be. The result goes into the sentence that tells more about it.</summary>
    /// <param name="what">Its name in the table that follows all sentences.</param>
    public static string Judge(string what, double measured, double most, string unit = "")
    {
        var limit = string.Create(CultureInfo.InvariantCulture, $"{most:0.###}");
        if (IsRehearsal) return $"not held against {limit}";
        var earlier = judged.Find(row => row.What == what);
        if (earlier is { Tries: > 0, Missed: "" }) return $"within {limit} before";
        judged.Remove(earlier);
        var isKept = measured <= most;
        isWorthAnotherTry |= !isKept;
        judged.Add((isKept ? "" : "MISSED", what, string.Create(CultureInfo.InvariantCulture, $"{measured:0.###}{unit}"), limit + unit, earlier.Tries + 1));
        return $"{(isKept ? "within" : "MISSES")} {limit}";
    }

    /// <summary>Everything that has a limit, at a glance.</summary>
    public static void PrintTable()
    {
        if (judged.Count == 0) return;
        var width = judged.Max(static row => row.What.Length);
        Console.WriteLine($"\n        {"".PadRight(width)}  measured     limit");
        foreach (var (missed, what, measured, limit, tries) in judged)
            Console.WriteLine($"{missed,-6}  {what.PadRight(width)}{measured,10}{limit,10}{(tries > 1 ? $"  try {tries}" : "")}");
        var count = judged.Count(static row => row.Missed != "");
        Console.WriteLine(count == 0 ? "All limits are kept." : $"{count} of {judged.Count} limits are missed.");
    }

    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted.Count == 0 ? 0 : sorted[sorted.Count / 2];
    }

    /// <summary>Repeats something until all the code that it needs is compiled.</summary>
    public static void WarmUp(Action action)
    {
        if (IsRehearsal) return;
        for (var (before, now) = (0L, 1L); now > before; (before, now) = (now, JitInfo.GetCompiledMethodCount())) action();
    }

    /// <summary>
    /// Compares two short actions in turns. What most turns say counts, so whatever else the machine does only spoils a few of them.
    /// After both, <paramref name="tidy"/> cleans up, which isn't counted.
    /// </summary>
    public static void Compare(string what, Action action, string than, Action bare, Action tidy, int count, double limit)
    {
        var turns = new List<(double Own, double Other)>();
        var rounds = Full(300);
        var bytes = 0L;
        WarmUp(TakeTurns);
        (turns, bytes) = ([], 0);
        TakeTurns();
        var ratio = Median(turns.Select(static turn => turn.Own / turn.Other));
        Console.WriteLine(FormattableString.Invariant($"{what}: {Median(turns.Select(static turn => turn.Own)) / count:0.00} µs, {bytes / rounds / count} bytes; ")
            + FormattableString.Invariant($"{than}: {Median(turns.Select(static turn => turn.Other)) / count:0.00} µs; ratio {ratio:0.00}, ")
            + Judge($"{what}, compared with {than}", ratio, limit));

        void TakeTurns()
        {
            for (var round = 0; round < rounds; round++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                var own = Time(action);
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
                turns.Add((own, Time(bare)));
                tidy();
            }
        }
    }

    private static double Time(Action action)
    {
        var start = ThreadClock.Milliseconds;
        action();
        return (ThreadClock.Milliseconds - start) * 1000;
    }
}
