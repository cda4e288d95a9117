using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Hud;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// The fight against a boss that retreats and calls for help each time it has lost enough health. Nothing can hurt it there, and it doesn't attack,
/// until its help is beaten. On the way it can still be hurt, so that no power that has already begun is wasted.
/// </summary>
public abstract class FightWithRetreats : Component
{
    /// <summary>The boss's panel: a <see cref="FellwrightBossFightView"/>.</summary>
    public Template viewTemplate = null!;

    /// <summary>It retreats each time its health falls to one of these percentages. The highest one is first.</summary>
    public float[] retreatsAt = [];

    /// <summary>Seconds after which it can be hurt again, even if some of its help is left.</summary>
    public float longestRest = 15;

    // Set by SetBoss.
    protected HealthBehaviour health = null!;
    protected TargetableBehaviour body = null!;
    protected ChangeRallyPointBehaviour walk = null!;
    private BeyondHarmScript beyondHarm = null!;

    protected int retreats;
    private FellwrightBossFightView? view;
    private bool isSafe;
    private int rest;

    protected bool HasToRetreat =>
        retreats < retreatsAt.Length && health != null && health.IsAlive() && health.IsLessThan(retreatsAt[retreats] / 100);

    protected bool IsResting => Work.IsRunning(rest);

    /// <summary>Its help is beaten.</summary>
    public void EndRest()
    {
        Work.Cancel(rest);
        SetSafe(false);
    }

    protected void SetBoss(SceneObject boss)
    {
        (health, body) = (boss.Get<HealthBehaviour>()!, boss.Get<TargetableBehaviour>()!);
        (walk, beyondHarm) = (boss.Get<ChangeRallyPointBehaviour>()!, boss.Get<BeyondHarmScript>()!);
        health.EventDeath.Add(_ => OnDeath());
    }

    protected void ShowPanel() => view = (FellwrightBossFightView?)BossFightView.Open(viewTemplate, health);

    protected void BeginRest(float seconds) => rest = Work.Call(this, seconds, EndRest);

    protected void SetSafe(bool isSafe)
    {
        if (this.isSafe == isSafe) return;
        this.isSafe = isSafe;
        health.SetInvulnerable(isSafe);
        body.CanBeTarget = body.CanAttack = !isSafe;
        beyondHarm.Enabled = isSafe;
        if (view != null) view.SetIsSafe(isSafe);
        OnSafetyChanged(isSafe);
    }

    protected virtual void OnSafetyChanged(bool isSafe) { }

    protected virtual void OnDeath()
    {
        EndRest();
        if (view != null) view.Hide();
    }

    protected override void OnFrame()
    {
        if (health != null && view != null) view.SetCurrentHealth(health.GetFactor());
    }
}
