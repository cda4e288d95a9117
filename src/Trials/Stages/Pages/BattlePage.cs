using System.IO;
using System.Text.RegularExpressions;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// A page with results of all battles, one line for each. A line only changes when its battle is played again, so several people can tune
/// different battles at the same time.
/// </summary>
public abstract partial class BattlePage
{
    private static readonly string[] planets = ["First planet", "Second planet", "Third planet"];

    private readonly string file, introduction;
    private readonly Dictionary<string, string> rows = [];

    /// <summary>Keeps the lines that the file already has.</summary>
    protected BattlePage(string file, string introduction, IReadOnlyList<PageColumn> columns)
    {
        (this.file, this.introduction, Columns) = (file, introduction, columns);
        if (!File.Exists(file)) return;
        foreach (var line in File.ReadLines(file))
            if (Row.Match(line) is { Success: true } row) rows[row.Groups[1].Value] = line;
    }

    /// <summary>In the order of the page: the campaign, then the special missions and modes. Test scenes aren't part of it.</summary>
    public static IReadOnlyList<string> Battles => [.. Sections.SelectMany(static section => section.Battles)];

    public IReadOnlyList<PageColumn> Columns { get; }

    /// <summary>How often a demand is missed.</summary>
    public int Misses => rows.Values.Sum(static line => line.Split("**").Length / 2);

    private static IEnumerable<(string Title, IEnumerable<string> Battles)> Sections =>
        from stage in GameManager.GetInstance().GetStagesManager().GetStageDefinitions().Values
        join scene in StagePlayers.Stages on stage.localizationKey equals scene.ToLowerInvariant()
        group scene by (stage.planet, stage.specialMission) into section
        orderby section.Key.specialMission
        select (planets[(int)section.Key.planet] + (section.Key.specialMission ? ": special missions and modes" : ""), section.AsEnumerable());

    /// <summary>Battles that were never played have an empty line, so that nobody needs to add one where somebody else does.</summary>
    public string this[string battle] => rows.GetValueOrDefault(battle, Format(battle, Columns.Select(static _ => "")));

    public void Set(string battle, IEnumerable<string> cells)
    {
        rows[battle] = Format(battle, cells);
        using var page = new StreamWriter(file) { NewLine = "\n" };
        page.Write(introduction.ReplaceLineEndings("\n"));
        foreach (var (title, battles) in Sections)
        {
            page.WriteLine($"\n## {title}\n{Format("", Columns.Select(static column => column.Title))}");
            page.WriteLine($"|---|{string.Concat(Columns.Select(static _ => "---|"))}");
            foreach (var row in battles) page.WriteLine(this[row]);
        }
    }

    private static string Format(string battle, IEnumerable<string> cells) => $"| {battle} | {string.Join(" | ", cells)} |";

    [GeneratedRegex(@"^\| (\w+) \|")]
    private static partial Regex Row { get; }
}
