using Quellmarch.Battlefield;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Whether something still stands.</summary>
public class TriggerAliveCondition : TriggerCondition
{
    public HealthBehaviour health;

    /// <summary>Its next lives, out of a pool, count too.</summary>
    public bool canBeRespawned;

    private PoolableStructReference<HealthBehaviour> watched;

    public override bool Evaluate() =>
        health != null && (canBeRespawned || watched.Reference != null) && health.Object.ActiveSelf && health.Enabled && health.IsAlive();

    protected override void OnCreate()
    {
        base.OnCreate();
        watched.Reference = health;
    }
}
