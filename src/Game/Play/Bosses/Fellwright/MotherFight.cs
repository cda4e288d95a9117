using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// The fight against the mother from the great egg. The more fighters are there when she hatches, the thicker is her skin. Whenever she has lost
/// another part of her health, she breaks out of the crowd and crawls to a different place. There, nothing can hurt her until her brood is beaten,
/// and she doesn't bite. On the way she can still be hurt, so that no power that has already begun is wasted.
/// </summary>
public sealed class MotherFight : Component
{
    /// <summary>Her panel: a <see cref="FellwrightBossFightView"/>.</summary>
    public Template viewTemplate = null!;

    /// <summary>So many fighters hurt her as usual.</summary>
    public float fairFight = 5;

    /// <summary>Relative to her egg, in this order.</summary>
    public List<Vector2> lairs = [];

    /// <summary>Seconds after which she can be hurt again, even if somebody from her brood is left.</summary>
    public float longestRest = 15;

    /// <summary>When she falls, so does the rest of her egg.</summary>
    public ShakeCameraParameters fall = new() { time = 1.2f, magnitude = 8 };

    private HealthBehaviour health = null!;
    private TargetableBehaviour targetable = null!;
    private ChangeRallyPointBehaviour walk = null!;
    private BeyondHarmScript beyondHarm = null!;
    private FellwrightBossFightView? view;
    private Vector2 egg;
    private float skin = 1; // the share of each hit that hurts her
    private int breakouts, rest;
    private bool isResting; // from the moment when she sets out

    /// <summary>Raised when she calls her brood.</summary>
    public Event EventBreakout { get; } = new();

    public void Begin(int fighters)
    {
        egg = Transform.Position.ToVector2();
        skin = Math.Min(1, fairFight / Math.Max(1, fighters));
        view = (FellwrightBossFightView?)BossFightView.Open(viewTemplate, health);
    }

    /// <summary>Her brood is beaten.</summary>
    public void EndRest()
    {
        Work.Cancel(rest);
        isResting = false;
        if (health.IsAlive()) SetSafe(false);
    }

    protected override void OnCreate()
    {
        (health, targetable, walk) = (Get<HealthBehaviour>()!, Get<TargetableBehaviour>()!, Get<ChangeRallyPointBehaviour>()!);
        beyondHarm = Get<BeyondHarmScript>()!;
        health.EventPreProcessDamage.Add(hit => hit.damageData.damage *= skin);
        walk.EventRallyPointReached.Add((_, _) =>
        {
            if (isResting && health.IsAlive()) SetSafe(true);
        });
        health.EventDeath.Add(_ =>
        {
            fall.Shake(Transform.Position);
            if (view != null) view.Hide();
        });
    }

    protected override void OnPhysicsStep()
    {
        if (isResting || breakouts == lairs.Count || !health.IsAlive() || !health.IsLessThan(1 - (breakouts + 1f) / (lairs.Count + 1))) return;
        walk.ChangeRallyPoint(egg + lairs[breakouts++], showFeedback: false);
        isResting = true;
        rest = Work.Call(this, longestRest, EndRest);
        EventBreakout.Raise();
    }

    protected override void OnFrame()
    {
        if (view != null) view.SetCurrentHealth(health.GetFactor());
    }

    private void SetSafe(bool isSafe)
    {
        health.SetInvulnerable(isSafe);
        targetable.CanBeTarget = targetable.CanAttack = !isSafe;
        beyondHarm.Enabled = isSafe;
        if (view != null) view.SetCondition(isSafe, isRegenerating: false);
    }
}
