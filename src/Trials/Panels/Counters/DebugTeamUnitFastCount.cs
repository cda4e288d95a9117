using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>The number of a player's units and structures, as a measure of the load.</summary>
internal sealed class DebugTeamUnitFastCount(FastNumberLabel unitsLabel)
{
    private List<TargetableBehaviour>? teamUnits;

    public void SetUnits(List<TargetableBehaviour> units) => teamUnits = units;

    public void Update()
    {
        if (teamUnits == null) return;
        var cost = 0f;
        foreach (var unit in teamUnits)
            if (unit != null && (unit.targetType & (TargetType.Unit | TargetType.Structure)) != 0) cost += unit.PerformanceData;
        unitsLabel.SetNumber((int)MathF.Round(cost));
    }
}
