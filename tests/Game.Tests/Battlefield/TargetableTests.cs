namespace Quellmarch.Game.Tests.Battlefield;

public sealed class TargetableTests
{
    private readonly Field field = new();

    [Theory]
    [InlineData(0, 74, 0, true, true)]
    [InlineData(0, 76, 0, false, false)]
    [InlineData(0, 90, 40, true, false)]
    [InlineData(0, 96, 40, false, false)]
    [InlineData(119, 0, 40, true, false)]
    [InlineData(121, 0, 40, false, false)]
    [InlineData(5, 5, 40, true, true)]
    public void Ranges_reach_bodies_in_perspective(float x, float y, float size, bool touches, bool holds)
    {
        var unit = Field.AddUnit(Players.PLAYER_0, 300, 200);
        unit.attackBounds = new Bounds(Vector3.Zero, new Vector3(size, size, 0));
        var point = new Vector2(300 + x, 200 + y);
        Assert.Equal((touches, holds), (unit.CollidesRange(point, 100), unit.InsideRange(point, 100)));
    }

    [Fact]
    public void Switching_targeting_off_takes_the_marks_away()
    {
        var unit = Field.AddUnit(Players.PLAYER_1);
        unit.SetManualTargetedBy(true, 0);
        Assert.True(unit.IsManualTarget(PlayerFlags.Player0));
        Assert.False(unit.IsManualTarget(PlayerFlags.Player0 | PlayerFlags.Player1));
        unit.CanBeTarget = false;
        Assert.False(unit.IsTargetable());
        unit.CanBeTarget = true;
        Assert.True(unit.IsTargetable());
        Assert.Equal(PlayerFlags.None, unit.manualTargetedPlayers);
    }

    [Fact]
    public void Selection_is_counted_until_the_pool()
    {
        var unit = Field.AddUnit(Players.PLAYER_0);
        unit.SetNotSelectable();
        unit.SetNotSelectable();
        unit.SetSelectable();
        Assert.False(unit.IsSelectable());
        unit.OnPooled();
        Assert.True(unit.IsSelectable());
    }

    [Fact]
    public void What_nobody_may_hurt_is_as_safe_in_its_second_use()
    {
        var platform = Field.UnitTemplate(Players.PLAYER_0, fill: static t =>
        {
            t.Object.Add<PoolableBehaviour>();
            t.canBeTarget = false;
            t.Get<HealthBehaviour>()!.invulnerable = true;
        });
        var first = PoolManager.Spawn(platform)!;
        PoolManager.ReturnToPoolOrDestroy(first);
        GameLoop.RunSeconds(0.1);
        var second = PoolManager.Spawn(platform)!;
        Assert.Same(first, second);
        Assert.False(second.Get<TargetableBehaviour>()!.canBeTarget);
        Assert.True(second.Get<HealthBehaviour>()!.Invulnerable);
    }

    [Fact]
    public void Attackers_are_remembered_until_3_seconds_after_the_last_hit()
    {
        var (victim, first, second) = (Field.AddUnit(Players.PLAYER_0), Field.AddUnit(Players.PLAYER_1), Field.AddUnit(Players.PLAYER_1));
        Hit(victim, first);
        GameLoop.RunSeconds(2);
        Hit(victim, second);
        GameLoop.RunSeconds(2.9);
        var attackers = new List<TargetableBehaviour>();
        victim.AttackingUnits.Collect(attackers);
        Assert.Equal([first, second], attackers);
        GameLoop.RunSeconds(0.2);
        Assert.True(victim.AttackingUnits.IsEmpty());
        Assert.Equal(98, victim.health!.currentHealth);
        Assert.NotNull(field.World);
    }

    private static void Hit(TargetableBehaviour victim, TargetableBehaviour attacker) =>
        victim.health!.doDamage(new DamageData(attacker.Object, 1, DamageType.Normal, RangeType.Melee));
}
