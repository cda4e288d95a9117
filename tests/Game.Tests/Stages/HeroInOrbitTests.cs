using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class HeroInOrbitTests : SceneTest
{
    /// <summary>He can only land where the player sees the ground. Without any, the stage could be neither won nor lost.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void He_only_keeps_a_stage_going_while_he_can_land(bool seesGround)
    {
        Play("Stage14");
        GameLoop.RunSeconds(8);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var hero = player.GetMainHeroSquad()!;
        if (seesGround) VisionSystemScript.Instance!.GetPlayerVision(player.player).CreateVisionUnit(hero.Transform.Position.ToVector2(), 200);
        hero.Recall();
        GameLoop.RunSeconds(2);
        Assert.True(UniqueGameObjects.GetMainHeroPortrait()!.IsDeployEnabled());
        Assert.False(GenericLogic.IsGameFinished);

        foreach (var unit in player.world!.GetPlayerUnits(Players.PLAYER_0).ToList())
            if (unit.health != null) unit.health.Kill();
        GameLoop.RunSeconds(10);
        Assert.Equal(!seesGround, GenericLogic.IsGameFinished);
    }
}
