using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>A player's skill and the difficulty: a column of the balance table.</summary>
/// <param name="LeastWins">The share of the runs that has to be won.</param>
public sealed record BalanceColumn(string Title, string[] Options, double LeastWins) : PageColumn(Title, Options)
{
    public const int UsualRuns = 5;

    /// <summary>Also plays so that it shows where orders matter.</summary>
    public static readonly string[] Watched = ["--difficulty", "Normal", "--watched"];

    public static IReadOnlyList<BalanceColumn> All { get; } =
    [
        new("Easy", ["--difficulty", "Easy"], 0.9),
        new("Normal", ["--difficulty", "Normal"], 0.9) { ShowsPress = true, ShowsWatched = true },
        new("Normal, with the upgrades one has by then", ["--difficulty", "Normal", "--upgraded"], 0.9) { ShowsPress = true },
        new("Normal, with clicks on enemies", ["--difficulty", "Normal", "--clicks"], 0.9),
        new("Veteran", ["--difficulty", "Veteran"], 0.5),
        new("Impossible", ["--difficulty", "Impossible"], 0.2),
        new("Careless on Easy", ["--difficulty", "Easy", "--careless"], 0.8) { UsesPowers = false },
        new("Nobody on Easy", ["--difficulty", "Easy", "--idle", "10"], 0) { IsPlayed = false },
    ];

    /// <summary>If nobody plays, a victory is a fault. There is little chance in that, so one run is enough.</summary>
    public bool IsPlayed { get; private init; } = true;

    /// <summary>If they are always ready because nobody uses them, it says nothing when people would be idle.</summary>
    private bool UsesPowers { get; init; } = true;

    /// <summary>How hard pressed the player is, as a small picture.</summary>
    private bool ShowsPress { get; init; }

    /// <summary>How long people only watch. This takes one run for every few seconds of a battle, so it leaves out the campaign's long ones.</summary>
    private bool ShowsWatched { get; init; }

    public override int Runs => IsPlayed ? UsualRuns : 1;

    public override string[] GetOptions(string battle) =>
        ShowsWatched && GameManager.GetInstance().GetStagesManager().FindStage(battle) is { specialMission: true } ? Watched : Options;

    public override string Describe(string battle, IReadOnlyList<StageResult?> results)
    {
        var ends = results.OfType<StageResult>().ToList();
        if (ends.Count < results.Count) return "**failed**";
        var wins = ends.Count(static end => end.Won == true);
        var clock = Median(ends, static end => end.Clock);
        if (!IsPlayed) return wins > 0 ? $"**won** {clock}" : ends[0].Won == null ? "no end" : $"lost {clock}";
        var longest = ends.MaxBy(static end => end.Quiet)!;
        var idlest = ends.MaxBy(static end => end.Idle)!;
        var endless = ends.Count(static end => end.Won == null);
        return $"{Mark($"{wins}", wins < LeastWins * ends.Count)} · {clock} · {Median(ends, static end => end.Soldiers)}"
            + (ShowsPress ? DrawPress(battle, ends) : "")
            + (longest.Quiet > QuietWatch.LongestQuiet ? $" · **{longest.Quiet} s quiet** ({longest.QuietFrom})" : "")
            + (UsesPowers && idlest.Idle > QuietWatch.LongestIdle ? $" · **{idlest.Idle} s idle** ({idlest.IdleFrom})" : "")
            + DescribeWatched(battle, ends)
            + (endless > 0 ? $" · **{endless} without end**" : "");
    }

    private static string DescribeWatched(string battle, List<StageResult> ends)
    {
        if (ends.Exists(static end => end.Watched.Count == 0)) return "";
        var (seconds, from) = new WatchedBattle([.. ends.Select(static end => end.Watched)]).FindLongest();
        var text = $"{seconds} s watched";
        var (isLong, reason) = (seconds > WatchedBattle.LongestWatched, BalanceDataAsset.GetReasonForWatching(battle));
        return $" · {Mark(text, isLong && reason == null)} ({WatchedBattle.FormatClock(from)}){(isLong && reason != null ? $": {reason}" : "")}";
    }

    /// <summary>The average of all runs, and how hard the last sixth is beside the hardest before it, if that is too little.</summary>
    private static string DrawPress(string battle, List<StageResult> ends)
    {
        const string signs = "▁▂▃▄▅▆▇█";
        const double fades = 0.7;
        var curves = ends.FindAll(static end => end.Press.Length == StageResult.Steps);
        if (curves.Count == 0) return "";
        var steps = Enumerable.Range(0, StageResult.Steps).Select(step => curves.Average(end => end.Press[step] - '0')).ToList();
        var picture = string.Concat(steps.Select(static step => signs[(int)Math.Round(step / StageResult.HardestPress * (signs.Length - 1))]));
        var pairs = steps.Zip(steps.Skip(1), static (one, next) => one + next).ToList();
        var rise = pairs[^1] / pairs[..^2].Max();
        if (!(rise < fades)) return $" · {picture}";
        var end = $"ends at {rise:0%}";
        return BalanceDataAsset.GetReasonForCalmEnd(battle) is { } reason ? $" · {picture} {end}: {reason}" : $" · **{picture} {end}**";
    }

    private static T Median<T>(List<StageResult> ends, Func<StageResult, T> value) => ends.Select(value).Order().ElementAt(ends.Count / 2);

    private static string Mark(string text, bool misses) => misses ? $"**{text}**" : text;
}
