using System.Globalization;
using System.Text.RegularExpressions;

namespace Quellmarch.Developer;

/// <summary>How a battle ended in which the player gave no orders for a while.</summary>
/// <param name="Time">In seconds.</param>
/// <param name="Lost">What he and his friends lost, in whole squads and buildings. Wounds count.</param>
public sealed partial record WatchedEnd(bool IsWon, float Time, float Lost)
{
    private const string Title = "without orders for a while: ", Defeat = "lost";

    /// <summary>A line for a report.</summary>
    public static string Format(IEnumerable<WatchedEnd> ends) => Title + string.Join(' ', ends);

    /// <summary>Finds that line. Empty if the report has none.</summary>
    public static IReadOnlyList<WatchedEnd> Find(string report) =>
        [.. Line.Match(report).Groups["end"].Captures.Select(static end => Parse(end.Value.Split('/')))];

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{(IsWon ? "won" : Defeat)}/{Time:0}/{Lost:0.00}");

    private static WatchedEnd Parse(string[] end) => new(end[0] != Defeat, Number(end[1]), Number(end[2]));

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex($@"^{Title}((?<end>\S+) ?)+", RegexOptions.Multiline)]
    private static partial Regex Line { get; }
}
