using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when something is hit, or when it is destroyed.</summary>
public sealed class DamageTrigger : Trigger
{
    public HealthBehaviour? health;
    public DamageTriggerType triggerType;

    /// <summary>Keeps watching when the object comes out of a pool again.</summary>
    public bool canBeRespawned;

    private PoolableStructReference<HealthBehaviour> watched;
    private HealthBehaviour? heard;

    public override SceneObject? GetActivatorObject() => heard != null ? heard.Object : null;

    public void Configure(HealthBehaviour health, DamageTriggerType triggerType)
    {
        Listen(false);
        (this.health, this.triggerType) = (health, triggerType);
        watched.Reference = health;
        Listen(IsActiveAndEnabled);
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Health", health != null);

    protected override void OnCreate() => watched.Reference = health;

    protected override void OnEnable() => Listen(true);

    protected override void OnDisable() => Listen(false);

    private void Listen(bool on)
    {
        if (heard != null)
        {
            heard.EventDamageReceived.Remove(OnDamageReceived);
            heard.EventDeath.Remove(OnDeath);
        }
        heard = on ? health : null;
        if (heard == null) return;
        heard.EventDamageReceived.Add(OnDamageReceived);
        heard.EventDeath.Add(OnDeath);
    }

    private bool IsSameLife => canBeRespawned || watched.Reference != null;

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (triggerType == DamageTriggerType.Damaged && IsSameLife) RaiseTriggerEvent();
    }

    private void OnDeath(HealthBehaviour health)
    {
        if (triggerType == DamageTriggerType.Destroyed && IsSameLife) RaiseTriggerEvent();
    }

    public enum DamageTriggerType
    {
        Damaged,
        Destroyed,
    }
}
