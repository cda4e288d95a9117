using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>A dropped gun that can also walk. In that case it has legs, and a squad with which the player can move it.</summary>
public sealed partial class PowerDropgunScript : PowerTowerBaseScript
{
    private const float StepHeight = 2;
    private const float LookAhead = 10; // steps

    public SceneObject turretGun = null!;

    /// <summary>Visible if the gun can't walk.</summary>
    public SceneObject turretBase = null!;

    /// <summary>Visible if the gun can walk.</summary>
    public SceneObject turretLegs = null!;
    [Setting("movementEnabled?")] public bool movementEnabled;
    [NameOf("clip")] public string walkAnimationName = "reinforcement_tower_walk";
    public RotationTrackingBehaviour rotation = null!;

    /// <summary>After this time without a target, the gun points in the direction of its movement.</summary>
    public Accumulator notFiringCooldown = new() { total = 0.5f };
    [NameOf("sound")] public string soundMoveName = "";
    public ExplodeOnDeathScript? explodeOnDeathScript;

    private readonly List<Sprite> legsSprites = [];
    private ChangeRallyPointBehaviour? changeRallyPoint;
    private NavMovementBehaviour? movement;
    private SquadMemberBehaviour? squadMember;
    private IdleBehaviour? idle;
    private HealthBehaviour health = null!;
    private Clip walkClip = null!;
    private IAudiable soundMove = null!;
    private Vector3 gunLocalPosition;
    private bool held; // whether it is kept from moving

    public bool MovementEnabled { get => movementEnabled; set => SetMovementEnabled(value); }

    public void SetMovementEnabled(bool enabled)
    {
        movementEnabled = enabled;
        turretBase.SetActive(!enabled);
        turretLegs.SetActive(enabled);
        if (changeRallyPoint != null) changeRallyPoint.Enabled = enabled;
        if (movement != null && held == enabled)
        {
            movement.CanMove = enabled; // this property is counted
            held = !enabled;
        }
        if (squadMember != null && squadMember.squad != null) squadMember.squad.Object.SetActive(enabled);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        held = false;
        foreach (var sprite in legsSprites) Restore(sprite.Object);
        Restore(turretBase);
        turretGun.Transform.LocalPosition = gunLocalPosition;
        rotation.SetCurrentAngle(-90);
        StopWalking();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        health = GetInChildren<TargetableBehaviour>()!.Get<HealthBehaviour>()!;
        movement = GetInChildren<NavMovementBehaviour>(includeInactive: true);
        changeRallyPoint = GetInChildren<ChangeRallyPointBehaviour>();
        squadMember = Get<SquadMemberBehaviour>();
        idle = Get<IdleBehaviour>();
        walkClip = SpriteCache.Instance.GetAnimation(walkAnimationName);
        soundMove = new AudioHandlerSoundGroup(soundMoveName);
        turretLegs.GetAllInChildren(legsSprites, includeInactive: true);
        turretLegs.GetInChildren<SpriteAnimator>()!.FrameEvent.Add((_, clip, frame) => Bob(clip, frame));
        gunLocalPosition = turretGun.Transform.LocalPosition;
        if (movement != null) movement.RaiseDestinationChangedEventHandler.Add(_ => soundMove.Play(Transform));
    }

    /// <summary>The gun is invulnerable until it has arrived.</summary>
    protected override void SpawnTower()
    {
        base.SpawnTower();
        health.invulnerable = true;
        SetMovementEnabled(movementEnabled);
        StopWalking();
    }

    protected override void HandleSpawnObjectAnimationCompleted()
    {
        base.HandleSpawnObjectAnimationCompleted();
        health.invulnerable = false;
    }

    protected override void OnPhysicsStep()
    {
        if (movement == null) return;
        if (rotation.IsTargeting) notFiringCooldown.Deplete();
        else notFiringCooldown.Increase(Time.Delta);
        if (movement.IsMoving() && notFiringCooldown.IsFull())
            rotation.SetTargetPosition(Transform.Position.ToVector2() + movement.GetCurrentVelocity() * LookAhead);
    }

    /// <summary>If it is armed, it explodes instead.</summary>
    protected override void ReturnToBase()
    {
        if (explodeOnDeathScript != null && explodeOnDeathScript.IsArmed)
        {
            health.Kill();
            return;
        }
        base.ReturnToBase();
        foreach (var sprite in legsSprites) FadeOut(sprite.Object);
        FadeOut(turretBase);
        StopWalking();
        if (squadMember == null || squadMember.squad == null) return;
        squadMember.squad.RemoveUnitFromSquad(squadMember);
        squadMember.SetSquad(null, squadMember.squadSlotIndex);
    }

    /// <summary>Moves the gun up and down with the legs.</summary>
    private void Bob(Clip clip, int frame)
    {
        var lift = clip == walkClip && frame is (2 or 8) ? StepHeight : 0;
        turretGun.Transform.LocalPosition = gunLocalPosition + new Vector3(0, lift, 0);
    }

    private void StopWalking()
    {
        if (idle == null) return;
        idle.SetIdle();
        idle.PlayIdleAnimation();
    }
}
