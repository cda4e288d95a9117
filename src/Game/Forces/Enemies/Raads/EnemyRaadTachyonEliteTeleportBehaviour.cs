using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Jumps ahead on his way every few seconds. When he was hurt, he jumps to a place around his last target instead. He can't be hurt during
/// a jump.
/// </summary>
[ClipEvents(nameof(teleportOutAnimation))]
public sealed partial class EnemyRaadTachyonEliteTeleportBehaviour : ActionBehaviour, IConfigurationReceiver
{
    private const int MostTries = 10;

    /// <summary>How far from walkable ground a place can be, in game units.</summary>
    private const float Detour = 20;

    /// <summary>How far he jumps on his way.</summary>
    [Setting("teleport?.movement?.minDistance?", Into = "a")]
    [Setting("teleport?.movement?.maxDistance?", Into = "b")]
    public readonly Interval movementDistance = new(200, 250);
    [Setting("teleport?.movement?.cooldown?")] public readonly Accumulator movementCooldown = new() { total = 8 };

    /// <summary>The jump can come earlier by a random time up to this value.</summary>
    [Setting("teleport?.movement?.randomCooldown?")] public float movementRandomCooldown;

    /// <summary>The time between two jumps after being hurt.</summary>
    [Setting("teleport?.damaged?.cooldown?")] public readonly Accumulator damageCooldown = new() { total = 3 };

    /// <summary>If he hasn't jumped within this time after a hit, he ignores it.</summary>
    public readonly Accumulator maxDelayAfterDamage = new() { total = 1 };

    /// <summary>His last target is forgotten if he doesn't shoot again within this time.</summary>
    public readonly Accumulator cooldownToLoseTarget = new() { total = 1 };

    /// <summary>The distance from the target at the end of a jump, as a share of his own range.</summary>
    [Setting("teleport?.damaged?.minRangeFactor?", Into = "a")]
    [Setting("teleport?.damaged?.maxRangeFactor?", Into = "b")]
    public readonly Interval damageSourceDistance = new(0.6f, 0.99f);

    public SpriteAnimator animator = null!;

    /// <summary>Shown where he was before.</summary>
    public ParticleConfigurationAsset? teleportInParticleAsset;
    [NameOf("clip"), EndAwaited] public string teleportOutAnimation = "";

    /// <summary>Raised in the clip when he is in his new place.</summary>
    [NameOf("frame event")] public string teleportCompleteEvent = "teleport";

    private readonly Untouchable untouchable = new(); // only during a jump
    private readonly Action<SpriteAnimator, Clip> onCompleted;
    private readonly Action<SpriteAnimator, Clip, int> onFrameEvent;
    private readonly Action<HealthBehaviour, DamageData> onDamage;

    private Clip clip = null!;
    private TargetableBehaviour targetable = null!;
    private HealthBehaviour health = null!;
    private NavMovementBehaviour? movement;
    private FollowPathBehaviour? followPath;
    private RangeAttackBehaviour? rangeAttack;
    private RangeProvider? rangeProvider;
    private TargetableBehaviour? lastTarget;
    private Vector2 destination;
    private bool damageReceived;

    public EnemyRaadTachyonEliteTeleportBehaviour() => (onCompleted, onFrameEvent, onDamage) = (OnCompleted, OnFrameEvent, OnDamage);

    public bool IsJumping => untouchable.IsOn;

    private Vector2 Place => Transform.Position.ToVector2();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        if (movement == null) return;
        movementCooldown.Increase(Time.Delta);
        damageCooldown.Increase(Time.Delta);
        maxDelayAfterDamage.Increase(Time.Delta);
        if (lastTarget == null) return;
        cooldownToLoseTarget.Increase(Time.Delta);
        if (cooldownToLoseTarget.IsFull() || !lastTarget.IsActiveAndEnabled || !lastTarget.IsAlive()) lastTarget = null;
    }

    public override bool Run()
    {
        if (movement == null || !health.IsAlive()) return false;
        if (untouchable.IsOn)
        {
            if (animator.IsPlaying(clip)) return true;
            StopRunning(); // a different clip has replaced this one, so its end will never be reported
            return false;
        }
        if (!IsAnswerDue() || !FindPlaceAroundTarget(out var place))
            if (!movementCooldown.IsFull() || !FindPlaceAhead(out place)) return false;
        Jump(place);
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        RestartMovementCooldown();
        damageCooldown.Reset();
        damageReceived = false;
        untouchable.End();
    }

    public override void Reset()
    {
        base.Reset();
        lastTarget = null;
        damageReceived = false;
        damageCooldown.Reset();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfigurationFromPath("teleport.movement", null) == null) return;
        movementCooldown.Reset();
        movementCooldown.Increase(Rng.Range(0f, 1f) * movementCooldown.total); // so that units that arrive together don't all jump at the same time
    }

    protected override void OnCreate()
    {
        clip = SpriteCache.Instance.GetAnimation(teleportOutAnimation);
        targetable = Get<TargetableBehaviour>()!;
        health = Get<HealthBehaviour>()!;
        movement = Get<NavMovementBehaviour>();
        followPath = Get<FollowPathBehaviour>();
        rangeProvider = Get<RangeProvider>();
        rangeAttack = Get<RangeAttackBehaviour>();
        if (rangeAttack != null) rangeAttack.RaiseFireEvent.Add(OnFire);
        health.EventDamageReceived.Add(onDamage);
        animator.Completed.Add(onCompleted);
        animator.FrameEvent.Add(onFrameEvent);
    }

    protected override void OnDisable() => untouchable.End();

    protected override void OnDestroy()
    {
        if (rangeAttack != null) rangeAttack.RaiseFireEvent.Remove(OnFire);
        if (health != null) health.EventDamageReceived.Remove(onDamage);
        if (animator == null) return;
        animator.Completed.Remove(onCompleted);
        animator.FrameEvent.Remove(onFrameEvent);
    }

    private bool IsAnswerDue() => damageReceived && damageCooldown.IsFull() && !maxDelayAfterDamage.IsFull();

    private bool FindPlaceAroundTarget(out Vector2 place)
    {
        if (rangeAttack != null && rangeAttack.GetTarget() is { Exists: true } target) SetLastTarget(target);
        if (lastTarget == null || !Exists(rangeProvider)) return FindPlaceAround(Place, movementDistance.a, movementDistance.b, out place);
        var range = rangeProvider.GetEffectiveRange();
        return FindPlaceAround(lastTarget.GetPosition(), range * damageSourceDistance.a, range * damageSourceDistance.b, out place);
    }

    private bool FindPlaceAhead(out Vector2 place)
    {
        if (followPath == null || !followPath.HasPath() || followPath.GetNavigator() is not SubpathNavigator lane)
            return FindPlaceAround(Place, movementDistance.a, movementDistance.b, out place);
        place = lane.GetPositionAtDistanceFromCurrent(movementDistance.Random());
        return IsReachable(place);
    }

    private bool FindPlaceAround(Vector2 centre, float nearest, float farthest, out Vector2 place)
    {
        place = centre;
        for (var i = 0; i < MostTries; i++)
            if (NavMesh2dUtils.TryAdjustPositionToWorld(centre + Utils.RandomizePositionInCircle(nearest, farthest),
                NavMesh2dUtils.ConvertDistanceTo3d(Detour), out place, NavMeshAreaMasks.Walkable) && IsReachable(place)) return true;
        return false;
    }

    /// <summary>He can't jump behind a closed barrier, because he would be cut off there.</summary>
    private bool IsReachable(Vector2 place) => SceneGround.Current.AreJoined(Place, place, NavMeshAreaMasks.Walkable);

    private void Jump(Vector2 to)
    {
        (destination, isActive) = (to, true);
        movement!.StandStill();
        untouchable.Begin(targetable);
        LeaveTrace();
        animator.PlayFromFrame(clip, 0);
    }

    private void LeaveTrace()
    {
        if (teleportInParticleAsset == null) return;
        var trace = ParticleSystem.Instance.Spawn(Object, animator.Transform.Position with { Z = 0 }, Vector3.UnitX, teleportInParticleAsset);
        if (trace != null && trace.sprite != null && animator.Sprite != null) trace.sprite.FlipX = animator.Sprite.FlipX;
    }

    private void RestartMovementCooldown()
    {
        movementCooldown.Reset();
        movementCooldown.Increase(Rng.Range(0f, 1f) * movementRandomCooldown);
    }

    private void SetLastTarget(TargetableBehaviour? target)
    {
        lastTarget = target;
        cooldownToLoseTarget.Reset();
    }

    private void OnFire(RangeAttackBehaviour attack, AttackTarget target)
    {
        SetLastTarget(target.GetTarget());
        RestartMovementCooldown();
    }

    private void OnDamage(HealthBehaviour hurt, DamageData hit)
    {
        if (untouchable.IsOn) return;
        maxDelayAfterDamage.Reset();
        damageReceived = true;
    }

    private void OnFrameEvent(SpriteAnimator from, Clip played, int frame)
    {
        if (untouchable.IsOn && played == clip && clip.Frames[frame].EventInfo == teleportCompleteEvent) Transform.Place(new Vector3(destination, 0));
    }

    private void OnCompleted(SpriteAnimator from, Clip played)
    {
        if (untouchable.IsOn && played == clip) StopRunning();
    }
}
