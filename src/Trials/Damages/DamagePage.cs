using System.Globalization;
using System.IO;

namespace Quellmarch.Developer;

/// <summary>Writes the damage table down for readers.</summary>
internal static class DamagePage
{
    private const string Introduction = """
        # Who hurts whom

        What each of the player's attackers does to each enemy in 20 seconds. `./play --damage docs/damage.md` writes this page within two minutes;
        nothing here is written by hand. `./test` measures it again. It fails if somebody can't hurt an enemy, or shoots a tenth faster or slower than
        the settings say, unless `content/data/developer/damages.json` has the reason.

        The enemy stands still next to the attacker; a second number is for an enemy at the end of the attacker's reach, if that makes a difference.
        A dash is no damage at all. A plus means a squad with all upgrades, or a tower with all specials.
        """;

    public static void Write(DamageTable table, string file)
    {
        using var page = new StreamWriter(file) { NewLine = "\n" };
        page.WriteLine(Introduction.ReplaceLineEndings("\n"));
        foreach (var (title, columns) in table.Sections)
        {
            page.WriteLine($"\n## {title}");
            WriteRow(page, "", columns.Select(static column => column.Title));
            WriteRow(page, "---", columns.Select(static _ => "---"));
            for (var i = 0; i < table.Enemies.Count; i++) WriteRow(page, table.Enemies[i].Name, columns.Select(column => $"{column.Cells[i]}"));
        }

        page.WriteLine("\n## Why not");
        foreach (var reason in table.Reasons) page.WriteLine($"- {string.Join(", ", reason.who)} against {string.Join(", ", reason.what)}: {reason.why}");

        page.WriteLine("\n## Uses per minute");
        WriteRow(page, "", ["attack", "settings", "measured"]);
        WriteRow(page, "---", ["---", "---", "---"]);
        foreach (var rate in table.Rates) WriteRow(page, rate.Title, [rate.Attack, Format(rate.Meant), Format(rate.Measured)]);
    }

    private static void WriteRow(StreamWriter page, string name, IEnumerable<string> cells) => page.WriteLine($"| {name} | {string.Join(" | ", cells)} |");

    private static string Format(float rate) => rate.ToString(rate < 100 ? "0.0" : "0", CultureInfo.InvariantCulture);
}
