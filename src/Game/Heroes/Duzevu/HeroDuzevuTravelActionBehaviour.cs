using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Flies him to places that are too far to walk. It runs only while he rises or sinks; in between he moves like any unit. If something
/// more important interrupts then, he stands on the ground at once: nobody waits for the end of a clip that is gone.
/// </summary>
public class HeroDuzevuTravelActionBehaviour : ActionBehaviour, IConfigurationReceiver
{
    [NameOf("clip")] public string hoverUpAnimationName = "hero_duzevu_hover_up";
    [NameOf("clip")] public string hoverDownAnimationName = "hero_duzevu_hover_down";
    public SpriteAnimator animator = null!;

    /// <summary>While he flies.</summary>
    [NameOf("sound")] public string soundJetpackLoopName = "";

    protected HeroDuzevuStateController stateController = null!; // these from its creation on
    protected HeroDuzevuChangeRallyPointBehaviour changeRallyPoint = null!;
    protected TargetableBehaviour targetable = null!;
    protected Clip hoverDownAnimationClip = null!;

    /// <summary>He was under way when he was told to take off: he flies on to the same place.</summary>
    protected bool performLastChangeRallyPoint;

    private const float DefaultDistanceToFly = 240;

    private NavMovementBehaviour movement = null!;
    private Clip hoverUpAnimationClip = null!;
    private AudioHandlerSoundGroup jetpackLoop = null!;
    private float sqrMinDistance = DefaultDistanceToFly * DefaultDistanceToFly;
    private bool travelRequest, stopTravelRequest;
    private bool hoveringUp, hoveringDown;
    private bool holdsUnit; // it may not move, and its health isn't shown

    /// <summary>The flight is over, however it ended.</summary>
    public Event EventOnCompleted { get; } = new();

    /// <summary>The flight that burns what is below.</summary>
    public virtual bool IsBurn => false;

    /// <summary>In the air on this action's account.</summary>
    public bool IsTraveling { get; private set; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_2;

    /// <summary>Takes off as soon as he can.</summary>
    public void RequestTravel() => travelRequest = !hoveringUp;

    /// <summary>Lands as soon as he can.</summary>
    public void RequestStopTravel() => stopTravelRequest = !hoveringDown;

    public override void RunPassive()
    {
        if (IsTraveling && !isActive && IsArrived()) RequestStopTravel();
        if (!isActive && (travelRequest || stopTravelRequest) && Exists(actions)) actions.StopRunningAction(this);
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

    /// <summary>Whether this flight has nothing more to do.</summary>
    protected virtual bool IsArrived() => !changeRallyPoint.HasOrder;

    /// <summary>A short way he walks, unless he flies already.</summary>
    protected virtual void OnChangeRallyPointRequest(ChangeRallyPointRequestData request)
    {
        if (!IsActiveAndEnabled) return;
        var isNear = (targetable.GetPosition() - request.Position).LengthSquared() < sqrMinDistance;
        if (isNear || IsTraveling || hoveringUp)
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

    /// <summary>Whatever brought him down.</summary>
    protected virtual void OnFloor()
    {
        var hasFlown = IsTraveling || hoveringUp || hoveringDown;
        Forget();
        if (isActive) StopRunning();
        if (hasFlown) EventOnCompleted.Raise();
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

    /// <summary>The other flight has taken over, or he goes.</summary>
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
        IsTraveling = travelRequest = stopTravelRequest = hoveringUp = hoveringDown = false;
        jetpackLoop.Stop();
    }

    /// <summary>On the way to the pool the movement may have dropped all its locks already.</summary>
    private void Hold(bool holds)
    {
        if (holds == holdsUnit) return;
        holdsUnit = holds;
        if (holds || !movement.CanMove) movement.CanMove = !holds;
        if (targetable.health != null) targetable.health.LifebarVisible = !holds;
    }
}
