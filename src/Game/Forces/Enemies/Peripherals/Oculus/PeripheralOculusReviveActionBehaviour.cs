using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Turns a wreck into a new machine: the oculus glows, sinks into the wreck and is used up. It can't be hurt on the way. If it is stopped
/// before it arrives, the wreck is free again and the oculus hovers as before.
/// </summary>
public sealed class PeripheralOculusReviveActionBehaviour : ActionBehaviour, IConfigurationReceiver
{
    private const float GlowTime = 0.2f;
    private const float RiseTime = 0.25f;

    /// <summary>Twice the distance takes four times as long.</summary>
    private const float SquaredDistancePerSecond = 10000;

    public enum State
    {
        TARGETING = 0,
        PREPARING = 1,
        MOVING = 2,
        REVIVING = 3,
    }

    /// <summary>The machine that wrecks become.</summary>
    public Template reviveTo = null!;

    /// <summary>Contains the picture, at the height where it hovers.</summary>
    public SceneObject model = null!;

    [NameOf("clip")] public string movingAnimationName = "peripherals_oculus_heal_movement";
    [NameOf("sound")] public string reviveSoundName = "";
    public ProjectileParticleConfiguration ringsConfiguration = new();
    public Vector3 ringsOffset;

    private readonly Accumulator findTargetCooldown = new() { total = 2 * Utils.RATE_FIND_TARGETS_TIME };
    private readonly Action descend, revive;

    private PeripheralsDeadBodiesManager? deadBodiesManager;
    private PoolableStructReference<PeripheralDeadBodyScript> targetBody;
    private TargetableBehaviour targetable = null!;
    private SpriteAnimator animator = null!;
    private Clip movingAnimationClip = null!;
    private IAudiable? reviveSound;
    private float modelYOffset;
    private float findTargetRange = 300;
    private bool isUntouchable;
    private int glow, flight, height;

    public PeripheralOculusReviveActionBehaviour() => (descend, revive) = (Descend, Revive);

    public State CurrentState { get; private set; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        if (isActive && !IsRunning()) OnStopRunning(); // interrupted by something more important, such as a stun or its death
        if (isActive || deadBodiesManager == null || findTargetRange <= 0 || !targetable.IsAlive()) return;
        findTargetCooldown.Increase(Time.Delta);
        if (!findTargetCooldown.IsFull() || !Exists(actions) || !actions.CanStopRunningAction(this)) return;
        findTargetCooldown.Reset();
        var body = deadBodiesManager.FindClosestDeadBodyInRange(Transform.Position.ToVector2(), findTargetRange);
        if (body == null) return;
        body.MarkTargeted();
        actions.StopRunningAction(this);
        targetBody.Reference = body;
        isActive = true;
    }

    public override bool Run()
    {
        if (!isActive || !targetable.IsAlive()) return false;
        if (!HasBody())
        {
            StopRunning();
            return false;
        }
        if (CurrentState == State.TARGETING) Prepare();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        GiveUp();
    }

    /// <summary>Also needed if the action never ran.</summary>
    public override void Reset()
    {
        base.Reset();
        GiveUp();
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("revive", null) is not { } block) return;
        findTargetRange = 0; // if the range is missing, it can't revive wrecks
        findTargetRange = block.GetFloat("range");
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        animator = model.GetInChildren<SpriteAnimator>()!;
        movingAnimationClip = SpriteCache.Instance.GetAnimation(movingAnimationName);
        modelYOffset = model.Transform.LocalPosition.Y;
        reviveSound = new AudioHandlerSoundGroup(reviveSoundName);
        var world = UniqueGameObjects.GetWorld();
        if (world != null) deadBodiesManager = world.Get<PeripheralsDeadBodiesManager>();
    }

    private bool HasBody() => targetBody.Reference is { } body && body.State == DeadBodyState.Targeted;

    private void Prepare()
    {
        CurrentState = State.PREPARING;
        Work.Cancel(height);
        if (targetable.NavMovementBehaviour != null) targetable.NavMovementBehaviour.StandStill();
        if (animator.Sprite != null) animator.Sprite.FlipX = Transform.Position.X > targetBody.Reference!.Transform.Position.X;
        SetUntouchable(true);
        var rings = ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 } + ringsOffset, Vector3.Zero, ringsConfiguration, 1);
        if (rings != null) rings.Object.Layer = Object.Layer;
        glow = Work.Call(this, GlowTime, descend);
    }

    private void Descend()
    {
        if (!HasBody())
        {
            StopRunning();
            return;
        }
        CurrentState = State.MOVING;
        animator.Play(movingAnimationClip);
        var goal = targetBody.Reference!.Transform.Position.ToVector2();
        var seconds = Vector2.DistanceSquared(goal, Transform.Position.ToVector2()) / SquaredDistancePerSecond;
        height = Tween.MoveLocalY(model, 0, seconds).Ease(Easing.QuadIn);
        flight = Tween.Move(Object, new Vector3(goal, Transform.Position.Z), seconds).Ease(Easing.QuadIn).OnComplete(revive);
    }

    private void Revive()
    {
        if (!HasBody())
        {
            StopRunning();
            return;
        }
        CurrentState = State.REVIVING;
        reviveSound?.Play(Transform);
        targetBody.Reference!.ReviveTo(Object, reviveTo);
        StopRunning(); // this doesn't free the wreck, because it is already being revived
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>Resets everything, as if it had never found the wreck.</summary>
    private void GiveUp()
    {
        Work.Cancel(glow);
        Work.Cancel(flight);
        ReleaseBody();
        findTargetCooldown.Fill();
        SetUntouchable(false);
        if (CurrentState == State.MOVING)
        {
            Work.Cancel(height);
            height = Tween.MoveLocalY(model, modelYOffset, RiseTime).Ease(Easing.QuadOut);
        }
        CurrentState = State.TARGETING;
    }

    private void ReleaseBody()
    {
        var body = targetBody.Reference;
        if (body != null) body.ReleaseTarget();
        targetBody.Reference = null;
    }

    private void SetUntouchable(bool untouchable)
    {
        if (isUntouchable == untouchable) return;
        isUntouchable = untouchable;
        targetable.CanBeTarget = !untouchable;
        (targetable.health!.Invulnerable, targetable.health.LifebarVisible) = (untouchable, !untouchable);
    }
}
