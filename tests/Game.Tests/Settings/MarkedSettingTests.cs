using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Settings;

internal partial class Drone : Component
{
    [Setting("drone?.speed")] public float speed = 5;
    [Setting("drone?.engine.count?")] public int engines = 2;
    [Setting("drone?.enabled", false)] public bool isEnabled = true;

    [Setting("drone?.pause")] public Accumulator Pause { get; } = new() { total = 9 };
}

[Setting("drone?.gun?.speed", Into = "speed")]
internal sealed partial class ArmedDrone : Drone
{
    [Setting("drone?.gun?.reach", Into = "maxRange")] public readonly Quellmarch.Foundation.Range range = new(1, 2);

    [Setting("drone?.gun?.hit?")] public readonly Damage damage = new() { armorPenetration = 7 };
    [Setting("drone?.gun?.hit?")] public readonly TargetSearcherParams search = new();

    [Setting("drone?.pilots")] private PlayerRace pilots;

    public PlayerRace Pilots => pilots;
}

public sealed class MarkedSettingTests
{
    private readonly ArmedDrone drone = new SceneObject("drone").Add<ArmedDrone>();

    private (float, int, bool, float, PlayerRace) Values => (drone.speed, drone.engines, drone.isEnabled, drone.Pause.total, drone.Pilots);

    [Fact]
    public void A_field_gets_the_value_at_its_place()
    {
        drone.OnConfiguration(Field.Settings("""
            { "drone": { "speed": 7.5, "engine": { "count": 4 }, "enabled": true, "pause": 3.0, "pilots": "Gaar" } }
            """));
        Assert.Equal((7.5f, 4, true, 3, PlayerRace.Gaar), Values);
    }

    [Fact]
    public void Without_an_optional_value_a_field_keeps_its_own_or_takes_the_given_one()
    {
        drone.OnConfiguration(Field.Settings("{ }"));
        Assert.Equal((5, 2, true, 9, default), Values);
        drone.OnConfiguration(Field.Settings("""{ "drone": { "speed": 7.5, "engine": { }, "pause": 3.0, "pilots": "Gaar" } }"""));
        Assert.Equal((7.5f, 2, false, 3, PlayerRace.Gaar), Values);
    }

    [Fact]
    public void Parts_of_a_record_and_inherited_fields_get_theirs()
    {
        drone.OnConfiguration(Field.Settings("""
            { "drone": { "speed": 7.5, "engine": { }, "pause": 3.0, "pilots": "Gaar", "gun": { "speed": 4.5, "reach": 60.0 } } }
            """));
        Assert.Equal((4.5f, 1, 60), (drone.speed, drone.range.minRange, drone.range.maxRange));
    }

    [Fact]
    public void A_damage_and_its_targets_get_a_whole_block()
    {
        drone.OnConfiguration(Field.Settings("""
            { "drone": { "speed": 7.5, "engine": { }, "pause": 3.0, "pilots": "Gaar", "gun": { "speed": 4.5, "reach": 60.0,
              "hit": { "minDamage": 10.0, "maxDamage": 20.0, "targetType": "Structure" } } } }
            """));
        Assert.Equal((10, 20, 7), (drone.damage.minDamage, drone.damage.maxDamage, drone.damage.armorPenetration));
        Assert.Equal(TargetType.Structure, drone.search.targetType);
    }

    [Fact]
    public void A_missing_value_is_an_error() =>
        Assert.ThrowsAny<Exception>(() => drone.OnConfiguration(Field.Settings("""{ "drone": { "engine": { } } }""")));
}
