using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Scripting;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The mother who has to fall in time.</summary>
public sealed class Minigame5Tests : SceneTest
{
    [Fact]
    public void A_mother_who_falls_in_the_last_second_is_beaten()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        GameLoop.RunSeconds(134);
        Assert.False(GenericLogic.IsGameFinished);

        GameObjectExtensions.Find<HealthBehaviour>("FellwrightMiniBoss")!.Kill();
        GameLoop.RunSeconds(2.5); // the time would be up
        Assert.False(GenericLogic.IsGameFinished);
        GameLoop.RunSeconds(4);
        Assert.True(GenericLogic.IsGameFinished);
    }
}
