using System.Globalization;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>One fight: the numbers of insects and squads, and the seconds until the last insect dies.</summary>
/// <param name="cantEnemies">How many insects there are.</param>
/// <param name="cantSoldiers">How many squads fight them.</param>
/// <param name="buffer">The accepted difference in seconds.</param>
internal readonly record struct DataEnemy(int cantEnemies, int cantSoldiers, float timeOfDeath, float buffer);

/// <summary>The fights of one kind of squad, by the name of the insect.</summary>
internal sealed record DataUnit(SquadType unitType, Dictionary<string, DataEnemy> enemiesData);

/// <summary>How long insects survive against each kind of squad.</summary>
internal static class KillTimes
{
    private const float Buffer = 5;

    /// <summary>The columns of a table.</summary>
    public static readonly string[] EnemyNames =
    [
        "EnemyFellwrightVilerunner", "EnemyFellwrightFellplague", "EnemyFellwrightSpitterbug", "EnemyFellwrightMindbane",
        "EnemyFellwrightDirebomber", "EnemyFellwrightGrimcrusher", "EnemyFellwrightEtherLeech", "EnemyFellwrightFellswarm",
        "EnemyFellwrightFellwing", "EnemyFellwrightBlightMother", "EnemyFellwrightHammergrub",
    ];

    /// <summary>
    /// The values that the units were designed for: insects/squads/seconds. For entries without an insect there is no fight, but the time
    /// still passes. Half of the fights still last that long, give or take five seconds. The others don't have to: gunners and guardians kill
    /// faster than designed, crowds overrun mechas that are alone, and diplomats need others to do the killing. The stages are balanced with that.
    /// </summary>
    private const string Designed = """
        ARMY_RANGER       11/1/15.9  6/1/30.5   1/1/17.5  2/1/12.3   -         1/2/21.4  4/2/33.8  4/1/11.1  5/1/19.4  1/1/36.7  1/2/38.1
        ARMY_SNIPER       7/1/18     6/1/16.1   2/1/17.2  2/1/8      2/1/16.8  0/0/40    3/1/21.5  5/1/13    4/1/11.7  1/1/12.5  1/1/35
        ARMY_GUNNER       9/1/6.3    4/1/20.8   1/1/21.7  2/1/14.1   -         1/2/31    2/1/35    12/1/7.9  3/1/13.9  1/1/46    1/2/44
        MECHA_FLAMEWALKER 95/1/6.1   50/1/17.3  3/1/26.2  10/1/15.8  -         1/1/25.5  -         20/1/5    -         -         1/1/31.2
        MECHA_SHELLSTORM  95/1/8.1   19/1/22.2  3/1/25.3  4/1/20.4   -         1/3/19.7  60/1/9.6  20/1/3.7  5/1/4     4/1/26.8  1/3/36.7
        MECHA_BRAWLER     23/1/60.6  16/1/60.5  5/1/51    11/1/56.4  -         1/1/32.5  -         12/1/33   -         -         1/1/55.6
        MASTER_GUARDIAN   15/1/19.2  9/1/36     2/1/22.2  5/1/15.2   -         1/1/19.2  -         9/1/12.1  -         -         1/1/32.2
        MASTER_DIPLOMAT   16/1/25.2  1/1/0      1/1/0     3/1/29     -         1/2/33    -         5/1/19.9  -         -         1/3/40
        """;

    public static Dictionary<SquadType, DataUnit> GenerateReferenceDataTable() => Read(Designed);

    public static Dictionary<string, DataEnemy> CreateEmptyDataEnemyTable() =>
        EnemyNames.ToDictionary(static name => name, static _ => new DataEnemy(0, 0, 0, Buffer));

    /// <summary>Each line has a kind of squad and a fight for each insect, or "-".</summary>
    public static Dictionary<SquadType, DataUnit> Read(string table)
    {
        var units = new Dictionary<SquadType, DataUnit>();
        foreach (var line in table.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var cells = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            var unit = new DataUnit(Enum.Parse<SquadType>(cells[0]), CreateEmptyDataEnemyTable());
            for (var i = 0; i < EnemyNames.Length; i++)
                if (cells[i + 1] != "-") unit.enemiesData[EnemyNames[i]] = ReadFight(cells[i + 1]);
            units.Add(unit.unitType, unit);
        }
        return units;
    }

    private static DataEnemy ReadFight(string cell)
    {
        var numbers = Array.ConvertAll(cell.Split('/'), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new DataEnemy((int)numbers[0], (int)numbers[1], numbers[2], Buffer);
    }
}
