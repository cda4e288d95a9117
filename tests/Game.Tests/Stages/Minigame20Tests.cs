using Quellmarch.Engine.Content;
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // it runs from a fire until after it is home
    public void A_wolf_that_is_home_bites_nobody(bool burns)
    {
        Play("Minigame20");
        GameLoop.RunSeconds(4);
        GameObjectExtensions.Find<HealthBehaviour>("Cave1")!.Kill();
        GameLoop.RunSeconds(5);
        var director = (TriggerLogicMinigame20)TriggerLogic.Current!;
        var home = director.dissappearArea.Transform.Position;
        var wolf = SceneObject.FindFirst<FearFireBehaviour>()!;
        wolf.Transform.Place(home - new Vector3(200, 0, 0));
        if (burns) wolf.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 20, damageType = DamageType.Fire });
        GameLoop.Run(3);
        Assert.Equal(burns, wolf.IsRunning());
        wolf.Transform.Place(home);
        director.DissapearWolves();
        Assert.False(wolf.Get<TargetableBehaviour>()!.IsTargetable());
        GameLoop.RunSeconds(5);

        var raad = PoolManager.Spawn(Assets.LoadTemplate("raad/ion_trooper")!)!;
        raad.Transform.Place(wolf.Transform.Position + new Vector3(20, 0, 0));
        var bites = 0;
        raad.Get<HealthBehaviour>()!.EventDamageReceived.Add((_, _) => bites++);
        GameLoop.RunSeconds(3);
        Assert.Equal(0, bites);
        Assert.Empty(complaints);
    }
}
