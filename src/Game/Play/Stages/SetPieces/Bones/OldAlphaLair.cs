using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The mouth of the great skull. The old alpha howls in it before he fights. When he has lost enough health, he runs back and calls his pack:
/// nothing can hurt him there until it is beaten. On the way he can still be hurt, so that no power that has already begun is wasted.
/// </summary>
public sealed class OldAlphaLair : Component
{
    private const float ViewSeconds = 0.8f;
    private const float InTheMouth = 60; // this close to its middle

    public Template alphaTemplate = null!;

    /// <summary>The zone where he attacks units.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>His panel: a <see cref="FellwrightBossFightView"/>.</summary>
    public Template viewTemplate = null!;

    /// <summary>Seconds for which he howls when he appears.</summary>
    public float entrance = 3;

    /// <summary>He runs back each time his health falls to one of these percentages. The highest one is first.</summary>
    public float[] returnsAt = [70, 35];

    /// <summary>Seconds after which he comes out again, even if somebody from his pack is left.</summary>
    public float longestRest = 14;

    /// <summary>Raised when he calls his pack, and when he has fallen.</summary>
    public TriggerEvent calls = null!, falls = null!;

    private HealthBehaviour? health; // only set while he is alive
    private TargetableBehaviour body = null!;
    private NavMovementBehaviour movement = null!;
    private ChangeRallyPointBehaviour walk = null!;
    private BeyondHarmScript beyondHarm = null!;
    private FellwrightBossFightView? view;
    private bool isSafe;
    private int returns, rest;

    private bool HasToReturn => returns < returnsAt.Length && health!.IsLessThan(returnsAt[returns] / 100);

    public void Come()
    {
        var alpha = alphaTemplate.Instantiate();
        alpha.Transform.Place(Transform.Position);
        (health, body, movement) = (alpha.Get<HealthBehaviour>()!, alpha.Get<TargetableBehaviour>()!, alpha.Get<NavMovementBehaviour>()!);
        (walk, beyondHarm) = (alpha.Get<ChangeRallyPointBehaviour>()!, alpha.Get<BeyondHarmScript>()!);
        alpha.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
        health.EventDeath.Add(OnDeath);
        view = (FellwrightBossFightView?)BossFightView.Open(viewTemplate, health);
        if (TriggerLogic.Current is TriggerLogicCampaign { MissionsManager: var missions })
            missions.ShowObjectiveIndicator(alpha, missions.GetMainMission().GetCurrentObjective());
        PoliteCamera.Offer(this, Transform.Position.ToVector2(), ViewSeconds);
        SetSafe(true);
        rest = Work.Call(this, entrance, EndRest);
    }

    /// <summary>His pack is beaten.</summary>
    public void EndRest()
    {
        Work.Cancel(rest);
        SetSafe(false);
    }

    protected override void OnPhysicsStep()
    {
        if (health == null || !health.IsAlive() || !HasToReturn) return;
        var mouth = Transform.Position.ToVector2();
        if (Vector2.Distance(body.GetPosition(), mouth) < InTheMouth) Rest();
        else if (!walk.isActive && !walk.RallyPointRequested) walk.ChangeRallyPoint(mouth, showFeedback: false); // again if something has stopped him
    }

    protected override void OnFrame()
    {
        if (health != null && view != null) view.SetCurrentHealth(health.GetFactor());
    }

    private void Rest()
    {
        while (HasToReturn) returns++; // a power can take more from him than one call is worth
        walk.Stop();
        SetSafe(true);
        calls.RaiseTriggerEvent();
        rest = Work.Call(this, longestRest, EndRest);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        EndRest();
        dead.EventDeath.Remove(OnDeath);
        health = null;
        if (view != null) view.Hide();
        falls.RaiseTriggerEvent();
    }

    /// <summary>He stays where he is and howls.</summary>
    private void SetSafe(bool isSafe)
    {
        if (this.isSafe == isSafe || health == null) return;
        this.isSafe = isSafe;
        health.SetInvulnerable(isSafe);
        body.CanBeTarget = body.CanAttack = movement.CanMove = !isSafe; // the last one is counted
        beyondHarm.Enabled = isSafe;
        if (view != null) view.SetCondition(isSafe, isRegenerating: false);
    }
}
