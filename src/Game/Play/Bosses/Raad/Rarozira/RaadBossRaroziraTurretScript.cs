using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Keeps the gun on the legs. It moves up and down with each step, and points forward when there is no target.</summary>
public sealed class RaadBossRaroziraTurretScript : Component, Poolable
{
    private const float Ahead = 10;

    public SceneObject turretGun = null!;
    public SpriteAnimator turretLegs = null!;
    public RotationTrackingBehaviour? rotation;
    [NameOf("sound")] public string soundMoveName = "";

    /// <summary>How far a step raises or lowers the gun.</summary>
    public float movementYStep = 2;

    private readonly Accumulator notFiringCooldown = new() { total = 0.5f };
    private TargetableBehaviour targetable = null!;
    private NavMovementBehaviour? movement;
    private MovementMultipleAnimationDelegate movementAnimationDelegate = null!;
    private Vector3 gunLocalPosition;
    private float gunHeight; // above its usual place on the legs
    private IAudiable soundMove = new NullAudiable();

    public void OnPooled()
    {
        turretGun.SetActive(true);
        notFiringCooldown.Reset();
        MoveGun(0);
    }

    protected override void OnCreate()
    {
        targetable = GetInChildren<TargetableBehaviour>(includeInactive: true)!;
        movement = GetInChildren<NavMovementBehaviour>(includeInactive: true);
        movementAnimationDelegate = GetInChildren<MovementMultipleAnimationDelegate>(includeInactive: true)!;
        gunLocalPosition = turretGun.Transform.LocalPosition;
        soundMove = new AudioHandlerSoundGroup(soundMoveName);
        turretLegs.FrameEvent.Add(HandleStep);
        if (movement != null) movement.RaiseDestinationChangedEventHandler.Add(HandleDestinationChanged);
    }

    /// <summary>By now, all of her parts have found each other.</summary>
    protected override void OnAssembled() => targetable.health!.EventDeath.Add(HandleDeath);

    protected override void OnDestroy()
    {
        turretLegs.FrameEvent.Remove(HandleStep);
        if (movement != null) movement.RaiseDestinationChangedEventHandler.Remove(HandleDestinationChanged);
        if (targetable.health != null) targetable.health.EventDeath.Remove(HandleDeath);
    }

    protected override void OnPhysicsStep()
    {
        if (rotation != null && movement != null) LookAhead(rotation, movement);
        if (!IsWalk(turretLegs.CurrentClip)) MoveGun(0);
    }

    /// <summary>The legs may jump.</summary>
    protected override void OnLateFrame() =>
        turretGun.Transform.LocalPosition = gunLocalPosition + new Vector3(0, gunHeight + turretLegs.Transform.LocalPosition.Y, 0);

    private void LookAhead(RotationTrackingBehaviour gun, NavMovementBehaviour legs)
    {
        if (gun.IsTargeting) notFiringCooldown.Reset();
        else notFiringCooldown.Increase(Time.Delta);
        if (legs.IsMoving() && notFiringCooldown.IsFull()) gun.SetPointToPosition(Transform.Position.ToVector2() + legs.GetCurrentVelocity() * Ahead);
    }

    private void HandleStep(SpriteAnimator legs, Clip clip, int frame)
    {
        if (!IsWalk(clip))
        {
            MoveGun(0);
            return;
        }
        switch (clip.Frames[frame].EventInfo)
        {
            case "move_0": MoveGun(0); break;
            case "move_1": MoveGun(movementYStep); break;
            case "move_2": MoveGun(-movementYStep); break;
        }
    }

    private void HandleDestinationChanged(Vector2 destination) => soundMove.Play(Transform);

    private void HandleDeath(HealthBehaviour health) => turretGun.SetActive(false);

    private void MoveGun(float up) => gunHeight = up;

    private bool IsWalk(Clip? clip) => clip != null && (clip == movementAnimationDelegate.MovementClip
        || clip == movementAnimationDelegate.MovementUpClip || clip == movementAnimationDelegate.MovementDownClip);
}
