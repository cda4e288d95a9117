using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Flies him to places that are too far to walk. This action only runs while he rises or sinks, and in between he moves like any other
/// unit. If something more important interrupts the take-off or landing, he is on the ground immediately, because the clip's end would
/// never be reported.
/// </summary>
public class HeroDuzevuTravelActionBehaviour : ActionBehaviour, IConfigurationReceiver
{
    [NameOf("clip")] public string hoverUpAnimationName = "hero_duzevu_hover_up";
    [NameOf("clip")] public string hoverDownAnimationName = "hero_duzevu_hover_down";
    public SpriteAnimator animator = null!;

    /// <summary>Played while he flies.</summary>
    [NameOf("sound")] public string soundJetpackLoopName = "";

    protected HeroDuzevuStateController stateController = null!;
    protected HeroDuzevuChangeRallyPointBehaviour changeRallyPoint = null!;
    protected TargetableBehaviour targetable = null!;
    protected Clip hoverDownAnimationClip = null!;

    /// <summary>True if he was already on his way, and has to continue to the same place after the take-off.</summary>
    protected bool performLastChangeRallyPoint;

    private const float DefaultDistanceToFly = 240;

    private NavMovementBehaviour movement = null!;
    private Clip hoverUpAnimationClip = null!;
    private AudioHandlerSoundGroup jetpackLoop = null!;
    private float sqrMinDistance = DefaultDistanceToFly * DefaultDistanceToFly;

    // What is true in each part of a flight:
    //   on the ground  nothing, or travelRequest if he takes off as soon as he can
    //   rising         hoveringUp, isActive, holdsUnit
    //   flying         IsTraveling, and stopTravelRequest if he lands as soon as he can
    //   sinking        hoveringDown, isActive, holdsUnit
    private bool travelRequest, stopTravelRequest;
    private bool hoveringUp, hoveringDown;
    private bool holdsUnit; // the unit can't move and its health bar is hidden
    private bool hasLeftOrder; // he lands before he has arrived

    /// <summary>Raised when the flight is over, however it ended.</summary>
    public Event EventOnCompleted { get; } = new();

    /// <summary>True for the flight that burns the enemies below.</summary>
    public virtual bool IsBurn => false;

    /// <summary>True while he is in the air because of this action.</summary>
    public bool IsTraveling { get; private set; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_2;

    public bool IsTooFarToWalk(Vector2 place) => (targetable.GetPosition() - place).LengthSquared() >= sqrMinDistance;

    /// <summary>He takes off as soon as he can.</summary>
    public void RequestTravel() => travelRequest = !hoveringUp;

    /// <summary>He lands as soon as he can.</summary>
    public void RequestStopTravel() => stopTravelRequest = !hoveringDown;

    public override void RunPassive()
    {
        if (IsTraveling && !isActive && IsArrived()) RequestStopTravel();
        if (isActive || !travelRequest && !stopTravelRequest || !Exists(actions)) return;
        if (stopTravelRequest && changeRallyPoint.IsRunning()) hasLeftOrder = true;
        actions.StopRunningAction(this);
    }

    public override bool Run()
    {
        if (isActive) return true;
        var lands = stopTravelRequest && IsTraveling;
        var takesOff = !lands && travelRequest && stateController.IsOnFloor && targetable.IsAlive();
        travelRequest = stopTravelRequest = false;
        if (!lands && !takesOff) return false;
        isActive = true;
        Hold(true);
        if (lands) StopTravel();
        else Travel();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        Hold(false);
        if (hoveringUp || hoveringDown) stateController.SetOnFloor();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        var distance = configuration.GetFloat("minDistanceToFly", DefaultDistanceToFly);
        sqrMinDistance = distance * distance;
    }

    /// <summary>True if there is nothing left to do on this flight.</summary>
    protected virtual bool IsArrived() => !changeRallyPoint.HasOrder;

    /// <summary>He walks short distances, unless he is already flying.</summary>
    protected virtual void OnChangeRallyPointRequest(ChangeRallyPointRequestData request)
    {
        if (!IsActiveAndEnabled) return;
        if (!IsTooFarToWalk(request.Position) || IsTraveling || hoveringUp)
        {
            travelRequest = false;
            changeRallyPoint.PerformChangeRallyPoint();
        }
        else RequestTravel();
    }

    protected virtual void OnHoverUpCompleted()
    {
        hoveringUp = false;
        IsTraveling = true;
        stateController.SetFlying(IsBurn);
        jetpackLoop.Play(Transform);
        if (isActive) StopRunning();
    }

    /// <summary>Called whatever has brought him down.</summary>
    protected virtual void OnFloor()
    {
        var hasFlown = IsTraveling || hoveringUp || hoveringDown;
        var isSentOn = hoveringDown && changeRallyPoint.HasPendingChangeRallyPoint;
        var hasGoal = hasFlown && (hasLeftOrder || changeRallyPoint.RallyPointRequested);
        Forget();
        travelRequest = isSentOn;
        if (isActive) StopRunning();
        if (hasFlown) EventOnCompleted.Raise();
        // Now it is decided again whether he walks or flies.
        if (hasGoal && targetable.IsAlive() && Get<SquadMemberBehaviour>() is { squad.Exists: true } member)
            changeRallyPoint.ChangeRallyPoint(member.GetFormationPosition(), showFeedback: false);
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        movement = Get<NavMovementBehaviour>()!;
        stateController = Get<HeroDuzevuStateController>()!;
        changeRallyPoint = Get<HeroDuzevuChangeRallyPointBehaviour>()!;
        hoverUpAnimationClip = SpriteCache.Instance.GetAnimation(hoverUpAnimationName);
        hoverDownAnimationClip = SpriteCache.Instance.GetAnimation(hoverDownAnimationName);
        jetpackLoop = new AudioHandlerSoundGroup(soundJetpackLoopName);
        animator.Completed.Add(HandleAnimationCompleted);
        changeRallyPoint.EventRequestChangeRallyPoint.Add(OnChangeRallyPointRequest);
        stateController.EventOnFloor.Add(OnFloor);
    }

    protected override void OnDestroy()
    {
        animator.Completed.Remove(HandleAnimationCompleted);
        changeRallyPoint.EventRequestChangeRallyPoint.Remove(OnChangeRallyPointRequest);
        stateController.EventOnFloor.Remove(OnFloor);
    }

    /// <summary>The other kind of flight has taken over, or he has left the field.</summary>
    protected override void OnDisable() => Forget();

    private void Travel()
    {
        hoveringUp = true;
        stateController.StartHoverUpTransition(IsBurn);
        if (performLastChangeRallyPoint || changeRallyPoint.HasPendingChangeRallyPoint)
        {
            animator.Sprite!.FlipX = changeRallyPoint.LastRequest.Position.X < targetable.GetPosition().X;
            changeRallyPoint.PerformChangeRallyPoint();
        }
        performLastChangeRallyPoint = false;
        animator.PlayFromFrame(hoverUpAnimationClip, 0);
    }

    private void StopTravel()
    {
        IsTraveling = false;
        hoveringDown = true;
        stateController.StartHoverDownTransition();
        animator.PlayFromFrame(hoverDownAnimationClip, 0);
        jetpackLoop.Stop();
    }

    private void HandleAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (!isActive) return;
        if (hoveringUp && clip == hoverUpAnimationClip) OnHoverUpCompleted();
        else if (hoveringDown && clip == hoverDownAnimationClip) stateController.SetOnFloor();
    }

    private void Forget()
    {
        IsTraveling = travelRequest = stopTravelRequest = hoveringUp = hoveringDown = hasLeftOrder = false;
        jetpackLoop.Stop();
    }

    /// <summary>If he is on his way to the pool, the movement may have released all of its locks already.</summary>
    private void Hold(bool holds)
    {
        if (holds == holdsUnit) return;
        holdsUnit = holds;
        if (holds || !movement.CanMove) movement.CanMove = !holds;
        if (targetable.health != null) targetable.health.LifebarVisible = !holds;
    }
}
