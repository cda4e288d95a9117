using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Command;

public sealed class CaptureOrderTests : HeroTest
{
    /// <summary>Otherwise, whoever shoots from a little farther away could kill them one by one.</summary>
    [Theory]
    [InlineData("heroes/paragon")]
    [InlineData("MasterGuardian")]
    public void With_blades_they_also_leave_a_switch_for_an_enemy_nearby(string kind)
    {
        var lever = Assets.LoadTemplate("structures/lever")!.Instantiate().Get<CapturableScript>()!;
        lever.Transform.Place((place + new Vector2(120, 0)).ToVector3());
        lever.maxCaptureCooldown = lever.minCaptureCooldown = 50;
        var squad = Deploy(kind);
        GameLoop.RunSeconds(1);
        squad.ChangeSquadPosition(lever.Transform.Position.ToVector2() + new Vector2(0, -45), showFeedback: false);
        GameLoop.RunSeconds(4);
        Assert.True(lever.GetCurrentCapture() > 0);

        var enemy = Enemy(new Vector2(-40, -45));
        enemy.Targetable!.SetCaptureWeight(0);
        GameLoop.RunSeconds(8);
        Assert.True(enemy.currentHealth < enemy.initHealth);
    }

    /// <summary>With his breath, Rizerar's quills have no target. Channellers use one weapon for buildings and another one for everybody else.</summary>
    [Theory]
    [InlineData("heroes/rizerar", true)]
    [InlineData("heroes/rizerar", false)]
    [InlineData("MasterChanneller", true)]
    [InlineData("MasterChanneller", false)]
    public void When_a_refinery_has_fallen_they_stay_as_long_as_somebody_is_in_reach(string kind, bool isSomebodyThere)
    {
        var point = MouseTests.BuildEnemyRefinery(place + new Vector2(230, 0));
        var refinery = point.GetStructure()!.Get<TargetableBehaviour>()!;
        var squad = Deploy(kind);
        if (kind.StartsWith("heroes/")) Invoke(squad.GetSquadUnit(0)!.Get<HealthBehaviour>()!, 0);
        GameLoop.RunSeconds(1.5);
        squad.ChangeSquadPosition(refinery.GetPosition(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(refinery);
        GameLoop.RunSeconds(1);
        var here = squad.Transform.Position.ToVector2();
        if (isSomebodyThere) Enemy(new Vector2(-150, 0));
        refinery.health!.Kill();
        GameLoop.RunSeconds(10);
        Assert.Equal(isSomebodyThere, Vector2.Distance(here, squad.Transform.Position.ToVector2()) < 20);
    }

    private SquadBehaviour Deploy(string kind) => kind.StartsWith("heroes/") ? player.SpawnMainHeroSquad(place, Assets.LoadTemplate(kind)!)!
        : player.SpawnSquad(place, player.GetSquadTemplate(kind)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
}
