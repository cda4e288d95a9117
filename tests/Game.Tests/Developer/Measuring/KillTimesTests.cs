using Quellmarch.Developer;
using Quellmarch.Squads;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>
/// The stages are balanced with these times. If you change a unit on purpose, write down the new ones. Fights that nobody wins in
/// time, or that chance decides, are left out.
/// </summary>
public sealed class KillTimesTests : SceneTest
{
    private const string Balanced = """
        ARMY_RANGER       11/1/15.6 6/1/19.8 - 2/1/11.9  -        1/2/15.4 4/2/27.6 4/1/10.6  5/1/12.8 1/1/34.1 1/2/35.4
        ARMY_SNIPER       -         6/1/13   - 2/1/8.5   -        -        3/1/22.3 5/1/8.7   4/1/8.7  1/1/17.9 -
        ARMY_GUNNER       9/1/6.7   4/1/5.8  - 2/1/4.3   -        1/2/7.4  2/1/7.9  12/1/7.8  3/1/4.8  -        -
        MECHA_FLAMEWALKER 95/1/5    -        - 10/1/10.2 -        1/1/22.4 -        20/1/6.2  -        -        1/1/34.5
        MECHA_SHELLSTORM  -         -        - 4/1/14.4  -        1/3/17.7 -        20/1/9.3  5/1/6.1  -        1/3/36
        MECHA_BRAWLER     -         -        - 11/1/32.5 -        1/1/28.8 -        12/1/32.5 -        -        -
        MASTER_GUARDIAN   15/1/10.6 -        - 5/1/12.2  -        1/1/12.3 -        9/1/12.6  -        -        -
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
