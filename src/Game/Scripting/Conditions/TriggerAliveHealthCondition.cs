namespace Quellmarch.Scripting;

/// <summary>Whether something still stands, but has lost much of its health.</summary>
public class TriggerAliveHealthCondition : TriggerAliveCondition
{
    /// <summary>It has so much or less, of 100.</summary>
    public float healthPercentage;

    public override string ConditionName => health == null ? "IsAliveHealth" : $"IsAliveHealth ({health.Object.Name})";

    public override bool Evaluate() => base.Evaluate() && health.IsLessThan(healthPercentage / 100);
}
