using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// A shocker travels below the ground, where nothing can reach it, and comes out to strike. It can't walk above the ground. It digs itself
/// in again after some time without a fight, or immediately when it is sent somewhere.
/// </summary>
public sealed partial class PeripheralShockerMovementActionBehaviour : ActionBehaviour, Poolable, IConfigurationReceiver
{
    private const float SamePlace = 1;

    [NameOf("clip")] public string idleAnimationName = "peripherals_shocker_idle";
    [NameOf("clip"), EndAwaited] public string digAnimationName = "peripherals_shocker_dig";
    [NameOf("clip"), EndAwaited] public string comeOutAnimationName = "peripherals_shocker_come_out";
    [NameOf("clip")] public string movementAnimationName = "peripherals_shocker_movement";

    /// <summary>The model's animator.</summary>
    public SpriteAnimator animator = null!;

    /// <summary>The earth that it throws up as it moves.</summary>
    public ParticleSpawnerBehaviour? movementParticlesSpawner;

    /// <summary>The model's local position below the ground.</summary>
    public Vector3 undergroundLocalPosition = new(0, 2, 0);
    [NameOf("sound")] public string digSoundName = "";

    /// <summary>How long it stays idle after a fight.</summary>
    [Setting("idleToDig?")] public readonly Accumulator cooldownToDig = new() { total = 2 };

    private readonly Accumulator cooldownToHide = new() { total = 0.25f };

    private Clip digClip = null!, comeOutClip = null!, movementClip = null!, idleClip = null!;
    private NavMovementBehaviour movement = null!;
    private IAudiable? digSound;
    private Clip? transition; // the clip for digging in or coming out
    private bool isHidden, isIdle, comeOutRequest, digRequest;

    /// <summary>Raised when it can strike, because it is above the ground or has just come out.</summary>
    public Event EventOnCanAttack { get; } = new();

    public bool IsHidden() => isHidden;

    public void SetModelVisible(bool visible) => animator.Sprite!.Visible = visible;

    public bool IsModelVisible() => animator.Sprite!.Visible;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    /// <summary>Answered with <see cref="EventOnCanAttack"/>, either immediately or once it has come out.</summary>
    public void RequestAttack()
    {
        isIdle = false;
        cooldownToDig.Reset();
        if (isHidden) comeOutRequest = true;
        else EventOnCanAttack.Raise();
    }

    public void OnAttackFinished()
    {
        isIdle = true;
        cooldownToDig.Reset();
    }

    /// <summary>Puts it below the ground immediately, for shockers that were thrown there.</summary>
    public void ForceDig()
    {
        if (isHidden) return;
        digSound?.Play(Transform);
        GoUnderground();
        FinishDigging();
    }

    public override void RunPassive()
    {
        if (!isHidden && isIdle)
        {
            cooldownToDig.Increase(Time.Delta);
            if (cooldownToDig.IsFull()) digRequest = true;
        }
        if ((digRequest || comeOutRequest) && !IsRunning() && Exists(actions)) actions.StopRunningAction(this);
    }

    public override bool Run()
    {
        if (comeOutRequest) ComeOut();
        else if (transition == null && digRequest) Dig();
        isActive = transition != null;
        // If a different clip has interrupted this one, for example during a stun, it starts again, because only its end completes the change.
        if (transition != null && !animator.IsPlaying(transition)) animator.PlayFromFrame(transition, 0);
        return isActive;
    }

    public void OnSpawned() => cooldownToHide.Fill();

    public void OnPooled()
    {
        if (isHidden) ExposeUnit();
        transition = null;
        isHidden = isIdle = comeOutRequest = digRequest = isHeld = false;
        ShowAboveGround();
        cooldownToDig.Reset();
        cooldownToHide.Reset();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        cooldownToDig.Reset();
    }

    protected override void OnCreate()
    {
        FindParts();
        idleClip = SpriteCache.Instance.GetAnimation(idleAnimationName);
        digClip = SpriteCache.Instance.GetAnimation(digAnimationName);
        comeOutClip = SpriteCache.Instance.GetAnimation(comeOutAnimationName);
        movementClip = SpriteCache.Instance.GetAnimation(movementAnimationName);
        if (digSoundName.Length > 0) digSound = new AudioHandlerSoundGroup(digSoundName);
        animator.Completed.Add(OnClipCompleted);
        movement.RaiseDestinationChangedEventHandler.Add(OnDestinationChanged);
        cooldownToHide.Fill();
    }

    protected override void OnDestroy()
    {
        animator.Completed.Remove(OnClipCompleted);
        movement.RaiseDestinationChangedEventHandler.Remove(OnDestinationChanged);
    }

    protected override void OnLateFrame()
    {
        UpdateTrail();
        if (movementParticlesSpawner != null)
            movementParticlesSpawner.Enabled = isHidden && transition == null && IsModelVisible() && targetable.IsOnScreen;
    }

    /// <summary>Below the ground, only its trail is visible, while it moves and shortly afterward.</summary>
    private void UpdateTrail()
    {
        if (!isHidden || transition != null) return;
        var isMoving = movement.IsMoving();
        if (IsModelVisible() == isMoving)
        {
            cooldownToHide.Reset();
            return;
        }
        cooldownToHide.Increase(Time.Delta);
        if (!cooldownToHide.IsFull()) return;
        SetModelVisible(isMoving);
        cooldownToHide.Reset();
    }

    /// <summary>If it is above the ground when it is sent somewhere, it digs itself in first.</summary>
    private void OnDestinationChanged(Vector2 destination)
    {
        if (isHidden || digRequest || isActive || !cooldownToHide.IsFull() || !Exists(actions) || !actions.CanStopRunningAction(this)) return;
        // When a unit stops, its own position becomes its destination.
        if (Vector2.DistanceSquared(destination, Transform.Position.ToVector2()) < SamePlace) return;
        digRequest = true;
        actions.StopRunningAction(this);
        movement.Stop();
    }

    private void Dig()
    {
        digRequest = false;
        if (isHidden) return;
        Begin(digClip);
        digSound?.Play(Transform);
        GoUnderground();
    }

    private void ComeOut()
    {
        comeOutRequest = false;
        if (!isHidden || transition == comeOutClip) return;
        movement.Stop();
        animator.Transform.LocalPosition = defaultLocalPosition;
        Begin(comeOutClip);
        digSound?.Play(Transform);
    }

    private void Begin(Clip clip)
    {
        transition = clip;
        cooldownToHide.Reset();
        SetModelVisible(true);
        animator.PlayFromFrame(clip, 0);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip != transition || !IsActiveAndEnabled) return;
        transition = null;
        if (clip == digClip) FinishDigging();
        else FinishComingOut();
    }

    private void FinishDigging()
    {
        SetClips(movementAnimationName);
        animator.Transform.LocalPosition = undergroundLocalPosition;
        animator.Play(movementClip);
        ShowElectricity(false);
        cooldownToHide.Reset();
    }

    private void FinishComingOut()
    {
        isHidden = false;
        ShowAboveGround();
        animator.Play(idleClip);
        ExposeUnit();
        HoldUnit();
        cooldownToHide.Reset();
        EventOnCanAttack.Raise();
    }
}
