using System.IO;
using System.Text.RegularExpressions;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// The page with the results of all battles, one line for each. A line only changes when its battle is played again, so several people can tune
/// different battles at the same time.
/// </summary>
public sealed partial class BalancePage
{
    private const string Introduction = """
        # Balance

        How scripted players fare in every battle. `./play --balance docs/balance.md` writes this page; nothing here is written by hand. After
        changing a battle, renew its line: `./play --balance docs/balance.md --stage Stage3,Mode05` ([how it works](stories.md#balance)).

        A cell has the victories in five runs · the usual length · the longest time without anything to decide, and when it began · the usual
        number of soldiers lost. Whatever misses our demands is **bold**:
        - On Easy and Normal, the careful player wins nine runs in ten, on Veteran half of them, and on Impossible one in five.
        - On Easy, a careless player wins four runs in five, and nobody wins by doing nothing for ten minutes.
        - There is something to decide at least every 20 seconds, and every battle comes to an end within 45 minutes.
        - Nobody is idle for more than 30 seconds, with full energy, all squads out and no power ready. Only longer times are in the table.

        """;

    private static readonly string[] planets = ["First planet", "Second planet", "Third planet"];

    private readonly string file;
    private readonly Dictionary<string, string> rows = [];

    /// <summary>Keeps the lines that the file already has.</summary>
    public BalancePage(string file)
    {
        this.file = file;
        if (!File.Exists(file)) return;
        foreach (var line in File.ReadLines(file))
            if (Row.Match(line) is { Success: true } row) rows[row.Groups[1].Value] = line;
    }

    /// <summary>In the order of the page: the campaign, then the special missions and modes. Test scenes aren't part of it.</summary>
    public static IReadOnlyList<string> Battles => [.. Sections.SelectMany(static section => section.Battles)];

    /// <summary>How often a demand is missed.</summary>
    public int Misses => rows.Values.Sum(static line => line.Split("**").Length / 2);

    private static IEnumerable<(string Title, IEnumerable<string> Battles)> Sections =>
        from stage in GameManager.GetInstance().GetStagesManager().GetStageDefinitions().Values
        join scene in StagePlayers.Stages on stage.localizationKey equals scene.ToLowerInvariant()
        group scene by (stage.planet, stage.specialMission) into section
        orderby section.Key.specialMission
        select (planets[(int)section.Key.planet] + (section.Key.specialMission ? ": special missions and modes" : ""), section.AsEnumerable());

    /// <summary>Battles that were never played have an empty line, so that nobody needs to add one where somebody else does.</summary>
    public string this[string battle] => rows.GetValueOrDefault(battle, Format(battle, BalanceColumn.All.Select(static _ => "")));

    public void Set(string battle, IEnumerable<string> cells)
    {
        rows[battle] = Format(battle, cells);
        using var page = new StreamWriter(file) { NewLine = "\n" };
        page.Write(Introduction.ReplaceLineEndings("\n"));
        foreach (var (title, battles) in Sections)
        {
            page.WriteLine($"\n## {title}\n{Format("", BalanceColumn.All.Select(static column => column.Title))}");
            page.WriteLine($"|---|{string.Concat(BalanceColumn.All.Select(static _ => "---|"))}");
            foreach (var row in battles) page.WriteLine(this[row]);
        }
    }

    private static string Format(string battle, IEnumerable<string> cells) => $"| {battle} | {string.Join(" | ", cells)} |";

    [GeneratedRegex(@"^\| (\w+) \|")]
    private static partial Regex Row { get; }
}
