using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Command;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The mouth of the great skull. The old alpha howls in it before he fights, and runs back to call his pack. Each time he howls so loudly that loose
/// teeth fall on the squads outside.
/// </summary>
public sealed class OldAlphaLair : FightWithRetreats
{
    private const float ViewSeconds = 0.8f;
    private const float InTheMouth = 60; // this close to its middle
    private const float JawHeight = 150, TeethRange = 450;

    public Template alphaTemplate = null!;

    /// <summary>The zone where he attacks units.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>Seconds for which he howls when he appears.</summary>
    public float entrance = 3;

    public readonly SquadVolley teeth = new();

    /// <summary>Raised when he calls his pack, and when he has fallen.</summary>
    public TriggerEvent calls = null!, falls = null!;

    private readonly List<string> everybody = [.. Players.PLAYERS_ARRAY]; // even his pack

    public void Come()
    {
        var alpha = alphaTemplate.Instantiate();
        alpha.Transform.Place(Transform.Position);
        alpha.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
        SetBoss(alpha);
        ShowPanel();
        if (TriggerLogic.Current is TriggerLogicCampaign { MissionsManager: var missions })
            missions.ShowObjectiveIndicator(alpha, missions.GetMainMission().GetCurrentObjective());
        PoliteCamera.Offer(this, Transform.Position.ToVector2(), ViewSeconds);
        Howl(entrance);
    }

    protected override void OnPhysicsStep()
    {
        if (!HasToRetreat) return;
        var mouth = Transform.Position.ToVector2();
        if (Vector2.Distance(body.GetPosition(), mouth) < InTheMouth) CallPack();
        else if (!walk.isActive && !walk.RallyPointRequested) walk.ChangeRallyPoint(mouth, showFeedback: false); // again if something has stopped him
    }

    /// <summary>He stays where he is and howls.</summary>
    protected override void OnSafetyChanged(bool isSafe) => body.Get<NavMovementBehaviour>()!.CanMove = !isSafe;

    protected override void OnDeath()
    {
        base.OnDeath();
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
        BeginRest(seconds);
        if (teeth.Aim(body.world!, Transform.Position.ToVector2(), TeethRange)) teeth.Throw(Object, Transform.Position with { Z = JawHeight }, everybody);
    }
}
