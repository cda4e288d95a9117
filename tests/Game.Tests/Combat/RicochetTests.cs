using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class RicochetTests
{
    private readonly Template chain;

    public RicochetTests()
    {
        _ = new Field();
        var bolt = Shots.Of<BulletProjectileScript>(b => b.bulletSpeed = 300);
        chain = Template.Build("chain", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<RicochetPowerProjectileController>().projectileTemplate = bolt;
        });
    }

    /// <summary>Enemies in a row, each within reach of its neighbors only.</summary>
    private static List<TargetableBehaviour> Row(int count) =>
        [.. Enumerable.Range(0, count).Select(i => Field.AddUnit(Players.PLAYER_1, i * 90, 0))];

    private RicochetPowerProjectileController Start(TargetableBehaviour first, string chances, int guaranteed = 0)
    {
        var controller = PoolManager.Spawn(chain)!.Get<RicochetPowerProjectileController>()!;
        controller.projectileDamage = new Damage { minDamage = 10, maxDamage = 10, rangeType = RangeType.Ranged };
        var settings = Field.Settings($$"""{ "jumpRange": 100.0, "chances": [{{chances}}], "guaranteedRicochets": {{guaranteed}} }""");
        controller.Init(Shots.At(first), null, settings, new TargetSearcherParams { _targetPlayersFlags = PlayerFlags.Player1, checkInsideVision = false });
        return controller;
    }

    private static int[] Wounds(IEnumerable<TargetableBehaviour> units) => [.. units.Select(unit => (int)(100 - unit.health!.currentHealth))];

    [Theory]
    [InlineData("100.0, 100.0, 100.0, 100.0", 0, new[] { 0, 10, 10, 10, 10, 10, 10 })]
    [InlineData("100.0, 100.0, 0.0, 0.0", 0, new[] { 0, 10, 10, 0, 0, 0, 0 })]
    [InlineData("0.0, 0.0, 0.0, 0.0", 3, new[] { 0, 10, 10, 10, 0, 0, 0 })]
    [InlineData("0.0, 100.0, 100.0, 100.0", 0, new[] { 0, 0, 0, 0, 0, 0, 0 })]
    public void Jumps_from_one_to_the_next_while_its_luck_lasts(string chances, int guaranteed, int[] wounds)
    {
        var enemies = Row(7);
        var controller = Start(enemies[0], chances, guaranteed);
        GameLoop.Run(300);
        Assert.Equal(wounds, Wounds(enemies));
        Assert.False(controller.Object.ActiveSelf);
    }

    [Fact]
    public void The_last_bolt_of_a_chain_does_not_hurry_the_next_chain()
    {
        var enemies = Row(2);
        var far = Enumerable.Range(0, 3).Select(i => Field.AddUnit(Players.PLAYER_1, i * 90, 400)).ToList();
        var first = Start(enemies[0], "100.0, 0.0, 0.0, 0.0");
        GameLoop.Run(30); // the bolt is halfway, and the controller is free
        var second = Start(far[0], "100.0, 100.0, 100.0, 100.0");
        Assert.Same(first, second);
        GameLoop.Run(15); // the old one hits
        Assert.Equal((10, 2), (Wounds(enemies)[1], second.TargetsHit.Count));
        GameLoop.Run(100);
        Assert.Equal([0, 10, 10], Wounds(far));
    }
}
