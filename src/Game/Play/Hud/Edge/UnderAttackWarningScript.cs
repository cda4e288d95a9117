using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Points at a unit or building of the player's that is hit out of sight. It stays for a while after the last hit, so that it can be
/// clicked. One fight only needs one sign, whoever takes part in it: a hero and his squads, or all buildings of a base.
/// </summary>
public class UnderAttackWarningScript : BaseWarningScript, HealthWarning, Poolable
{
    private const float Shown = 5; // seconds, because some enemies take their time between two blows
    private const float Graze = 0.02f; // of its health: nobody wants to be called for less
    private const float SizeOfFight = 320; // as far as two buildings of a base are from each other

    private static readonly List<UnderAttackWarningScript> all = [];

    public NamedSpriteComponent sign = null!;

    private readonly Action<HealthBehaviour.HealthEvent> onDamageCallback;
    private HealthBehaviour? health;
    private double lastHit;
    private float lately; // the damage of this attack

    public UnderAttackWarningScript()
    {
        onDamageCallback = hit =>
        {
            if (IsSerious(hit.damageData)) Warn();
        };
        hiddenCooldown.total = Shown;
        hiddenCooldown.Fill(); // nobody has been hit yet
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

    public void Release()
    {
        StopListening();
        health = null;
        Work.Call(Object, ClickTiming.Gone, PoolManager.ReturnToPoolOrDestroy, Object, unscaled: true);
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
        base.OnEnable();
        all.Add(this);
        Listen();
    }

    protected override void OnDisable()
    {
        all.Remove(this);
        StopListening();
    }

    private bool IsSerious(DamageData hit)
    {
        if (Time.Now - lastHit > Shown) lately = 0;
        (lastHit, lately) = (Time.Now, lately + hit.damage);
        return hit.instakill || lately > Graze * health!.initHealth;
    }

    private UnderAttackWarningScript FindSign()
    {
        foreach (var other in all)
            if (IsForSameFight(other)) return other;
        return this;
    }

    /// <summary>True if the other sign is already visible, and points at the same place as this one would.</summary>
    private bool IsForSameFight(UnderAttackWarningScript other) =>
        other != this && other.CanPoint && !other.GetDisabledConditions(other.GetOriginalPosition())
        && Vector2.Distance(other.Target!.Position.ToVector2(), Target!.Position.ToVector2()) < SizeOfFight;

    private void Listen()
    {
        if (health != null) health.EventPreProcessDamage.Add(onDamageCallback);
    }

    private void StopListening()
    {
        if (health != null) health.EventPreProcessDamage.Remove(onDamageCallback);
    }
}
