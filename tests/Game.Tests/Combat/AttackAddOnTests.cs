using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class AttackAddOnTests
{
    [Fact]
    public void The_range_is_shortened_once_in_each_life()
    {
        _ = new Field();
        var template = Field.UnitTemplate(Players.PLAYER_1, fill: t =>
        {
            t.Object.Add<PoolableBehaviour>();
            t.Object.Add<RangeAttackBehaviour>().range.maxRange = 100;
            var random = t.Object.Add<RandomRangeScript>();
            (random.minRandom, random.maxRandom) = (5, 10);
        });
        var ranges = new HashSet<float>();
        for (var life = 0; life < 5; life++)
        {
            var unit = PoolManager.Spawn(template)!;
            var range = unit.Get<RangeAttackBehaviour>()!.range;
            Assert.InRange(range.maxRange, 90, 95);
            unit.SetActive(false);
            unit.SetActive(true);
            Assert.True(ranges.Add(range.maxRange));
            PoolManager.ReturnToPoolOrDestroy(unit);
            GameLoop.Run(1);
        }
    }
}
