using System.Reflection;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>The pods and missiles that stories send from the sky.</summary>
public sealed class FromSkyTests : SceneTest
{
    private static readonly Vector2 place = new(800, 600);
    private readonly SceneObject mark;

    public FromSkyTests()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        mark = new SceneObject("Mark");
        mark.Transform.Place(place.ToVector3());
    }

    [Theory]
    [InlineData(SquadType.ARMY_SNIPER, false)]
    [InlineData(SquadType.NONE, true)]
    [InlineData(SquadType.NONE, false)]
    public void A_pod_brings_a_squad_or_the_hero_or_nobody(SquadType squadType, bool hero)
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var before = player.totalCommandPoints;
        var action = mark.Add<TriggerSpawnDropshipAction>();
        (action.squadType, action.spawnSelectedHero, action.positionReference, action.launchDelay) = (squadType, hero, mark, 1);
        Assert.True(action.Perform());
        GameLoop.RunSeconds(6);
        var squads = UniqueGameObjects.GetWorld()!.GetSquads().Where(static squad => squad.HasUnits()).ToList();
        Assert.Equal(before + 1, player.totalCommandPoints);
        Assert.Equal(squadType == SquadType.NONE ? 1 : 2, squads.Count);
        if (squadType == SquadType.NONE && !hero) return;
        var brought = hero ? player.GetMainHeroSquad()! : squads.Single(squad => squad.internalSquadType == squadType);
        Assert.Equal((true, false), (brought.CanBeTouched(), brought.IsArriving));
        Assert.All(brought.squadSlots, slot => Assert.InRange(Vector2.Distance(place, slot.unit!.Transform.Position.ToVector2()), 0, 60));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_missile_from_orbit_hurts_whom_it_should()
    {
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/grimcrusher")!)!;
        enemy.Transform.Place(place.ToVector3());
        GameLoop.Run(2);
        var action = mark.Add<TriggerFireProjectileAction>();
        Set(action, "projectileTemplate", Assets.LoadTemplate("powers/strike_missile")!);
        Set(action, "targetPoint", mark.Transform);
        Set(action, "damage", new Damage { minDamage = 50, maxDamage = 50, areaDamageRange = 60 });
        Assert.True(action.Perform());
        GameLoop.RunSeconds(3);
        Assert.True(enemy.Get<HealthBehaviour>()!.GetFactor() < 1);
        Assert.Equal(0, PoolManager.GetAllPools().OfType<GameObjectPool>().Single(pool => pool.Template.Name == "Strike missile").ObjectsInUse);
        Assert.Empty(complaints);
    }

    private static void Set(TriggerFireProjectileAction action, string field, object value) =>
        typeof(TriggerFireProjectileAction).GetField(field, BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(action, value);
}
