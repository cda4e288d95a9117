using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The Gyrodrome that locks itself.</summary>
public sealed class Minigame19Tests : SceneTest
{
    [Fact]
    public void Not_even_the_strongest_hit_skips_a_lock()
    {
        Play("Minigame19");
        GameLoop.RunSeconds(1);
        var story = (TriggerLogicMinigame19)TriggerLogic.Current!;
        story.rounds.RemoveRange(0, story.rounds.Count - 2);
        foreach (var round in story.rounds) round.openings.Clear();
        GameLoop.RunSeconds(5);
        var gyrodrome = story.gyrodrome.Get<TargetableBehaviour>()!;
        foreach (var part in story.locksAt)
        {
            Assert.Equal(Players.PLAYER_1, gyrodrome.playerName);
            Hit();
            GameLoop.RunSeconds(1);
            Assert.Equal((Players.PLAYER_3, part), (gyrodrome.playerName, MathF.Round(100 * gyrodrome.health!.GetFactor())));
            GameLoop.RunSeconds(story.staysLocked);
        }
        var vehicles = new List<EnemyRaadVehicleInactiveBehaviour>();
        SceneObject.FindAll(vehicles);
        Assert.All(vehicles, static vehicle => Assert.Equal(Players.PLAYER_1, vehicle.Targetable.playerName)); // so that they can be shot
        Hit();
        Assert.False(gyrodrome.health!.IsAlive());
        Assert.Empty(complaints);

        void Hit()
        {
            for (var i = 0; i < 2; i++) gyrodrome.health!.doDamage(new DamageData { damage = 50_000 }); // the first may only break its shield
        }
    }
}
