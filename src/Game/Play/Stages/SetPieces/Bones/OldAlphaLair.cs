using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Command;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The mouth of the great skull. The old alpha howls in it before he fights, and runs back to call his pack each time he has lost enough health. Each
/// time he howls so loudly that loose teeth fall on the squads outside. Nothing can hurt him until his pack is beaten, but on the way back it can, so
/// that no power that has already begun is wasted.
/// </summary>
public sealed class OldAlphaLair : Component
{
    private const float ViewSeconds = 0.8f;
    private const float InTheMouth = 60; // this close to its middle
    private const float JawHeight = 150, TeethRange = 450;

    public Template alphaTemplate = null!;

    /// <summary>His panel: a <see cref="FellwrightBossFightView"/>.</summary>
    public Template viewTemplate = null!;

    /// <summary>The zone where he attacks units.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>Seconds for which he howls when he appears.</summary>
    public float entrance = 3;

    /// <summary>He runs back each time his health falls to one of these percentages. The highest one is first.</summary>
    public float[] retreatsAt = [];

    /// <summary>Seconds after which he can be hurt again, even if some of his pack is left.</summary>
    public float longestRest = 15;

    public readonly SquadVolley teeth = new();

    /// <summary>Raised when he calls his pack, and when he has fallen.</summary>
    public TriggerEvent calls = null!, falls = null!;

    private readonly List<string> everybody = [.. Players.PLAYERS_ARRAY]; // even his pack

    // Set when he comes.
    private HealthBehaviour health = null!;
    private TargetableBehaviour body = null!;
    private ChangeRallyPointBehaviour walk = null!;
    private FellwrightBossFightView? view;

    private bool isSafe;
    private int retreats, rest;

    private bool HasToRetreat =>
        retreats < retreatsAt.Length && health != null && health.IsAlive() && health.IsLessThan(retreatsAt[retreats] / 100);

    public void Come()
    {
        var alpha = alphaTemplate.Instantiate();
        alpha.Transform.Place(Transform.Position);
        alpha.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
        (health, body, walk) = (alpha.Get<HealthBehaviour>()!, alpha.Get<TargetableBehaviour>()!, alpha.Get<ChangeRallyPointBehaviour>()!);
        health.EventDeath.Add(_ => OnDeath());
        view = (FellwrightBossFightView?)BossFightView.Open(viewTemplate, health);
        if (TriggerLogic.Current is TriggerLogicCampaign { MissionsManager: var missions })
            missions.ShowObjectiveIndicator(alpha, missions.GetMainMission().GetCurrentObjective());
        PoliteCamera.Offer(this, Transform.Position.ToVector2(), ViewSeconds);
        Howl(entrance);
    }

    /// <summary>His pack is beaten.</summary>
    public void EndRest()
    {
        Work.Cancel(rest);
        SetSafe(false);
    }

    protected override void OnPhysicsStep()
    {
        if (!HasToRetreat) return;
        var mouth = Transform.Position.ToVector2();
        if (Vector2.Distance(body.GetPosition(), mouth) < InTheMouth) CallPack();
        else if (!walk.isActive && !walk.RallyPointRequested) walk.ChangeRallyPoint(mouth, showFeedback: false); // again if something has stopped him
    }

    protected override void OnFrame()
    {
        if (health != null && view != null) view.SetCurrentHealth(health.GetFactor());
    }

    private void OnDeath()
    {
        EndRest();
        if (view != null) view.Close();
        falls.RaiseTriggerEvent();
    }

    private void CallPack()
    {
        while (HasToRetreat) retreats++; // a power can take more from him than one call is worth
        walk.Stop();
        Howl(longestRest);
        calls.RaiseTriggerEvent();
    }

    private void Howl(float seconds)
    {
        SetSafe(true);
        rest = Work.Call(this, seconds, EndRest);
        if (teeth.Aim(body.world!, Transform.Position.ToVector2(), TeethRange)) teeth.Throw(Object, Transform.Position with { Z = JawHeight }, everybody);
    }

    /// <summary>While he is safe, he stays where he is and howls.</summary>
    private void SetSafe(bool isSafe)
    {
        if (this.isSafe == isSafe) return;
        this.isSafe = isSafe;
        health.SetInvulnerable(isSafe);
        body.CanBeTarget = body.CanAttack = !isSafe;
        body.Get<NavMovementBehaviour>()!.CanMove = !isSafe;
        body.Get<BeyondHarmScript>()!.Enabled = isSafe;
        if (view != null) view.SetIsSafe(isSafe);
    }
}
