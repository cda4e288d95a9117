namespace Quellmarch.Battlefield;

/// <summary>The units that recently hit a unit. The whole list is cleared 3 seconds after the last hit.</summary>
public sealed class AttackingUnits
{
    private const int MostOften = 17; // more at the same time are rare

    private readonly HashSet<TargetableBehaviour> attackingUnits = new(MostOften);
    private readonly Accumulator attackingUnitsClearCooldown = new() { total = 3 };

    public bool IsEmpty() => attackingUnits.Count == 0;

    public void Add(TargetableBehaviour attacker)
    {
        attackingUnits.Add(attacker);
        attackingUnitsClearCooldown.Reset();
    }

    public void Update(float dt)
    {
        if (attackingUnits.Count == 0) return;
        attackingUnitsClearCooldown.Increase(dt);
        if (attackingUnitsClearCooldown.IsFull()) Clear();
    }

    public void Clear()
    {
        attackingUnits.Clear();
        attackingUnitsClearCooldown.Reset();
    }

    public void Collect(List<TargetableBehaviour> into)
    {
        foreach (var attacker in attackingUnits) into.Add(attacker);
    }
}
