namespace Quellmarch.Game.Tests.Battlefield;

public sealed class ReactionTests
{
    public ReactionTests() => _ = new Field();

    private static Fright AddUnit() => Field.AddUnit(Players.PLAYER_1, health: 1000, fill: t =>
    {
        t.Object.Add<MovementBehaviour>().speed = 3;
        t.Object.Add<NavMovementBehaviour>();
        t.Object.Add<Fright>();
        t.Object.Add<ActionsBehaviour>();
    }).Get<Fright>()!;

    private static void Hit(Component unit, float damage) =>
        unit.Get<HealthBehaviour>()!.doDamage(new DamageData(null, damage, DamageType.Normal, RangeType.Ranged));

    [Fact]
    public void Two_hits_together_are_enough_if_the_last_is_fresh()
    {
        var unit = AddUnit();
        Hit(unit, 20);
        GameLoop.RunSeconds(3);
        Assert.Equal(0, unit.Starts);
        Hit(unit, 20);
        GameLoop.Run(2);
        Assert.Equal(1, unit.Starts);
        unit.StopRunning();
        Hit(unit, 40);
        GameLoop.RunSeconds(1.2); // by the end of the cooldown, the hit is too old
        Hit(unit, 1);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(2, unit.Starts);
    }

    [Fact]
    public void A_pause_does_not_make_a_hit_old()
    {
        var unit = AddUnit();
        GameLoop.RunSeconds(2);
        Hit(unit, 40);
        Time.Scale = 0;
        GameLoop.RunSeconds(5);
        Time.Scale = 1;
        GameLoop.Run(4);
        Assert.Equal(1, unit.Starts);
    }

    [Fact]
    public void A_unit_that_cannot_move_waits_until_it_can()
    {
        var unit = AddUnit();
        unit.Get<NavMovementBehaviour>()!.CanMove = false;
        GameLoop.RunSeconds(2);
        Hit(unit, 40);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(0, unit.Starts);
        unit.Get<NavMovementBehaviour>()!.CanMove = true;
        GameLoop.Run(4);
        Assert.Equal(1, unit.Starts);
    }

    [Fact]
    public void An_aura_hurts_those_around_it_less_the_farther_they_are()
    {
        var (near, far, beyond) = (Field.AddUnit(Players.PLAYER_0, 10), Field.AddUnit(Players.PLAYER_0, 0, 60), Field.AddUnit(Players.PLAYER_0, 0, 80));
        var other = Field.AddUnit(Players.PLAYER_2, 5);
        Field.AddUnit(Players.PLAYER_1, fill: t =>
        {
            t.Object.Add<AreaDamageOverTimeBehaviour>().damage.areaDamageRange = 100;
            t.Object.Add<ActionsBehaviour>();
        }).Get<AreaDamageOverTimeBehaviour>()!.OnConfiguration(Field.Settings("""{ "areaDamageOverTime": { "minDamage": 10.0, "maxDamage": 20.0 } }"""));
        GameLoop.RunSeconds(2.1);
        Assert.Equal([100 - 38, 100 - 24, 100, 100], new[] { near, far, beyond, other }.Select(unit => MathF.Round(unit.health!.currentHealth)));
    }

    internal sealed class Fright : SpecialOnDamageReceivedBehaviour
    {
        public int Starts;

        protected override void OnCreate()
        {
            base.OnCreate();
            damageToActivate = 30;
        }

        protected override void OnStartRunning() => Starts++;
        protected override void RunLogic() { }
    }
}
