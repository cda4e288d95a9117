using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class SpecialCannonTests : SceneTest
{
    private const string Film = "EndCinematic";

    [Fact]
    public void It_charges_once_and_fires_six_times()
    {
        Play("yard");
        GameLoop.RunSeconds(1);
        var cannon = SceneObject.FindFirst<Stage4ArmySpecialCannonScript>()!;
        var clips = new List<string>();
        cannon.animator.Completed.Add((_, clip) => clips.Add(clip.Name));
        cannon.PlayShootAnimation();
        GameLoop.RunSeconds(12);
        Assert.Equal([cannon.chargeClipName, .. Enumerable.Repeat(cannon.shootClipName, 6)], clips);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Its_film_spares_the_players_soldiers_and_wins_the_stage()
    {
        Play("Stage4");
        GameLoop.RunSeconds(3);
        var world = UniqueGameObjects.GetWorld()!;
        var soldiers = world.GetPlayerUnits(Players.PLAYER_0).Select(static unit => unit.Object).ToList();
        Assert.True(GameObjectExtensions.Find<CinematicsController>(UniqueGameObjects.CINEMATICS_CONTROLLER_ID)!.PlayCinematic(Film));
        GameLoop.RunSeconds(7);
        Assert.Contains(world.GetPlayerUnits(Players.PLAYER_1), static enemy => enemy.IsAlive());
        GameLoop.RunSeconds(8);
        Assert.True(GameSceneScript.GetInstance().Outcome?.Successful);
        Assert.DoesNotContain(world.GetPlayerUnits(Players.PLAYER_1), static enemy => enemy.IsAlive() && enemy.targetType == TargetType.Unit);
        Assert.All(soldiers, static soldier => Assert.True(soldier.ActiveInScene));
        Assert.Empty(complaints);
    }
}
