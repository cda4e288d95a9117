using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Every attack on the firing range does what its settings say.</summary>
public sealed class FiringRangeTests : SceneTest
{
    [Fact]
    public void Damage_and_reload_are_those_of_the_settings()
    {
        Play("range");
        GameLoop.RunSeconds(20);

        var lanes = new List<FiringLane>();
        SceneObject.FindAll(lanes);
        var checkedLanes = 0;
        foreach (var lane in lanes)
        {
            if (lane.Settings == null) continue;
            checkedLanes++;
            var (damage, range) = (lane.Settings.GetConfiguration("damage"), lane.Settings.GetConfiguration("range"));
            var reload = range.GetFloat("reload") + range.GetFloat("aimTime", 0); // a unit that aims does so again for each shot
            Assert.True(lane.Record.Blows > 3, $"{lane.shooter.Name} struck {lane.Record.Blows} times");
            Assert.InRange(lane.Record.Least, damage.GetFloatFromArray("minDamage", 0), damage.GetFloatFromArray("maxDamage", 0));
            Assert.InRange(lane.Record.Most, lane.Record.Least, damage.GetFloatFromArray("maxDamage", 0));
            Assert.InRange(lane.Record.Reload, reload - 0.05f, reload + 0.05f);
        }
        Assert.True(checkedLanes >= 4);
        Assert.Empty(complaints);
    }
}
