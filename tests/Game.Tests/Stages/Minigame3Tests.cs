using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The two exits that six units may not reach.</summary>
public sealed class Minigame3Tests : SceneTest
{
    private static readonly Vector2 line = new(1080, -462), west = new(-1110, -172);

    [Fact]
    public void Each_who_reaches_an_exit_costs_a_life_and_the_sixth_the_mission()
    {
        Play("Minigame3");
        GameLoop.RunSeconds(2.5); // the panel has appeared
        var (lives, left) = (SceneObject.FindFirst<Minigame3SkullHud>()!, ((TriggerLogicMinigame3)TriggerLogic.Current!).health!);
        var runners = Enumerable.Range(0, 5).Select(static i => Bring(i == 0 ? west : line)).ToList();
        GameLoop.RunSeconds(6.5); // the attack begins later
        Assert.All(runners, static runner => Assert.False(runner.ActiveInScene));
        Assert.Equal(1, lives.currentLives);
        Assert.Equal(1f / 6, left.GetFactor(), 3);
        Assert.False(GenericLogic.IsGameFinished);

        var next = Bring(new Vector2(-400, -440)); // one of the five again
        Assert.True(next.Get<MovementBehaviour>()!.CanMove && !next.Get<HealthBehaviour>()!.IsDeathAnimationDisabled);
        Bring(line);
        Bring(line);
        GameLoop.RunSeconds(3);
        Assert.Equal((0, 0), (lives.currentLives, left.GetFactor()));
        Assert.True(GenericLogic.IsGameFinished);
    }

    private static SceneObject Bring(Vector2 place)
    {
        var runner = PoolManager.Spawn(Assets.LoadTemplate("fellwright/vilerunner")!)!;
        runner.Transform.SetPosition2(place);
        return runner;
    }
}
