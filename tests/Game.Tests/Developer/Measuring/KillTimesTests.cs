using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>
/// The stages are balanced with these times. If you change a unit on purpose, write down the new ones. Fights that nobody wins in
/// time, or that chance decides, are left out.
/// </summary>
public sealed class KillTimesTests : SceneTest
{
    private const string Balanced = """
        ARMY_RANGER       11/1/17.2 6/1/21.1 -        2/1/13.7  - 1/2/18.4 4/2/27.5 4/1/12.7  5/1/14.6 1/1/37   1/2/39.2
        ARMY_SNIPER       7/1/18.3  6/1/8.9  -        2/1/8.9   - -        -        5/1/9.2   4/1/9    1/1/18.6 -
        ARMY_GUNNER       6/1/8.4   4/1/13.3 -        2/1/13.7  - 1/2/24.2 2/1/23.5 -         3/1/8.3  -        -
        MECHA_FLAMEWALKER 95/1/6.1  -        -        10/1/12.2 - 1/1/25.4 -        20/1/6.7  -        -        1/1/39
        MECHA_SHELLSTORM  -         -        -        -         - 1/3/20   -        -         5/1/5.4  4/1/27.2 1/3/39.9
        MECHA_BRAWLER     -         -        -        11/1/36.3 - 1/1/31.8 -        12/1/34.5 -        -        -
        MASTER_GUARDIAN   15/1/10.9 -        -        5/1/12.1  - 1/1/14.5 -        9/1/14.4  -        -        -
        """;

    public static TheoryData<SquadType> Squads => [.. KillTimes.Read(Balanced).Keys];

    [Theory]
    [MemberData(nameof(Squads))]
    public void Insects_last_as_long_as_before(SquadType squad)
    {
        Play("trials/measuring/kill_times");
        GameLoop.RunSeconds(1);
        var arenas = SceneObject.FindFirst<UnitsAndEnemiesTestBehaviour>()!;
        arenas.TestUnit(KillTimes.Read(Balanced), squad);
        for (var seconds = 0; seconds < 90 && !complaints.Exists(static line => line is "OK" || line.StartsWith("ERROR")); seconds++) GameLoop.RunSeconds(1);
        Assert.True(complaints is [_, "OK"], $"{string.Join('\n', complaints)}\nNow: {Write(arenas.CurrentData!)}");
    }

    private static string Write(DataUnit measured)
    {
        var fights = KillTimes.Read(Balanced)[measured.unitType].enemiesData;
        var cells = KillTimes.EnemyNames.Select(name => fights[name] is { cantEnemies: > 0 } fight
            ? FormattableString.Invariant($"{fight.cantEnemies}/{fight.cantSoldiers}/{measured.enemiesData[name].timeOfDeath:0.#}")
            : "-");
        return $"{measured.unitType} {string.Join(' ', cells)}";
    }
}
