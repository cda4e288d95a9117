using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Reloads the magazine of an attack. The time runs whenever the magazine needs it, whatever the unit is doing. Reloading only
/// becomes the running action if there is nothing more important to do.
/// </summary>
public class ReloadAttackBehaviour : ActionBehaviour, RateOfFire
{
    public ReloadableActionBehaviour? reloadable;
    public readonly Accumulator reloadTime = new();

    /// <summary>Displayed instead of the action's normal name.</summary>
    public string customActionName = "";

    /// <summary>Reloads for at least one step, so that the attack's clip can end.</summary>
    public bool hasLoopedAttack;

    /// <summary>The timer for <see cref="reloadTime"/>.</summary>
    [NotAuthored] public DeltaTimeProvider timeProvider = new EngineDeltaTimeProvider();

    protected HealthBehaviour? health;
    protected UnitAnimationsDelegate? animationsDelegate;

    private float rateOfFire;

    public Event<ReloadAttackBehaviour> EventAttackReloaded { get; } = new();

    public virtual float RateOfFireMultiplier { get; set; } = 1;

    /// <summary>Seconds from one magazine to the next, including the shots. A new multiplier takes effect at the next reload.</summary>
    public float RateOfFire
    {
        get => rateOfFire * RateOfFireMultiplier;
        set => rateOfFire = value / RateOfFireMultiplier;
    }

    public bool IsReloading => Enabled && IsRunning();

    public override string? GetActionName() => customActionName.Length > 0 ? customActionName : base.GetActionName();

    public override void RunPassive()
    {
        if (reloadable != null && reloadable.ShouldReload()) reloadTime.Increase(timeProvider.GetDeltaTime());
    }

    public override bool Run()
    {
        if (health != null && !health.IsAlive() || reloadable == null || !reloadable.ShouldReload()) return false;
        if (!isActive)
        {
            // Clips are drawn facing right.
            var direction = reloadable.GetFireDirection();
            ReloadStart(new Vector2(MathF.Abs(direction.X), direction.Y).Angle());
            isActive = true;
            if (hasLoopedAttack) return true;
        }
        if (!reloadTime.IsFull())
        {
            reloadable.FaceTarget(); // the unit may have moved aside
            return true;
        }

        reloadable.Reload();
        EventAttackReloaded.Raise(this);
        reloadTime.total = Math.Max(0, RateOfFire - reloadable.AttackDuration);
        reloadTime.Reset();
        StopRunning();
        return false;
    }

    /// <summary>Shows the unit reloading in a direction, given as an angle in degrees that is mirrored to the right side.</summary>
    public virtual void ReloadStart(float angle)
    {
        if (Exists(animationsDelegate)) animationsDelegate.PlayReloadAnimation();
    }

    protected override void OnCreate() => animationsDelegate = Get<UnitAnimationsDelegate>();

    protected override void OnEnable()
    {
        health = Get<HealthBehaviour>();
        reloadTime.Reset();
    }
}
