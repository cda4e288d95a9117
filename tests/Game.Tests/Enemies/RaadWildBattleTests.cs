namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Raad who shield themselves, change their form and climb into vehicles.</summary>
public sealed class RaadWildBattleTests : WildBattle
{
    public RaadWildBattleTests() : base("raad",
        "raad/ion_trooper", "raad/pyron_guard", "raad/geon_enforcer", "raad/geon_enforcer_rockmode", "raad/vehicle_inactive", "army/ranger", "army/gunner")
    {
        foreach (var other in All<TargetableBehaviour>()) other.Object.Destroy(); // nobody appears on their own
    }
}
