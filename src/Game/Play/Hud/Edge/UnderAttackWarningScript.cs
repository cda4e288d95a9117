using Quellmarch.Battlefield;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Points at a unit or building of the player's that is hit out of sight, until a second after the last hit. It also counts as out of sight if only its
/// health bar is: the player wouldn't see that he is losing it.
/// </summary>
public class UnderAttackWarningScript : BaseWarningScript, HealthWarning, Poolable
{
    public NamedSpriteComponent sign = null!;

    private readonly Action<HealthBehaviour.HealthEvent> onDamageCallback;
    private HealthBehaviour? health;
    private HealthBarOwnerScript? bar;

    public UnderAttackWarningScript() => onDamageCallback = _ => Warn();

    public void SetHealth(HealthBehaviour health)
    {
        StopListening();
        (this.health, bar) = (health, health.Get<HealthBarOwnerScript>());
        SetReferenceTransform(health.Transform);
        if (IsActiveAndEnabled) Listen();
    }

    /// <summary>Shows this picture instead of the usual sign.</summary>
    public void SetHealth(HealthBehaviour health, string picture)
    {
        SetHealth(health);
        sign.spriteName = picture;
        if (sign.sprite != null) sign.SetSprite(); // otherwise it does that when it first appears
    }

    public void Warn()
    {
        if (!CanPoint) return;
        if (bar != null) raised = bar.lifebarOffset.Y;
        if (!IsInSight(GetOriginalPosition())) hiddenCooldown.Deplete();
    }

    public override void Release()
    {
        StopListening();
        health = null;
        base.Release();
    }

    public override bool GetDisabledConditions(Vector3 position) =>
        hiddenCooldown.IsFull() || health == null || !health.IsAlive() || IsInSight(position);

    public virtual void OnSpawned() => hiddenCooldown.Fill();

    public virtual void OnPooled()
    {
        health = null;
        SetReferenceTransform(null);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Listen();
    }

    protected override void OnDisable() => StopListening();

    private bool IsInSight(Vector3 position) =>
        base.GetDisabledConditions(position) && !(bar is { Exists: true, HealthBar: { Exists: true, isCovered: true } });

    private void Listen()
    {
        if (health != null) health.EventPreProcessDamage.Add(onDamageCallback);
    }

    private void StopListening()
    {
        if (health != null) health.EventPreProcessDamage.Remove(onDamageCallback);
    }
}
