using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The larva dies slowly: it crawls to a place, writhes and bleeds there, and collapses. A stage can control all of this.</summary>
public sealed class LarvaDeathControllerScript : ActionBehaviour, Poolable
{
    private const string SmokeEvent = "smoke";

    /// <summary>Ensures that objects on the ground around the body are drawn behind it.</summary>
    private const float BodyYAdjust = 15;

    public ProjectileParticleConfiguration smokeParticleConfiguration = new();

    /// <summary>Where smoke comes out: two positions, relative to the larva.</summary>
    public List<Vector2> positions = [];

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string deathLoopAnimationName = "fellwright_unit_larva_death_middle";
    [NameOf("clip"), EndAwaited] public string deathEndAnimationName = "fellwright_unit_larva_death_end";
    [NameOf("sound")] public string deathSoundName = "";
    public float dyingSpeedMultiplier = 1;

    /// <summary>How long it writhes if no stage controls its death.</summary>
    public float deathDefaultLoopDuration = 1;

    public AlphaTweenConfiguration fadeOut = new() { fadeFrom = 1, fadeTime = 0.5f, fadeDelay = 2 };

    private readonly Action kill;
    private Clip loopClip = null!, endClip = null!;
    private HealthBehaviour health = null!;
    private MovementBehaviour movement = null!;
    private NavMovementBehaviour navMovement = null!;
    private TargetableBehaviour targetable = null!;
    private GenericProjectileParticleSpawnerScript blood = null!;
    private LayerBehaviour? layer;
    private IAudiable? deathSound;
    private bool _handleDeath = true;
    private float yAdjust;

    public LarvaDeathControllerScript() => kill = Kill;

    /// <summary>True when it has reached the place to die.</summary>
    public bool IsInDeathLocation { get; private set; }

    public bool IsDeathComplete { get; private set; }

    /// <summary>If this is off, the caller has to start the death and remove the body.</summary>
    public void SetHandleDeath(bool handleDeath) => _handleDeath = handleDeath;

    /// <summary>Only works once in each life. If it can't reach the destination, it dies where it is.</summary>
    public void StartDeath(Vector2 destination, float loopDuration)
    {
        if (isActive) return;
        isActive = true;
        Work.Start(this, Die(destination, loopDuration));
    }

    public void Kill() => PoolManager.ReturnToPoolOrDestroy(Object);

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override string GetActionName() => "LarvaDeathController";

    public override bool Run() => isActive;

    /// <summary>Does nothing, because nothing can stop it from dying.</summary>
    public override void OnStopRunning() { }

    public void OnPooled()
    {
        _handleDeath = true;
        IsInDeathLocation = IsDeathComplete = blood.activated = false;
        if (layer != null) layer.yAdjust = yAdjust;
    }

    protected override void OnCreate()
    {
        loopClip = SpriteCache.Instance.GetAnimation(deathLoopAnimationName);
        endClip = SpriteCache.Instance.GetAnimation(deathEndAnimationName);
        health = Get<HealthBehaviour>()!;
        movement = Get<MovementBehaviour>()!;
        navMovement = Get<NavMovementBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        blood = Get<GenericProjectileParticleSpawnerScript>()!;
        layer = Get<LayerBehaviour>();
        if (layer != null) yAdjust = layer.yAdjust;
        deathSound = new AudioHandlerSoundGroup(deathSoundName);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnStart() => health.EventDeath.Add(OnDeath);

    protected override void OnDestroy()
    {
        health.EventDeath.Remove(OnDeath);
        animator.FrameEvent.Remove(OnFrameEvent);
    }

    private IEnumerator<Wait> Die(Vector2 destination, float loopDuration)
    {
        IsDeathComplete = IsInDeathLocation = false;
        blood.activated = true;
        targetable.CanBeTarget = false;
        navMovement.checkAliveForMovement = false;
        var isOnItsWay = navMovement.SetDestination(destination);
        movement.SpeedMultiplier *= dyingSpeedMultiplier;
        while (isOnItsWay && navMovement.Move()) yield return Wait.Frame;

        IsInDeathLocation = true;
        animator.Play(loopClip);
        deathSound?.Play(Transform);
        yield return Wait.Seconds(loopDuration);

        blood.activated = false;
        animator.Play(endClip);
        yield return Wait.Seconds(endClip.Frames.Length / endClip.FramesPerSecond);

        if (_handleDeath)
            Tween.Alpha(animator.Sprite!.Object, fadeOut.fadeTo, fadeOut.fadeTime).From(fadeOut.fadeFrom)
                .Delay(fadeOut.fadeDelay).Ease(fadeOut.fadeTweenType).OnComplete(kill);
        IsDeathComplete = true;
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (_handleDeath) StartDeath(Transform.Position.ToVector2(), deathDefaultLoopDuration);
    }

    private void OnFrameEvent(SpriteAnimator player, Clip clip, int frame)
    {
        if (clip != endClip || clip.Frames[frame].EventInfo != SmokeEvent) return;
        var isMirrored = animator.Sprite!.FlipX;
        Smoke(isMirrored ? positions[0] with { X = -positions[0].X } : positions[0]);
        Smoke(isMirrored ? -positions[1] : positions[1]);
        if (layer != null) layer.yAdjust = BodyYAdjust;
    }

    private void Smoke(Vector2 offset) =>
        ParticleSystem.Instance.Spawn(Object, (Transform.Position.ToVector2() + offset).ToVector3() with { Z = 0 }, Vector3.One, smokeParticleConfiguration, 1);
}
