using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>How many units a player has, and what his army is worth.</summary>
internal sealed class DebugPlayerUnitsValueScript : DebugPlayerText
{
    private int units;

    protected override void Count() =>
        units = World.GetPlayerUnits(team).Count(static unit => unit.targetType == TargetType.Unit && unit.health != null && unit.health.IsAlive());

    protected override object[] GetValues() => [units, Player!.GetArmyValue()];
}
