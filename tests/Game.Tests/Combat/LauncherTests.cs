using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class LauncherTests
{
    private static readonly Vector3 place = new(100, 50, 0);

    private readonly Template rock = Template.Build("rock", static o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Rock>();
    });

    private readonly Template faller = Template.Build("faller", static o =>
    {
        o.Add<PoolableBehaviour>();
        _ = new SceneObject("BaseObject", o);
    });

    public LauncherTests() => _ = new Field();

    private OrbitalObjectsLauncherController Launch(int fakes = 1, float fallTime = 0.7f, string name = "")
    {
        var launcher = PoolManager.Spawn(Template.Build("launcher", o =>
        {
            o.Add<PoolableBehaviour>();
            var l = o.Add<OrbitalObjectsLauncherController>();
            l.fakeObjecstTemplate = [.. Enumerable.Repeat(faller, fakes)];
            l.realObjectsTemplate = [rock];
            l.positionOffset = new Vector3(50, 300, 0);
        }))!.Get<OrbitalObjectsLauncherController>()!;
        launcher.OnConfiguration(Field.Settings("""
            { "impactAreaDamage": { "minDamage": 10.0, "maxDamage": 10.0, "areaDamageRange": 60.0, "rangeType": 2, "considerAllMovementSpace": true } }
            """));
        launcher.Transform.Place(place);
        launcher.fallTime = fallTime;
        launcher.spawnedObjectName = "too early";
        launcher.Init();
        launcher.spawnedObjectName = name;
        return launcher;
    }

    private static List<Rock> Rocks()
    {
        var rocks = new List<Rock>();
        SceneObject.FindAll(rocks);
        return rocks;
    }

    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "north rock")] // they land together, once
    public void What_falls_is_replaced_by_the_real_thing_which_hurts_enemies_only(int fakes, string name)
    {
        var (enemy, friend) = (Field.AddUnit(Players.PLAYER_1, 120, 50), Field.AddUnit(Players.PLAYER_0, 90, 50));
        var launcher = Launch(fakes, name: name);
        var body = launcher.objectsLaunched[0].Child("BaseObject")!.Transform;
        Assert.Equal(new Vector2(150, 350), body.Position.ToVector2());
        GameLoop.RunSeconds(0.35);
        Assert.InRange(body.Position.Y, 300, 320); // slow at first: an eighth of the distance in half the time
        Assert.Empty(Rocks());

        GameLoop.RunSeconds(0.4);
        var fallen = Assert.Single(Rocks());
        Assert.Equal((place, name.Length > 0 ? name : "rock", 1), (fallen.Transform.Position, fallen.Object.Name, fallen.Inits));
        Assert.Equal((90f, 100f), (enemy.health!.currentHealth, friend.health!.currentHealth));
        Assert.False(body.Object.ActiveInScene);
        Assert.True(launcher.Object.ActiveSelf);
        GameLoop.RunSeconds(0.5);
        Assert.False(launcher.Object.ActiveSelf);
    }

    [Fact]
    public void A_long_fall_keeps_the_launcher_until_it_has_landed()
    {
        var launcher = Launch(fallTime: 2);
        GameLoop.RunSeconds(1.9);
        Assert.True(launcher.Object.ActiveSelf);
        GameLoop.RunSeconds(0.2);
        Assert.Single(Rocks());
        Assert.False(launcher.Object.ActiveSelf);
    }

    [Fact]
    public void Removing_the_launcher_stops_the_fall()
    {
        var launcher = Launch();
        var fake = launcher.objectsLaunched[0];
        GameLoop.RunSeconds(0.3);
        PoolManager.ReturnToPoolOrDestroy(launcher.Object);
        GameLoop.RunSeconds(1);
        Assert.Empty(Rocks());
        Assert.False(fake.ActiveSelf);
    }

    internal sealed class Rock : Component, PowerInstance
    {
        public int Inits;

        public void Init() => Inits++;
        public void RemoveFromBattle() { }
    }
}
