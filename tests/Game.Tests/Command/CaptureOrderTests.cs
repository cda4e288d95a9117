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
        var squad = kind.StartsWith("heroes/") ? player.SpawnMainHeroSquad(place, Assets.LoadTemplate(kind)!)!
            : player.SpawnSquad(place, player.GetSquadTemplate(kind)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        squad.ChangeSquadPosition(lever.Transform.Position.ToVector2() + new Vector2(0, -45), showFeedback: false);
        GameLoop.RunSeconds(4);
        Assert.True(lever.GetCurrentCapture() > 0);

        var enemy = Enemy(new Vector2(-40, -45));
        enemy.Targetable!.SetCaptureWeight(0);
        GameLoop.RunSeconds(8);
        Assert.True(enemy.currentHealth < enemy.initHealth);
    }
}
