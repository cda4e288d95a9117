using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The flying eye that wakes wrecks, with its real template and settings.</summary>
public sealed class OculusTests : HeroTest
{
    private const float Hover = 25;

    private readonly PeripheralsDeadBodiesManager manager;

    public OculusTests() : base("wrecks")
    {
        manager = UniqueGameObjects.GetWorld()!.Get<PeripheralsDeadBodiesManager>()!;
        foreach (var body in All<PeripheralDeadBodyScript>()) body.Object.Destroy();
        GameLoop.Run(2);
    }

    [Fact]
    public void It_turns_a_wreck_into_a_slavebot_and_is_used_up()
    {
        Wreck(new Vector2(70, 0));
        var oculus = Oculus(Vector2.Zero);
        var health = oculus.Get<HealthBehaviour>()!;
        WaitFor(oculus, PeripheralOculusReviveActionBehaviour.State.MOVING);
        GameLoop.RunSeconds(0.2);
        health.doDamage(new DamageData { damage = 50 });
        Assert.Equal((health.initHealth, false), (health.currentHealth, oculus.Get<TargetableBehaviour>()!.IsTargetable()));
        Assert.InRange(Height(oculus), 1, Hover - 1);
        Assert.Null(Find());

        GameLoop.RunSeconds(1);
        Assert.False(oculus.ActiveInScene);
        var risen = Assert.Single(All<PeripheralUnitScript>(), static machine => machine.Object.ActiveInScene);
        Assert.Equal((PeripheralType.SLAVEBOT, Players.PLAYER_1), (risen.peripheralType, risen.Get<TargetableBehaviour>()!.playerName));
        Assert.Null(Find());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("stun")]
    [InlineData("death")]
    [InlineData("recall")]
    public void What_stops_it_frees_the_wreck_and_wakes_nobody(string end)
    {
        var body = Wreck(new Vector2(90, 0));
        var oculus = Oculus(Vector2.Zero);
        WaitFor(oculus, PeripheralOculusReviveActionBehaviour.State.MOVING);
        GameLoop.RunSeconds(0.3);
        if (end == "stun") oculus.Get<StunActionScript>()!.Stun();
        else if (end == "death") oculus.Get<HealthBehaviour>()!.Kill();
        else PoolManager.ReturnToPoolOrDestroy(oculus);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(body, Find());
        Assert.DoesNotContain(All<PeripheralUnitScript>(), static machine => machine.Object.ActiveInScene && machine.peripheralType == PeripheralType.SLAVEBOT);

        if (end == "stun") oculus.Get<StunActionScript>()!.RemoveStun();
        else
        {
            GameLoop.RunSeconds(2);
            body.MarkTargeted(); // the next one has nothing to do
            var next = Oculus(Vector2.Zero);
            Assert.Equal(oculus, next);
            GameLoop.RunSeconds(0.1);
            body.ReleaseTarget();
        }
        Assert.Equal((Hover, true, false), (Height(oculus), oculus.Get<TargetableBehaviour>()!.IsTargetable(), oculus.Get<HealthBehaviour>()!.Invulnerable));
        GameLoop.RunSeconds(3.5);
        Assert.False(oculus.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void One_that_is_stunned_before_its_turn_comes_keeps_no_wreck()
    {
        Wreck(new Vector2(70, 0));
        var oculus = Oculus(Vector2.Zero);
        while (Find() != null) GameLoop.Run(1);
        oculus.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(0.2);
        Assert.NotNull(Find());
    }

    [Fact]
    public void Several_share_out_their_targets()
    {
        Enemy(new Vector2(60, 0), "army/recruit");
        Enemy(new Vector2(80, 0), "army/recruit");
        var attacks = new[] { Oculus(Vector2.Zero), Oculus(new Vector2(0, 20)) }.Select(static oculus => oculus.Get<DroneRangeAttackBehaviour>()!).ToList();
        var targets = new HashSet<TargetableBehaviour>();
        foreach (var attack in attacks) attack.RaiseFireEvent.Add((_, target) => targets.Add(target.GetTarget()!));
        GameLoop.RunSeconds(1.5);
        Assert.Equal(2, targets.Count);
        Assert.Empty(complaints);
    }

    private static float Height(SceneObject oculus) => oculus.Child("Model")!.Transform.LocalPosition.Y;

    private static void WaitFor(SceneObject oculus, PeripheralOculusReviveActionBehaviour.State state)
    {
        var revive = oculus.Get<PeripheralOculusReviveActionBehaviour>()!;
        for (var i = 0; i < 200 && revive.CurrentState != state; i++) GameLoop.Run(1);
        Assert.Equal(state, revive.CurrentState);
    }

    private PeripheralDeadBodyScript? Find() => manager.FindClosestDeadBodyInRange(place, 300);

    private PeripheralDeadBodyScript Wreck(Vector2 from)
    {
        var body = Machine("peripheral/wreck", from).Get<PeripheralDeadBodyScript>()!;
        body.Configure(UnitSize.Small, 0);
        return body;
    }

    private SceneObject Oculus(Vector2 from) => Machine("peripheral/oculus", from);

    private SceneObject Machine(string template, Vector2 from)
    {
        var machine = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        machine.Transform.Place((place + from).ToVector3());
        return machine;
    }
}
