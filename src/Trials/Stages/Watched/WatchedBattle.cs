using System.IO;

namespace Quellmarch.Developer;

/// <summary>What it costs to give no orders for a while, from each moment of a battle on.</summary>
/// <param name="runs">Several, because what follows also depends on chance. The first end of each is the usual one.</param>
public sealed class WatchedBattle(IReadOnlyList<IReadOnlyList<WatchedEnd>> runs)
{
    /// <summary>From one such moment to the next, in seconds.</summary>
    public const int Step = StagePlayer.WatchingTime;

    /// <summary>The battles that people liked best have up to so many seconds.</summary>
    public const int LongestWatched = 80;

    private const double Late = 8, Hurt = 1; // seconds; squads and buildings. Less can be chance

    // Ends where half of the runs are over. A few can take much longer.
    private readonly List<Cost> costs = [.. Enumerable.Range(1, runs.Select(static run => run.Count - 1).OrderDescending().ElementAt(runs.Count / 2))
        .Select(moment => Compare([.. runs.Where(run => run.Count > moment).Select(run => (run[0], run[moment]))]))];

    /// <summary>The longest stretch in which watching costs nothing, in seconds, and since when.</summary>
    public (int Seconds, int From) FindLongest()
    {
        var (longest, from, began) = (0, 0, -1);
        for (var moment = 0; moment <= costs.Count; moment++)
        {
            if (moment < costs.Count && costs[moment].IsNothing)
            {
                if (began < 0) began = moment;
                continue;
            }
            var seconds = began < 0 ? 0 : (moment - began) * Step;
            if (seconds > longest) (longest, from) = (seconds, began * Step);
            began = -1;
        }
        return (longest, from);
    }

    /// <summary>A line for each moment.</summary>
    public void Write(TextWriter report)
    {
        report.WriteLine($"no orders for {StagePlayer.WatchingTime} s, from then on, cost on average of {runs.Count} runs:");
        foreach (var (moment, cost) in costs.Index()) report.WriteLine($"{FormatClock(moment * Step)} {cost}");
        var (seconds, from) = FindLongest();
        report.WriteLine($"at most {seconds} s watched (from {FormatClock(from)})");
    }

    public static string FormatClock(int seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");

    private static Cost Compare(List<(WatchedEnd Usual, WatchedEnd Watched)> ends)
    {
        var won = ends.FindAll(static end => end.Usual.IsWon && end.Watched.IsWon);
        return new(ends.Count(static end => end.Usual.IsWon && !end.Watched.IsWon),
            won.Select(static end => end.Watched.Time - end.Usual.Time).DefaultIfEmpty().Average(),
            won.Select(static end => end.Watched.Lost - end.Usual.Lost).DefaultIfEmpty().Average());
    }

    private sealed record Cost(int Battles, double Time, double Health)
    {
        /// <summary>If it went better without orders, that was luck, and doesn't prove that they cost nothing.</summary>
        public bool IsNothing => Battles == 0 && Math.Abs(Time) < Late && Math.Abs(Health) < Hurt;

        public override string ToString()
        {
            var all = new List<string>();
            if (Battles > 0) all.Add($"{Battles} of the battles");
            if (Math.Abs(Health) >= Hurt) all.Add($"{Health:0.0} squads or buildings");
            if (Math.Abs(Time) >= Late) all.Add($"{Time:0} s");
            return all.Count == 0 ? "nothing" : string.Join(", ", all);
        }
    }
}
