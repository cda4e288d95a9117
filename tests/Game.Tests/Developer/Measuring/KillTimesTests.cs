using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Squads;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>The stages are balanced with these times. Who changes a unit on purpose writes the new ones down.</summary>
public sealed class KillTimesTests : SceneTest
{
    private const string Balanced = """
        ARMY_RANGER       11/1/15.9  6/1/30.5   1/1/17.5  2/1/12.3   -         1/2/21.4  4/2/33.8  4/1/11.1  5/1/19.4  1/1/36.7  1/2/38.1
        ARMY_SNIPER       7/1/18     6/1/16.1   2/1/17.2  2/1/8      2/1/16.8  0/0/40    3/1/21.5  5/1/13    4/1/11.7  1/1/12.5  1/1/35
        ARMY_GUNNER       9/1/6.3    4/1/20.8   1/1/21.7  2/1/14.1   -         1/2/31    2/1/35    12/1/7.9  3/1/13.9  1/1/46    1/2/44
        MECHA_FLAMEWALKER 95/1/6.1   50/1/17.3  3/1/26.2  10/1/15.8  -         1/1/25.5  -         20/1/5    -         -         1/1/31.2
        MECHA_SHELLSTORM  95/1/8.1   19/1/22.2  3/1/25.3  4/1/20.4   -         1/3/19.7  60/1/9.6  20/1/3.7  5/1/4     4/1/26.8  1/3/36.7
        MECHA_BRAWLER     23/1/60.6  16/1/60.5  5/1/51    11/1/56.4  -         1/1/32.5  -         12/1/33   -         -         1/1/55.6
        MASTER_GUARDIAN   15/1/19.2  9/1/36     2/1/22.2  5/1/15.2   -         1/1/19.2  -         9/1/12.1  -         -         1/1/32.2
        MASTER_DIPLOMAT   16/1/25.2  1/1/0      1/1/0     3/1/29     -         1/2/33    -         5/1/19.9  -         -         1/3/40
        """;

    public static TheoryData<SquadType> Squads => [.. KillTimes.Read(Balanced).Keys];

    [Theory]
    [MemberData(nameof(Squads))]
    public void Insects_last_as_long_as_before(SquadType squad)
    {
        Play("trials/measuring/kill_times");
        GameLoop.RunSeconds(1);
        SceneObject.FindFirst<UnitsAndEnemiesTestBehaviour>()!.TestUnit(KillTimes.Read(Balanced), squad);
        for (var seconds = 0; seconds < 90 && !complaints.Exists(static line => line is "OK" || line.StartsWith("ERROR")); seconds++) GameLoop.RunSeconds(1);
        Assert.Equal([$"Checking Squad: {squad}", "OK"], complaints);
    }
}
