using System.Globalization;
using System.IO;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Writes down for readers whose job it is, and who hurts whom.</summary>
internal static class DamagePage
{
    private const string Introduction = """
        # Who hurts whom

        `./play --damage docs/damage.md` writes this page within three minutes; nothing here is written by hand. `./test` measures it again.
        """;

    private const string Jobs = """

        ## Whose job it is
        What each squad is the best at, or within 15% of the best. A star means only for its energy, not for its command point. The stages have the
        typical enemies of their planets; a plus means with the upgrades that somebody owns by then.

        `./test` fails if a squad does no job at least 65% as well as the best one, or if one is the best at more than half of the jobs, for both
        energy and command point. Then one of them needs different numbers; `content/data/developer/jobs.json` has the jobs.
        - **A swarm, large ones, shooters, flyers:** how much the squad adds to what a squad of rangers beats in 40 seconds. For each enemy that falls,
          another one comes.
        - **A boss, a building, a portal:** the damage in 40 seconds.
        - **Holding out:** how long the squad lasts alone among enemies that never fall.
        - **Protecting:** how much longer a squad of rangers lasts among them.

        """;

    private const string Damages = """

        ## Damage
        What each of the player's attackers does to each enemy in 20 seconds. `./test` fails if somebody can't hurt an enemy, or shoots a tenth
        faster or slower than the settings say, unless `content/data/developer/damages.json` has the reason.

        The enemy stands still next to the attacker; a second number is for an enemy at the end of the attacker's reach, if that makes a difference.
        A dash is no damage at all. A plus means a squad with all upgrades, or a tower with all specials.
        """;

    public static void Write(JobTable jobs, DamageTable table, string file)
    {
        using var page = new StreamWriter(file) { NewLine = "\n" };
        page.WriteLine(Introduction.ReplaceLineEndings("\n"));
        WriteJobs(page, jobs);
        WriteDamages(page, table);
    }

    private static void WriteJobs(StreamWriter page, JobTable jobs)
    {
        page.WriteLine(Jobs.ReplaceLineEndings("\n"));
        WriteRow(page, "", jobs.Columns.Select(static column => column.Title));
        WriteRow(page, "---", jobs.Columns.Select(static _ => "---"));
        foreach (var squad in SquadKind.All) WriteRow(page, JobTable.NameOf(squad), jobs.Columns.Select(column => column.Describe(squad)));
    }

    private static void WriteDamages(StreamWriter page, DamageTable table)
    {
        page.WriteLine(Damages.ReplaceLineEndings("\n"));
        foreach (var (title, columns) in table.Sections)
        {
            page.WriteLine($"\n### {title}");
            WriteRow(page, "", columns.Select(static column => column.Title));
            WriteRow(page, "---", columns.Select(static _ => "---"));
            for (var i = 0; i < table.Enemies.Count; i++) WriteRow(page, table.Enemies[i].Name, columns.Select(column => $"{column.Cells[i]}"));
        }

        page.WriteLine("\n### Why not");
        foreach (var reason in table.Reasons) page.WriteLine($"- {string.Join(", ", reason.who)} against {string.Join(", ", reason.what)}: {reason.why}");

        page.WriteLine("\n## Uses per minute");
        WriteRow(page, "", ["attack", "settings", "measured"]);
        WriteRow(page, "---", ["---", "---", "---"]);
        foreach (var rate in table.Rates) WriteRow(page, rate.Title, [rate.Attack, Format(rate.Meant), Format(rate.Measured)]);
    }

    private static void WriteRow(StreamWriter page, string name, IEnumerable<string> cells) => page.WriteLine($"| {name} | {string.Join(" | ", cells)} |");

    private static string Format(float rate) => rate.ToString(rate < 100 ? "0.0" : "0", CultureInfo.InvariantCulture);
}
