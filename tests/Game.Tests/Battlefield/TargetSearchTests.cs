using Quellmarch.Engine.Tests;
using Quellmarch.Engine.Ground;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class TargetSearchTests
{
    private readonly Field field = new();
    private readonly ClosestTargetSearcher searcher = new();
    private readonly TargetableBehaviour source = Field.AddUnit(Players.PLAYER_0);
    private readonly TargetSearcherParams p;
    private readonly Range range = new(0, 100);

    public TargetSearchTests()
    {
        searcher.Init();
        p = new TargetSearcherParams { source = source };
    }

    private static TargetableBehaviour Enemy(float x, float y = 0, Action<TargetableBehaviour>? fill = null) =>
        Field.AddUnit(Players.PLAYER_1, x, y, fill: fill);

    private TargetableBehaviour? Find() => searcher.FindTarget(p, range, Vector2.Zero);

    [Fact]
    public void The_nearest_is_found_unless_another_is_preferred()
    {
        Field.AddUnit(Players.PLAYER_0, 5, 0);
        var near = Enemy(30);
        Enemy(-30);
        var far = Enemy(0, 35, t => t.targetType = TargetType.Structure);
        Assert.Same(near, Find());
        p.priorityTargetType = TargetType.Structure;
        Assert.Same(far, Find());
        searcher.IsBetterTargetThanPreviousFn = (first, second, _, _) => second.CompareTo(first);
        Assert.Same(far, Find());
        p.priorityTargetType = TargetType.All;
        Assert.Same(far, Find());
        p.sorter = new TargetComparerSequence([new TargetComparerByTargetType(TargetType.Unit),
            new TargetComparerByDistance { referencePosition = new Vector3(100, 0, 0) }]);
        Assert.Same(near, Find());
    }

    [Theory]
    [InlineData(0, 60, false)]
    [InlineData(0, 50, true)]
    [InlineData(45, 0, false)]
    [InlineData(69, 0, true)]
    [InlineData(71, 0, false)]
    public void Only_the_ring_of_the_range_counts(float x, float y, bool isFound)
    {
        (range.minRange, range.maxRange) = (50, 70);
        Enemy(x, y);
        Assert.Equal(isFound, Find() != null);
    }

    [Fact]
    public void What_a_target_is_decides_whether_it_counts()
    {
        var enemy = Enemy(10);
        void Expect(bool isFound) => Assert.Equal(isFound, Find() == enemy);
        Expect(true);
        enemy.canBeTarget = false;
        Expect(false);
        p.ignoreCanBeTarget = true;
        Expect(true);
        enemy.movementSpaceType = MovementSpaceType.Air;
        Expect(false);
        p.movementTargetType = MovementSpaceType.All;
        Expect(true);
        p.SetTargetPlayerFlags(PlayerFlags.Player2);
        Expect(false);
        p.SetTargetPlayerFlags(PlayerFlags.None);
        p.validator = new TargetSearcherComponentsValidator([typeof(ArmorBehaviour)]);
        Expect(false);
        enemy.Object.Add<ArmorBehaviour>();
        Expect(true);
        enemy.health!.Kill();
        Expect(false);
    }

    [Fact]
    public void Allies_and_oneself_are_found_on_demand()
    {
        var friend = Field.AddUnit(Players.PLAYER_0, 20, 0);
        Enemy(10);
        p.targetAllianceType = PlayerAllianceType.Ally;
        Assert.Same(friend, Find());
        p.ignoreSelf = false;
        Assert.Same(source, Find());
    }

    [Fact]
    public void A_player_searches_without_a_unit_of_his_own()
    {
        var enemy = Enemy(10);
        p.source = null;
        Assert.Null(Find());
        p.SetSourcePlayer(0);
        Assert.Same(enemy, Find());
    }

    [Fact]
    public void Marks_and_orders_of_the_player_come_first()
    {
        var player = Template.Build("Player", o => o.Add<PlayerControllerBase>().playerName = Players.PLAYER_0).Instantiate().Get<PlayerControllerBase>()!;
        var shy = Enemy(10, fill: t => t.isAutotargetable = false);
        var near = Enemy(20);
        var marked = Enemy(30);
        var ordered = Enemy(40, fill: t => t.isAutotargetable = false);
        Assert.Same(near, Find());
        shy.SetManualTargetedBy(true, 0);
        Assert.Same(shy, Find());
        player.GetManualTargets().Add(marked);
        Assert.Same(marked, Find());
        player.AddManualTargetMove(ordered, source);
        Assert.Same(ordered, Find());
        p.manualPriorityFilter = TargetSearcherParams.ManualPriorityFilter.OnlyManual;
        Assert.False(searcher.ValidateTarget(p, range, Vector2.Zero, near));
    }

    [Fact]
    public void Whoever_hit_the_searcher_comes_before_those_who_did_not()
    {
        Enemy(10);
        var (attacker, farAttacker) = (Enemy(50), Enemy(500));
        source.AttackingUnits.Add(farAttacker);
        p.smartTarget = true;
        Assert.NotSame(farAttacker, Find());
        source.AttackingUnits.Add(attacker);
        Assert.Same(attacker, Find());
    }

    [Fact]
    public void Walls_hide_but_not_themselves()
    {
        var enemy = Enemy(60);
        var wall = Enemy(30, fill: t =>
        {
            t.targetType = TargetType.Structure;
            t.Object.Add<BoxCollider>().Size = new Vector2(10, 50);
            t.Object.Add<BarrierScript>().isBarrier = true;
        });
        Assert.True(searcher.ValidateTarget(p, range, Vector2.Zero, wall));
        Assert.False(searcher.ValidateTarget(p, range, Vector2.Zero, enemy));
        Assert.True(searcher.ValidateTarget(p, range, Vector2.Zero, Enemy(32))); // it flies over the obstacle
        p.ignoreBarriers = true;
        Assert.True(searcher.ValidateTarget(p, range, Vector2.Zero, enemy));
        Field.AddArea(GroundKind.NotWalkable, 40, -20, 50, 20);
        Assert.True(searcher.ValidateTarget(p, range, Vector2.Zero, enemy));
        p.checkStraightNavPath = true;
        Assert.False(searcher.ValidateTarget(p, range, Vector2.Zero, enemy));
    }

    [Fact]
    public void Steady_search_allocates_nothing()
    {
        for (var i = 0; i < 60; i++) Enemy(i, i % 7);
        p.sorter = new TargetComparerByUnitSize();
        for (var i = 0; i < 200; i++) Find();
        Assert.Equal(0, Allocated.By(() =>
        {
            for (var i = 0; i < 200; i++) Find();
        }));
        Assert.NotNull(field);
    }
}
