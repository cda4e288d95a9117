using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class SwapCheckTests
{
    [Fact]
    public void Squads_that_cant_change_their_kind_are_found()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        var bare = Template.Build("Bare", static o => { });
        var clad = Template.Build("Clad", static o =>
        {
            var swap = o.Add<UnitArmySwapScript>();
            (swap.unitArmorTeleportOutAnimationName, swap.unitArmorTeleportInAnimationName) = ("off", "on");
        });
        var problems = SwapCheck.Run([Squad("A", bare), Squad("B", clad)], clip => clip != "on_upgraded").Select(problem => problem.ToString()).ToList();
        Assert.Equal(2, problems.Count(static p => p.Contains("SquadSwapConfigurationScript")));
        Assert.Single(problems, static p => p.Contains("Bare needs"));
        Assert.Single(problems, static p => p.Contains("\"on_upgraded\""));
        Assert.Equal(4, problems.Count);
    }

    private static Template Squad(string name, Template unit) => Template.Build(name, o =>
    {
        var squad = o.Add<SquadBehaviour>();
        (squad.squadFamily, squad.unit) = (SquadFamily.ARMY, unit);
    });
}
