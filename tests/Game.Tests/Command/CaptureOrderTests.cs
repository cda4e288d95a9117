using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Game.Tests.Command;

public sealed class CaptureOrderTests : HeroTest
{
    /// <summary>They would lose the progress. As soon as the switch is theirs, they go to everybody nearby.</summary>
    [Theory]
    [InlineData("heroes/paragon")]
    [InlineData("heroes/mecha")]
    [InlineData("heroes/shatra")]
    [InlineData("MechaBrawler")]
    [InlineData("MasterGuardian")]
    public void With_blades_they_leave_no_switch_for_an_enemy(string kind)
    {
        var lever = Assets.LoadTemplate("structures/lever")!.Instantiate().Get<CapturableScript>()!;
        lever.Transform.Place((place + new Vector2(120, 0)).ToVector3());
        lever.maxCaptureCooldown = lever.minCaptureCooldown = 50;
        var squad = kind.StartsWith("heroes/") ? player.SpawnMainHeroSquad(place, Assets.LoadTemplate(kind)!)!
            : player.SpawnSquad(place, player.GetSquadTemplate(kind)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        squad.ChangeSquadPosition(lever.Transform.Position.ToVector2() + new Vector2(0, -45), showFeedback: false);
        GameLoop.RunSeconds(4);

        var (near, far) = (Enemy(new Vector2(225, 0)), Enemy(new Vector2(-40, -45)));
        foreach (var enemy in (HealthBehaviour[])[near, far]) enemy.Targetable!.SetCaptureWeight(0);
        for (var i = 0; i < 30; i++)
        {
            var progress = lever.GetCurrentCapture();
            GameLoop.RunSeconds(0.5);
            Assert.True(lever.GetCurrentCapture() > progress);
        }
        Assert.Equal((true, false), (near.currentHealth < near.initHealth, far.currentHealth < far.initHealth));

        lever.Capture(Players.PLAYER_0);
        near.Kill();
        GameLoop.RunSeconds(8);
        Assert.True(far.currentHealth < far.initHealth);
    }
}
