namespace Quellmarch.Scripting;

/// <summary>Holds while a unit or structure is alive but has lost much of its health.</summary>
public sealed class TriggerAliveHealthCondition : TriggerAliveCondition
{
    /// <summary>The highest health at which the condition holds, in percent.</summary>
    public float healthPercentage;

    public override string ConditionName => health == null ? "IsAliveHealth" : $"IsAliveHealth ({health.Object.Name})";

    public override bool Evaluate() => base.Evaluate() && health.IsLessThan(healthPercentage / 100);
}
