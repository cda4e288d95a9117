using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Knows whether he is on the ground or in the air, and controls everything that differs between the two. In the air he is fast, but he
/// can't fight or receive modifiers. Everything that brings him down uses <see cref="SetOnFloor"/>, so that no part of the flight remains.
/// </summary>
public sealed partial class HeroDuzevuStateController : Component, HeroEvents, LongWays, Poolable
{
    [NameOf("clip")] public string hoverTravelClipName = "hero_duzevu_hover";
    [NameOf("clip")] public string hoverBurnClipName = "hero_duzevu_burn";
    [NameOf("clip")] public string idleClipName = "hero_duzevu_idle";
    [NameOf("clip")] public string walkClipName = "hero_duzevu_walk";

    // Used while he flies. On the ground, the template's values are used.
    public Vector2 hoverLifebarOffset = new(0, 95);
    public Vector2 hoverTargetPoint = new(0, 53);

    private Vector2 defaultLifebarOffset, defaultTargetPoint;
    private IdleBehaviour idleBehaviour = null!;
    private MovementMultipleAnimationDelegate movementAnimationDelegate = null!;
    private TargetableBehaviour targetable = null!;
    private HealthBarOwnerScript healthBarOwner = null!;
    private MovementBehaviour movement = null!;
    private HeroDuzevuTravelActionBehaviour travelAction = null!;
    private ChangeRallyPointBehaviourBase changeRallyPoint = null!;
    private DisableActionScript? disableAction;
    private RelocateOverlappingScript? relocateAction;
    private BleedBehaviour? bleedBehaviour;
    [Setting("movement.flySpeedMultiplier?")] private float flySpeedMultiplier = 2;
    private float addedSpeedMultiplier = 1;
    private bool isOnFloor = true;

    /// <summary>Raised when he is back on the ground, whether he has landed or was brought down, and even if he had only started to rise.</summary>
    public Event EventOnFloor { get; } = new();

    /// <summary>True while he is rising or sinking.</summary>
    public bool IsPlayingTransition { get; private set; }

    public bool IsOnFloor => isOnFloor && !IsPlayingTransition;

    /// <summary>True once he has left the ground completely.</summary>
    public bool IsInTheAir => !isOnFloor;

    public float GetHaste(Vector2 place) => IsInTheAir || travelAction.IsTooFarToWalk(place) ? flySpeedMultiplier : 1;

    public void OnHeroDeploy()
    {
        SetOnFloor();
        changeRallyPoint.Stop();
    }

    public void OnHeroDeployCompleted() { }

    public void OnHeroRecall() => SetOnFloor();

    public void OnPooled() => SetOnFloor();

    public void StartHoverUpTransition(bool burn)
    {
        if (!isOnFloor) return;
        travelAction.Enabled = !burn;
        IsPlayingTransition = true;
    }

    public void StartHoverDownTransition() => IsPlayingTransition = !isOnFloor;

    /// <summary>From the ground, or from one kind of flight to the other.</summary>
    public void SetFlying(bool burn)
    {
        Show(burn ? hoverBurnClipName : hoverTravelClipName, burn ? hoverBurnClipName : hoverTravelClipName);
        travelAction.Enabled = !burn;
        if (isOnFloor) Rise();
        isOnFloor = IsPlayingTransition = false;
    }

    public void SetOnFloor()
    {
        IsPlayingTransition = false;
        if (!isOnFloor)
        {
            isOnFloor = true;
            Sink();
        }
        travelAction.Enabled = true;
        EventOnFloor.Raise();
    }

    public void RemoveModifiers()
    {
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
    }

    protected override void OnCreate()
    {
        idleBehaviour = Get<IdleBehaviour>()!;
        movementAnimationDelegate = Get<MovementMultipleAnimationDelegate>()!;
        targetable = Get<TargetableBehaviour>()!;
        healthBarOwner = Get<HealthBarOwnerScript>()!;
        movement = Get<MovementBehaviour>()!;
        bleedBehaviour = Get<BleedBehaviour>();
        relocateAction = Get<RelocateOverlappingScript>();
        changeRallyPoint = Get<ChangeRallyPointBehaviourBase>()!;
        (defaultLifebarOffset, defaultTargetPoint) = (healthBarOwner.lifebarOffset, targetable.targetPoint);
        foreach (var component in Object.Components)
            if (component is HeroDuzevuTravelActionBehaviour { IsBurn: false } travel) travelAction = travel;
        disableAction = Get<DisableActionScript>();
        if (disableAction != null) disableAction.EventDisable.Add(SetOnFloor);
    }

    protected override void OnDestroy()
    {
        if (disableAction != null) disableAction.EventDisable.Remove(SetOnFloor);
    }

    private void Rise()
    {
        healthBarOwner.lifebarOffset = hoverLifebarOffset;
        targetable.targetPoint = hoverTargetPoint;
        MoveBlood(hoverTargetPoint - defaultTargetPoint);
        targetable.CanReceiveModifier = false;
        RemoveModifiers();
        targetable.CanAttack = false;
        if (relocateAction != null) relocateAction.Enabled = false;
        targetable.movementSpaceType = MovementSpaceType.Air;
        addedSpeedMultiplier = flySpeedMultiplier;
        movement.SpeedMultiplier *= addedSpeedMultiplier;
    }

    private void Sink()
    {
        Show(idleClipName, walkClipName);
        targetable.CanReceiveModifier = true;
        targetable.movementSpaceType = MovementSpaceType.Ground;
        targetable.CanAttack = true;
        if (relocateAction != null) relocateAction.Enabled = true;
        healthBarOwner.lifebarOffset = defaultLifebarOffset;
        targetable.targetPoint = defaultTargetPoint;
        MoveBlood(defaultTargetPoint - hoverTargetPoint);
        movement.SpeedMultiplier /= addedSpeedMultiplier;
        addedSpeedMultiplier = 1;
    }

    private void Show(string idle, string moving)
    {
        idleBehaviour.Configure(idle, idleBehaviour.animator!);
        movementAnimationDelegate.Configure(moving, moving, moving);
    }

    private void MoveBlood(Vector2 offset)
    {
        if (bleedBehaviour == null) return;
        foreach (var blood in bleedBehaviour.bloodConfigurations) blood.offset += offset;
    }
}
