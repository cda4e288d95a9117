using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>The number of a player's units, and the value of the army.</summary>
internal sealed class DebugPlayerUnitsValueScript : DebugPlayerText
{
    private int units;

    protected override void Count() =>
        units = World.GetPlayerUnits(team).Count(static unit => unit.targetType == TargetType.Unit && unit.health != null && unit.health.IsAlive());

    protected override object[] GetValues() => [units, Player!.GetArmyValue()];
}
