using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Holds while a unit or structure is alive.</summary>
public class TriggerAliveCondition : TriggerCondition
{
    public HealthBehaviour health;

    /// <summary>If the object comes out of a pool again, it counts as alive again.</summary>
    public bool canBeRespawned;

    private PoolableStructReference<HealthBehaviour> watched;

    public override string ConditionName => health == null ? "IsAlive" : $"IsAlive ({health.Object.Name})";

    public override bool Evaluate() =>
        health != null && (canBeRespawned || watched.Reference != null) && health.Object.ActiveSelf && health.Enabled && health.IsAlive();

    protected override void OnCreate()
    {
        base.OnCreate();
        if (health == null) throw new InvalidOperationException("Health object not set for trigger alive condition");
        watched.Reference = health;
    }
}
