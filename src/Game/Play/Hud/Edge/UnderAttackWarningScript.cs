using Quellmarch.Battlefield;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Points at a unit or building of the player's that is hit out of sight. It stays for a while after the last hit, so that it can be
/// clicked. A base has several buildings, but only needs one sign.
/// </summary>
public class UnderAttackWarningScript : BaseWarningScript, HealthWarning, Poolable
{
    private const float Shown = 3; // seconds
    private const float SizeOfBase = 320; // the largest distance between two of its buildings

    private static readonly List<UnderAttackWarningScript> all = [];

    public NamedSpriteComponent sign = null!;

    private readonly Action<HealthBehaviour.HealthEvent> onDamageCallback;
    private HealthBehaviour? health;

    public UnderAttackWarningScript()
    {
        onDamageCallback = _ => Warn();
        hiddenCooldown.total = Shown;
    }

    public void SetHealth(HealthBehaviour health)
    {
        StopListening();
        this.health = health;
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
        if (!CanPoint || base.GetDisabledConditions(GetOriginalPosition())) return;
        FindSign().hiddenCooldown.Deplete();
    }

    public override bool GetDisabledConditions(Vector3 position) =>
        hiddenCooldown.IsFull() || health == null || !health.IsAlive() || base.GetDisabledConditions(position);

    public virtual void OnSpawned() => hiddenCooldown.Fill();

    public virtual void OnPooled()
    {
        health = null;
        SetReferenceTransform(null);
    }

    protected override void OnEnable()
    {
        all.Add(this);
        Listen();
    }

    protected override void OnDisable()
    {
        all.Remove(this);
        StopListening();
    }

    private UnderAttackWarningScript FindSign()
    {
        foreach (var other in all)
            if (IsForSameBase(other)) return other;
        return this;
    }

    /// <summary>True if the other sign is already visible, and shows the same as this one would.</summary>
    private bool IsForSameBase(UnderAttackWarningScript other) =>
        other != this && other.sign.spriteName == sign.spriteName && other.CanPoint && !other.GetDisabledConditions(other.GetOriginalPosition())
        && Vector2.Distance(other.Target!.Position.ToVector2(), Target!.Position.ToVector2()) < SizeOfBase;

    private void Listen()
    {
        if (health != null) health.EventPreProcessDamage.Add(onDamageCallback);
    }

    private void StopListening()
    {
        if (health != null) health.EventPreProcessDamage.Remove(onDamageCallback);
    }
}
