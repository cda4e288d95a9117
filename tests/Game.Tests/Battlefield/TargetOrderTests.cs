namespace Quellmarch.Game.Tests.Battlefield;

public sealed class TargetOrderTests
{
    public TargetOrderTests() => _ = new Field();

    private static string Sort(TargetSearcherComparer comparer, params TargetableBehaviour[] targets)
    {
        List<TargetableBehaviour> sorted = [.. targets];
        TargetSorting.Sort(sorted, comparer);
        return string.Join(" ", sorted.Select(t => t.Object.Name));
    }

    private static TargetableBehaviour Unit(string name, Action<TargetableBehaviour>? fill = null)
    {
        var unit = Field.AddUnit(Players.PLAYER_1, fill: fill);
        unit.Object.Name = name;
        return unit;
    }

    [Fact]
    public void How_deep_something_is_drawn_makes_it_no_farther()
    {
        var (near, far) = (Unit("near"), Unit("far"));
        near.Transform.Position = new Vector3(10, 0, 900);
        far.Transform.Position = new Vector3(20, 0, 0);
        Assert.Equal("near far", Sort(new TargetComparerByDistance(), far, near));
    }

    [Fact]
    public void Comparers_chain_and_invert()
    {
        var huge = Unit("huge", t => t.unitSize = UnitSize.Huge);
        var tiny = Unit("tiny", t => t.unitSize = UnitSize.Tiny);
        var tower = Unit("tower", t => t.targetType = TargetType.Structure);
        var bySize = new TargetComparerByUnitSize();
        Assert.Equal("tower tiny huge", Sort(new TargetComparerSequence([new TargetComparerByTargetType(TargetType.Structure), bySize]), huge, tiny, tower));
        Assert.Equal("huge tower tiny", Sort(new TargetComparerInverter(bySize), tiny, tower, huge));
    }

    [Theory]
    [InlineData(DamageType.Fire, "a b none")]
    [InlineData(DamageType.Normal, "b a none")]
    [InlineData(DamageType.True, "b a none")]
    public void The_least_resistance_comes_first(DamageType type, string order)
    {
        var (a, b, none) = (Unit("a", t => t.Object.Add<ArmorBehaviour>()), Unit("b", t => t.Object.Add<ArmorBehaviour>()), Unit("none"));
        (a.armor!.resistances.fireResistance, a.armor.armor.value) = (10, 50);
        (b.armor!.resistances.fireResistance, b.armor.armor.value) = (30, 20);
        Assert.Equal(order, Sort(new TargetComparerByResistance(type), none, b, a));
    }

    [Fact]
    public void A_sort_survives_a_comparer_that_contradicts_itself_and_keeps_equals_in_order()
    {
        TargetableBehaviour[] units = [.. Enumerable.Range(0, 9).Select(i => Unit(i.ToString()))];
        Assert.Equal("0 1 2 3 4 5 6 7 8", Sort(new TargetComparerByUnitSize(), units));
        Assert.Equal(units.Length, Sort(new TargetingComparar("any"), units).Split(' ').Distinct().Count());
    }

    [Fact]
    public void An_attacker_remembers_where_a_lost_target_was()
    {
        var template = Field.UnitTemplate(Players.PLAYER_1, fill: t =>
        {
            t.Object.Add<PoolableBehaviour>();
            t.targetPoint = new Vector2(0, 12);
        });
        var target = PoolManager.Spawn(template)!;
        target.Transform.Place(new Vector3(30, 40, 5));
        var (aim, copy) = (new AttackTarget(), new AttackTarget());
        aim.SetTarget(target.Get<TargetableBehaviour>());
        copy.CopyFromAttackTarget(aim);
        Assert.Equal((true, new Vector3(30, 40, 12)), (copy.HasTarget(), aim.GetTargetEstimatedPosition(1)));
        PoolManager.ReturnToPoolOrDestroy(target);
        Engine.GameLoop.Run(1);
        Assert.Same(target, PoolManager.Spawn(template));
        target.Transform.Place(Vector3.Zero);
        aim.Update();
        copy.SetTargetPosition(Vector3.One);
        copy.CopyFromAttackTarget(aim);
        Assert.Equal((false, new Vector3(30, 40, 12)), (copy.HasTarget(), copy.GetTargetPosition()));
    }
}
