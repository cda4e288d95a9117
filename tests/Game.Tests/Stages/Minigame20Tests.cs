using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Minigame20Tests : SceneTest
{
    [Fact]
    public void A_dead_wolf_is_counted_beside_those_who_can_still_get_home_and_is_no_enemy()
    {
        Play("Minigame20");
        GameLoop.RunSeconds(4);
        GameObjectExtensions.Find<HealthBehaviour>("Cave1")!.Kill();
        GameLoop.RunSeconds(5);
        SceneObject.FindFirst<FenrirSquadUnitScript>()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(4);
        var counters = new List<Stage15HarvestersHudImpl>();
        SceneObject.FindAll(counters);
        Assert.Equal(["0/27", "1/8"], counters.Select(static counter => counter.text.Text).Order());
        Assert.Null(SceneObject.FindFirst<SecondaryNotificationViewScript>()); // the card "New enemy"
        Assert.Empty(complaints);
    }
}
