using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Holds while a spawner is alive and still has something to send.</summary>
public sealed class TriggerSpawnerActive : TriggerCondition
{
    public Spawner spawner;

    public override string ConditionName => $"SpawnerActive({Labels.Of(spawner, "not configured")})";

    public override bool Evaluate() => spawner != null && spawner.IsAlive() && (spawner.IsSpawning() || spawner.HasRemainingWaves());
}
