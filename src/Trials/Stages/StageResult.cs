using System.Globalization;
using System.Text.RegularExpressions;

namespace Quellmarch.Developer;

/// <summary>The end of a run as one line of its report.</summary>
/// <param name="Won">Null if there was no end.</param>
/// <param name="Clock">When it ended, in minutes and seconds.</param>
/// <param name="Quiet">The longest time without anything to decide, in seconds.</param>
/// <param name="QuietFrom">When that began.</param>
/// <param name="Soldiers">So many fell.</param>
/// <param name="Idle">The longest time with full energy and nothing to send or to use, in seconds.</param>
/// <param name="IdleFrom">When that began.</param>
/// <param name="Press">How hard pressed the player was, from 0 to 8 in each twelfth of the battle.</param>
public sealed partial record StageResult(bool? Won, string Clock, int Quiet, string QuietFrom, int Soldiers, int Idle, string IdleFrom, string Press)
{
    public const int Steps = 12, HardestPress = 8;

    private const string Victory = "victory", Defeat = "defeat", NoEnd = "no end";

    /// <summary>The usual end, and those of battles in which the player only watched for a while. Empty if there were none.</summary>
    public IReadOnlyList<WatchedEnd> Watched { get; init; } = [];

    public TimeSpan Time => TimeSpan.ParseExact(Clock, @"mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>Finds the last one in a report.</summary>
    public static StageResult? Find(string report)
    {
        if (Pattern.Matches(report) is not [.., var match]) return null;
        bool? won = match.Groups["end"].Value switch { Victory => true, Defeat => false, _ => null };
        return new StageResult(won, match.Groups["clock"].Value, Number("quiet"), match.Groups["from"].Value, Number("soldiers"),
            Number("idle"), match.Groups["since"].Value, match.Groups["press"].Value)
        {
            Watched = WatchedEnd.Find(report),
        };

        int Number(string group) => int.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture);
    }

    public override string ToString() =>
        $"{Clock} {(Won switch { true => Victory, false => Defeat, _ => NoEnd })}, {Soldiers} soldiers lost, at most {Quiet} s quiet (from {QuietFrom})"
        + $" and {Idle} s idle (from {IdleFrom}), pressed {Press}";

    [GeneratedRegex($@"^(?<clock>\d\d:\d\d) (?<end>{Victory}|{Defeat}|{NoEnd}), (?<soldiers>\d+) soldiers lost, "
        + @"at most (?<quiet>\d+) s quiet \(from (?<from>[\d:]+)\) and (?<idle>\d+) s idle \(from (?<since>[\d:]+)\), pressed (?<press>\d*)", RegexOptions.Multiline)]
    private static partial Regex Pattern { get; }
}
