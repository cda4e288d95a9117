using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class SquadCheckTests
{
    [Fact]
    public void Squads_that_are_missing_or_free_are_found()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        var free = Template.Build("Free", o => o.Add<SquadBehaviour>().squadType = "ArmyMarine");
        var actions = ContentReader.Read("general.json", """
            {
              "ranger": { "actionType": "spawn_squad", "squadType": "ArmyMarine", "tooltipKey": "x" },
              "sniper": { "actionType": "spawn_squad", "squadType": "ArmySniper", "tooltipKey": "x" }
            }
            """u8, static _ => { })!;
        var problems = SquadCheck.Run([free], actions.Members).Select(problem => problem.ToString()).ToList();
        Assert.Contains(problems, p => p.Contains("Free") && p.Contains("CommandPointsScript"));
        Assert.Contains(problems, p => p.Contains("\"ArmySniper\""));
        Assert.DoesNotContain(problems, p => p.Contains("\"ArmyMarine\""));
    }
}
