using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>
/// Turns the channeller into a fast, invulnerable ball of energy for long distances. This is never the unit's running action: it
/// accompanies the movement orders.
/// </summary>
public sealed partial class MasterChannellerEnergyBallActionBehaviour : ActionBehaviour, CanAttackValidator, LongWays, Poolable
{
    private const float FadeInSeconds = 0.3f;

    /// <summary>Visible while he is a ball.</summary>
    public SceneObject energyBall = null!;

    /// <summary>Shows the change back until its clip has ended.</summary>
    public SpriteAnimator? energyBallTransformation;

    /// <summary>Visible around him in his normal form, as long as he lives.</summary>
    public SceneObject? energyRays;

    /// <summary>His normal picture.</summary>
    public Sprite sprite = null!;
    [NameOf("sound")] public string soundStartMoveName = "";
    [NameOf("sound")] public string soundEndMoveName = "";

    private readonly SpeedStatMultiplier speed = new();
    private readonly Action onTransformedToNormal;
    private TargetableBehaviour? targetable;
    private NavMovementBehaviour? navMovement;
    private ChangeRallyPointBehaviourBase? changeRally;
    private IAudiable? soundStartMove, soundEndMove;
    [Setting("energyBall.minRangeToTransform?")] private float minRangeTransform = 100;
    [Setting("energyBall.speedMultiplier?")] private float speedMultiplier = 2;
    [Setting("energyBall.transformTime?")] private float transformTime = 2;
    private int transformingId;
    private bool isBall, isTransformingToNormal;

    public MasterChannellerEnergyBallActionBehaviour() => onTransformedToNormal = OnTransformedToNormal;

    public bool IsBall => isBall;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public MovementSpaceType TargetSpace => Get<RangeAttackBehaviour>() is { } attack ? attack.TargetSpace : MovementSpaceType.None;

    public float GetHaste(Vector2 place) => isBall || IsFar(place) ? speedMultiplier : 1;

    /// <summary>A ball can't attack, but it stops where the channeller could.</summary>
    public bool CanAttackTarget(TargetableBehaviour? target) =>
        isBall && Get<RangeAttackBehaviour>() is { } attack && attack.ValidateTarget(attack.GetRange(), attack.GetRangeCenter(), target);

    /// <summary>The movement can also end before the destination.</summary>
    public override void RunPassive()
    {
        if (isBall && !isTransformingToNormal && !changeRally!.isActive && !navMovement!.IsMoving()) TryTransformToNormal();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        OnTransformedToNormal();
    }

    public void OnPooled()
    {
        OnTransformedToNormal();
        ShowRays(true); // he may have fallen
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        navMovement = Get<NavMovementBehaviour>();
        changeRally = Get<ChangeRallyPointBehaviourBase>();
        soundStartMove = new AudioHandlerSoundGroup(soundStartMoveName);
        soundEndMove = new AudioHandlerSoundGroup(soundEndMoveName);
        ShowBall(false);
        ShowTransformation(false);
        Get<HealthBehaviour>()?.EventDeath.Add(_ => ShowRays(false));
        if (energyBallTransformation != null) energyBallTransformation.Completed.Add((_, _) => ShowTransformation(false));
    }

    protected override void OnStart()
    {
        navMovement!.RaiseDestinationChangedEventHandler.Add(TryTransformToBall);
        changeRally!.EventRallyPointReached.Add(OnRallyPointReached);
    }

    protected override void OnDisable() => OnTransformedToNormal();

    protected override void OnDestroy()
    {
        if (navMovement != null) navMovement.RaiseDestinationChangedEventHandler.Remove(TryTransformToBall);
        if (changeRally != null) changeRally.EventRallyPointReached.Remove(OnRallyPointReached);
    }

    private void TryTransformToBall(Vector2 destination)
    {
        if (!IsActiveAndEnabled || !IsFar(destination)) return;
        if (isTransformingToNormal) CancelTransformationToNormal();
        if (!isBall) TransformToBall();
    }

    private bool IsFar(Vector2 place) => !Utils.IsInRange(Transform.Position.ToVector2(), place, minRangeTransform);

    private void TransformToBall()
    {
        isBall = true;
        ShowBall(true);
        speed.Set(speedMultiplier);
        speed.Add(Object);
        targetable!.CanAttack = false;
        targetable.CanBeTarget = false;
        targetable.CanReceiveModifier = false;
        soundStartMove?.Play(Transform);
    }

    private void CancelTransformationToNormal()
    {
        CancelTween();
        isTransformingToNormal = false;
        ShowTransformation(false);
        energyBall.SetActive(true);
        targetable!.CanBeTarget = false;
    }

    private void OnRallyPointReached(SceneObject unit, ChangeRallyPointBehaviourBase order) => TryTransformToNormal();

    private void TryTransformToNormal()
    {
        if (!isBall || isTransformingToNormal) return;
        isTransformingToNormal = true;
        ShowTransformation(true);
        energyBall.SetActive(false);
        targetable!.CanBeTarget = true;
        transformingId = Work.Call(this, transformTime, onTransformedToNormal);
    }

    /// <summary>Also called if the ball form ends for a different reason.</summary>
    private void OnTransformedToNormal()
    {
        CancelTween();
        if (!isBall) return;
        isBall = isTransformingToNormal = false;
        speed.Remove(Object);
        targetable!.CanAttack = true;
        targetable.CanBeTarget = true;
        targetable.CanReceiveModifier = true;
        ShowBall(false);
        if (!targetable.IsAlive()) ShowRays(false);
        if (!IsActiveAndEnabled) return;
        soundEndMove?.Play(Transform);
        Tween.Alpha(sprite.Object, 1, FadeInSeconds).From(0);
    }

    private void CancelTween()
    {
        Work.Cancel(transformingId);
        transformingId = 0;
    }

    private void ShowBall(bool shown)
    {
        energyBall.SetActive(shown);
        ShowRays(!shown);
        sprite.Visible = !shown;
    }

    private void ShowRays(bool shown)
    {
        if (energyRays != null) energyRays.SetActive(shown);
    }

    private void ShowTransformation(bool shown)
    {
        if (energyBallTransformation != null) energyBallTransformation.Object.SetActive(shown);
    }
}
