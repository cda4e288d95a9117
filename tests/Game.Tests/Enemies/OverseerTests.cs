using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>An overseer with its real template and settings.</summary>
public sealed class OverseerTests() : HeroTest("wrecks")
{
    private FlyActionScript fly = null!;

    [Fact]
    public void On_the_ground_he_strikes_whoever_is_near_and_fires_nothing()
    {
        var near = Victim(new Vector2(40, 0));
        var overseer = Overseer();
        GameLoop.RunSeconds(3);
        Assert.True(fly.IsOnGround);
        Assert.Equal(2, overseer.Get<PeripheralOverseerMeleeAttackScript>()!.fireCount);
        Assert.True(near.currentHealth < near.initHealth - 500);
        Assert.Empty(Missiles());
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_nobody_near_he_rises_and_shares_his_missiles_out()
    {
        HealthBehaviour[] victims = [Victim(new Vector2(230, 0)), Victim(new Vector2(250, 40)), Victim(new Vector2(250, -40))];
        foreach (var victim in victims) Hold(victim);
        var overseer = Overseer();
        Hold(overseer);
        var targets = new HashSet<TargetableBehaviour>();
        var most = 0;
        for (var i = 0; i < 90 && most < 6; i++)
        {
            GameLoop.RunSeconds(0.1);
            var missiles = Missiles();
            most = Math.Max(most, missiles.Count);
            targets.UnionWith(missiles.Select(static missile => missile.AttackTarget.GetTarget()!));
        }
        Assert.False(fly.IsOnGround);
        Assert.Equal(6, most);
        Assert.Equal(3, targets.Count);
        Assert.Equal(0, overseer.Get<PeripheralOverseerMeleeAttackScript>()!.fireCount);
        Assert.Equal(MovementSpaceType.Air, overseer.Get<TargetableBehaviour>()!.movementSpaceType);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_lands_on_whoever_comes_below()
    {
        var overseer = Flying();
        HealthBehaviour below = Victim(new Vector2(20, 0)), beside = Victim(new Vector2(120, 0)), away = Victim(new Vector2(190, 0));
        for (var i = 0; i < 100 && !fly.IsOnGround; i++) GameLoop.RunSeconds(0.1);
        Assert.True(fly.IsOnGround);
        Assert.All(new[] { below, beside }, static victim => Assert.True(victim.currentHealth < victim.initHealth - 200));
        Assert.True(away.currentHealth > away.initHealth - 200 || !overseer.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Badly_hurt_he_flees_into_the_air_and_comes_back()
    {
        var near = Victim(new Vector2(40, 0));
        var overseer = Overseer();
        GameLoop.RunSeconds(0.5);
        var health = overseer.Get<HealthBehaviour>()!;
        health.doDamage(new DamageData { damage = 20_000, Source = near.Object });
        for (var i = 0; i < 30 && fly.IsOnGround; i++) GameLoop.RunSeconds(0.1);
        GameLoop.RunSeconds(0.1);
        var flee = overseer.Get<PeripheralOverseerFleeBehaviour>()!;
        Assert.False(fly.IsOnGround);
        Assert.True(flee.isActive);
        GameLoop.RunSeconds(6);
        Assert.False(flee.Enabled);
        Assert.True(overseer.Get<PeripheralOverseerChangeGroundAiScript>()!.Enabled);
        Assert.True(Vector2.Distance(overseer.Transform.Position.ToVector2(), near.Transform.Position.ToVector2()) > 200);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stunned_take_off_leaves_him_as_he_was()
    {
        var overseer = Overseer();
        var blood = overseer.Get<BleedBehaviour>()!.bloodConfigurations[0];
        var before = blood.offset;
        for (var i = 0; i < 2; i++)
        {
            fly.readyToChange = true;
            GameLoop.RunSeconds(0.3);
            Assert.False(overseer.Get<HealthBarOwnerScript>()!.Enabled);
            overseer.Get<StunActionScript>()!.Stun();
            GameLoop.RunSeconds(0.1);
            overseer.Get<StunActionScript>()!.RemoveStun();
            Assert.True(overseer.Get<HealthBarOwnerScript>()!.Enabled);
            Assert.True(fly.IsOnGround);
            Assert.Equal(before, blood.offset);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_hull_bursts_and_throws_shockers_and_his_next_life_begins_on_the_ground()
    {
        var overseer = Flying();
        overseer.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.DoesNotContain(All<PeripheralDeadBodyScript>(), IsHis);
        GameLoop.RunSeconds(1.8);
        Assert.Equal(5, All<PeripheralShockerMovementActionBehaviour>().Count(static shocker => shocker.Object.ActiveInScene));
        Assert.Single(All<PeripheralDeadBodyScript>(), IsHis);
        GameLoop.RunSeconds(4);
        Assert.False(overseer.ActiveInScene);

        Assert.Equal(overseer, Overseer());
        GameLoop.RunSeconds(0.2);
        var body = overseer.Get<TargetableBehaviour>()!;
        Assert.Equal((true, MovementSpaceType.Ground, 26f), (fly.IsOnGround, body.movementSpaceType, body.targetPoint.Y));
        Assert.True(overseer.Get<PeripheralOverseerMeleeAttackScript>()!.Enabled);
        Assert.False(overseer.Get<PeripheralOverseerMissileAttackScript>()!.Enabled);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_calls_slavebots_through_a_gate_that_his_next_life_finds_shut()
    {
        var overseer = Flying();
        Victim(new Vector2(120, 0));
        var before = Slavebots();
        var gate = overseer.Child("Gate")!.Get<SpriteAnimator>()!;
        for (var i = 0; i < 80 && Slavebots() < before + 3; i++) GameLoop.RunSeconds(0.1);
        Assert.Equal(before + 3, Slavebots());
        GameLoop.RunSeconds(1);
        Assert.False(gate.IsPlaying("peripheral_overseer_gate"));

        for (var i = 0; i < 80 && !gate.IsPlaying("peripheral_overseer_gate"); i++) GameLoop.RunSeconds(0.1);
        PoolManager.ReturnToPoolOrDestroy(overseer);
        GameLoop.Run(2);
        Assert.Equal(overseer, Overseer());
        Assert.True(gate.IsPlaying("peripheral_overseer_gate_shut"));
        Assert.Empty(complaints);

        static int Slavebots() => All<PeripheralSlavebotRangeAttackBehaviour>().Count(static slavebot => slavebot.Object.ActiveInScene);
    }

    [Fact]
    public void The_mark_of_his_hunters_rises_with_him()
    {
        var overseer = Overseer();
        GameLoop.Run(2);
        var mark = PoolManager.Spawn(Assets.LoadTemplate("hud/priority_target")!)!.Get<PriorityTargetSquareViewScript>()!;
        var body = overseer.Get<TargetableBehaviour>()!;
        player.ToggleManualTarget(body);
        mark.SetTarget(body, player);
        var corner = mark.Transform.Child(0);
        var before = corner.Position.Y;
        fly.OnFlight();
        Assert.Equal(52, corner.Position.Y - before, 0.1f);
        PoolManager.ReturnToPoolOrDestroy(mark.Object);
        GameLoop.Run(2);
        fly.OnLanded(); // nobody listens anymore
        Assert.Empty(complaints);
    }

    private bool IsHis(PeripheralDeadBodyScript body) => body.Object.ActiveInScene && Vector2.Distance(body.Transform.Position.ToVector2(), place) < 5;

    private static List<MissileBehaviour> Missiles() => [.. All<MissileBehaviour>().Where(static missile => missile.Object.ActiveInScene)];

    private static void Hold(Component who) => Hold(who.Object);

    private static void Hold(SceneObject who) => who.Get<MovementBehaviour>()!.CanMove = false;

    private SceneObject Flying()
    {
        var overseer = Overseer();
        fly.readyToChange = true;
        GameLoop.RunSeconds(1.5);
        Assert.False(fly.IsOnGround);
        return overseer;
    }

    private SceneObject Overseer()
    {
        var overseer = PoolManager.Spawn(Assets.LoadTemplate("peripheral/overseer")!)!;
        overseer.Transform.Place(place.ToVector3());
        fly = overseer.Get<FlyActionScript>()!;
        return overseer;
    }

    private HealthBehaviour Victim(Vector2 from)
    {
        var victim = Enemy(from, "army/recruit");
        victim.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_0);
        return victim;
    }
}
