using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;
using State = Quellmarch.Enemies.EnemyRaadQuantumProjectileController.State;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The vehicles' weapons and the extractor, with their real templates and settings.</summary>
public sealed class RaadWeaponTests() : HeroTest("quantum_orbs")
{
    private readonly Dictionary<HealthBehaviour, float> taken = []; // by men, who heal immediately

    [Fact]
    public void The_ion_vehicle_shoots_charged_or_not_at_all()
    {
        var man = Man(new Vector2(150, 0));
        var ion = Vehicle("ion");
        var (began, shots) = (Time.Now, new List<double>());
        man.EventDamageReceived.Add((_, _) => shots.Add(Time.Now - began));
        GameLoop.RunSeconds(8.8);
        Assert.Equal(2, shots.Count);
        Assert.InRange(shots[0], 3.5, 4.5);            // a second without a hit, and the charge
        Assert.InRange(shots[1] - shots[0], 3.9, 4.5); // reload, and the charge
        Assert.Equal(1000, taken[man]);

        // The third charge is in progress. From now on it is hit again and again.
        for (var i = 0; i < 9; i++)
        {
            Hit(ion, 1, man);
            GameLoop.RunSeconds(0.9);
        }
        Assert.Equal(2, shots.Count);
        Assert.False(ion.Get<EnemyRaadVehicleElectricityAttackBehaviour>()!.isActive);
        Assert.True(WaitFor(5, () => shots.Count == 3));
        Assert.Empty(complaints);
    }

    /// <summary>Coming closer would discharge it.</summary>
    [Fact]
    public void The_ion_vehicle_also_goes_on_shooting_from_the_edge_of_its_reach()
    {
        var man = Man(new Vector2(285, 0));
        Vehicle("ion");
        GameLoop.RunSeconds(40);
        Assert.InRange(taken[man], 8 * 500, 12 * 500);
    }

    [Fact]
    public void The_pyron_vehicle_burns_one_after_the_other()
    {
        HealthBehaviour near = Man(new Vector2(50, 0)), far = Man(new Vector2(-80, 0));
        Vehicle("pyron");
        Assert.True(WaitFor(8, () => Burns(near) && Burns(far)));
        Assert.Empty(complaints);

        static bool Burns(HealthBehaviour man) => man.Targetable!.modifiers!.GetModifier(ModifierIdentifiers.RaadFireEffectModifier) != null;
    }

    [Fact]
    public void The_gravity_vehicle_throws_weight_at_one_after_the_other_and_nothing_once_it_is_dead()
    {
        HealthBehaviour near = Man(new Vector2(90, 0)), far = Man(new Vector2(-190, 0));
        var vehicle = Vehicle("gravity");
        var attack = vehicle.Get<RaadEnemyGravityVehicleRangeAttackBehaviour>()!;
        var (shots, fired) = (0, 0);
        attack.EventProjectileFired.Add((_, _, _) => shots++);
        attack.RaiseFireEvent.Add((_, _) => fired++);
        Assert.True(WaitFor(3, () => taken[near] > 0));
        Assert.True(WaitFor(0.1f, () => near.Targetable!.modifiers!.GetModifier(ModifierIdentifiers.RaadGravityVehicleDamageModifier) != null));
        Assert.True(WaitFor(5, () => taken[far] > 0));
        Assert.Equal((2, 2), (fired, shots));

        Assert.True(WaitFor(4, () => fired == 3));
        vehicle.Kill();
        GameLoop.RunSeconds(2);
        Assert.Equal((3, 2), (fired, shots));
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_orb_creeps_to_the_farthest_charges_without_hurting_and_bursts()
    {
        Man(new Vector2(60, 0));
        var far = Man(new Vector2(-140, 0));
        var vehicle = Vehicle("quantum");
        vehicle.Get<RangeAttackBehaviour>()!.Enabled = false;
        vehicle.Get<EnemyRaadQuantumProjectileAbility>()!.SetReady(true);
        Assert.True(WaitFor(3, static () => Orbs().Count == 1));
        var orb = Orbs()[0];
        Assert.True(orb.Transform.Position.X < place.X);
        Assert.True(WaitFor(6, () => orb.GetState() == State.Charging));
        var before = taken[far];
        GameLoop.RunSeconds(2.8);
        Assert.Equal((before, State.Charging), (taken[far], orb.GetState()));
        orb.Disable(); // too late
        Assert.True(WaitFor(1, () => taken[far] > before));
        Assert.Equal(3000, taken[far] - before);
        Assert.True(WaitFor(2, static () => Orbs().Count == 0));
        Assert.Equal(State.Traveling, orb.GetState());
        Assert.Empty(complaints);
    }

    /// <summary>A hit must not be attributed to a unit that reuses the same object.</summary>
    [Fact]
    public void An_orb_that_outlives_its_vehicle_strikes_in_its_own_name()
    {
        var man = Man(new Vector2(120, 0));
        var vehicle = Vehicle("quantum");
        vehicle.Get<RangeAttackBehaviour>()!.Enabled = false;
        vehicle.Get<EnemyRaadQuantumProjectileAbility>()!.SetReady(true);
        Assert.True(WaitFor(3, static () => Orbs().Count == 1));
        var orb = Orbs()[0];
        SceneObject? culprit = null;
        man.EventDamageReceived.Add((_, blow) => culprit = blow.Source);
        PoolManager.ReturnToPoolOrDestroy(vehicle.Object);
        GameLoop.Run(2);
        Assert.Same(vehicle.Object, Vehicle("quantum").Object);
        vehicle.Get<RangeAttackBehaviour>()!.Enabled = false;
        orb.StartCharging();
        orb.projectile.SetPosition(man.Transform.Position);
        Assert.True(WaitFor(5, () => culprit != null));
        Assert.Same(orb.Object, culprit);

        vehicle.Get<EnemyRaadQuantumProjectileAbility>()!.SetReady(true);
        Assert.True(WaitFor(4, static () => Orbs().Exists(static one => one.GetState() == State.Traveling)));
        InputFeed.Tap(Key.Alpha1);
        GameLoop.RunSeconds(1);
        Assert.Empty(Orbs());
        Assert.Empty(complaints);
    }

    /// <summary>Stuns, deaths and recalls can happen at any time, and must not leave anything behind.</summary>
    [Theory]
    [InlineData("ion", "Charge")]
    [InlineData("pyron", "Model")]
    [InlineData("gravity", "Blast")]
    [InlineData("quantum", "Cast")]
    public void However_its_life_goes_the_next_one_begins_as_new_and_shoots(string kind, string light)
    {
        var man = Man(new Vector2(60, 0));
        var chance = new Random(7);
        for (var life = 0; life < 20; life++)
        {
            var vehicle = Vehicle(kind);
            var shown = vehicle.Object.Child(light)!.Get<Sprite>()!;
            Assert.Equal(light == "Model", shown.Visible && shown.Alpha > 0);
            var stun = vehicle.Get<StunActionScript>()!;
            for (var i = 0; i < 3; i++)
            {
                GameLoop.RunSeconds(chance.NextDouble() * 3);
                stun.Stun();
                GameLoop.RunSeconds(chance.NextDouble() * 0.6);
                stun.RemoveStun();
            }
            var before = taken[man];
            Assert.True(WaitFor(8, () => taken[man] > before), $"life {life}");
            GameLoop.RunSeconds(chance.NextDouble() * 4);
            if (life % 2 == 0) PoolManager.ReturnToPoolOrDestroy(vehicle.Object);
            else vehicle.ForceKill();
            Assert.True(WaitFor(4, () => !vehicle.Object.ActiveInScene), $"life {life}");
            GameLoop.Run(1);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_extractor_groans_once_at_a_time_and_its_wreck_no_more()
    {
        var o = PoolManager.Spawn(Assets.LoadTemplate("structures/raad_extractor")!)!;
        o.Transform.Place(place.ToVector3());
        GameLoop.Run(2);
        var (machine, model) = (o.Get<EnemyRaadEnergyExtractorController>()!, o.Get<EnemyRaadEnergyExtractorModel>()!);
        var groans = 0;
        model.EventHit.Add(() => groans++);
        machine.Hit();
        GameLoop.RunSeconds(0.5);
        machine.Hit();
        GameLoop.RunSeconds(2);
        Assert.Equal(1, groans);
        machine.Hit();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(2, groans);

        o.Get<HealthBehaviour>()!.Kill(); // its clip continues
        GameLoop.RunSeconds(1.5);
        machine.Hit();
        GameLoop.RunSeconds(3);
        machine.Hit();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(2, groans);
        Assert.Equal((false, false, true), (IsSeen(model.extractor), IsSeen(model.explosion), IsSeen(model.death)));
        Assert.Empty(complaints);

        static bool IsSeen(ExoSkeletonAnimator part) => part.Object.ActiveInScene;
    }

    private static List<EnemyRaadQuantumProjectileController> Orbs() =>
        All<EnemyRaadQuantumProjectileController>().FindAll(static orb => orb.Object.ActiveInScene);

    private HealthBehaviour Man(Vector2 from)
    {
        var man = Spawn("developer/range/man", from);
        taken.Add(man, 0);
        man.EventDamageReceived.Add((_, blow) => taken[man] += blow.damage);
        return man;
    }

    private HealthBehaviour Vehicle(string kind) => Spawn("raad/vehicle_" + kind, Vector2.Zero);

    private HealthBehaviour Spawn(string template, Vector2 from)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place((place + from).ToVector3());
        GameLoop.Run(1);
        return unit.Get<HealthBehaviour>()!;
    }
}
