using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Heroes;

/// <summary>A hero with his real template and settings on an empty field, and enemies that do nothing.</summary>
public abstract class HeroTest : SceneTest
{
    protected readonly ArmyPlayerController player;

    /// <summary>Where he stands.</summary>
    protected Vector2 place;

    protected HeroTest(string scene = "command")
    {
        Play(scene);
        GameLoop.RunSeconds(0.5);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        place = UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();
        foreach (var other in All<TargetableBehaviour>())
            if (other.targetType == TargetType.Unit) other.Object.Destroy();
    }

    protected static void Change(string setting, bool value) => GameSettings.currentGameSettings.SetValue(setting, value);

    protected HealthBehaviour Bring(string hero)
    {
        var squad = player.SpawnMainHeroSquad(place, Assets.LoadTemplate(hero)!)!;
        GameLoop.RunSeconds(0.5);
        return squad.GetHeroUnit()!.Get<HealthBehaviour>()!;
    }

    protected HealthBehaviour Enemy(Vector2 from, string template = "fellwright/hammergrub")
    {
        var enemy = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        enemy.Transform.Place((place + from).ToVector3());
        enemy.Get<Quellmarch.Units.ActionsBehaviour>()!.Enabled = false;
        GameLoop.Run(2);
        var health = enemy.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 100_000;
        return health;
    }

    protected static void Hit(HealthBehaviour whom, float damage, HealthBehaviour by) => whom.doDamage(new DamageData { damage = damage, Source = by.Object });

    /// <summary>The same as with the button.</summary>
    protected static void Invoke(HealthBehaviour hero, int power)
    {
        var powers = new List<InvokeHeroPowerScript>();
        hero.Object.GetAll(powers);
        Assert.True(powers[power].CanInvoke());
        Assert.True(powers[power].InvokeSpecial(Vector2.Zero));
    }

    protected static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }
}
