using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Volleys of small missiles, one at each event of her clip. During mega range, she launches them in an arc, and after an upgrade also over
/// walls.
/// </summary>
public sealed partial class HeroPowerGirlRangeAttackBehaviour : RangeAttackBehaviour
{
    public SpriteAnimator animator = null!;

    [Carries(typeof(BulletProjectileScript))] public Template missileTemplate = null!;

    [Carries(typeof(ParabolaBehaviour))] public Template specialMissileTemplate = null!;

    // Where each missile of a volley starts when she looks to the right. The third value is a height.
    public Vector3[] missileOffsets = [];
    public Vector3[] missileUpOffsets = [];

    /// <summary>How far from the target they can land.</summary>
    public float maxRandomTargetPositionOffset = 20;

    // For missiles in an arc. They fly higher and longer from the shorter distance to the longer one.
    public readonly Interval specialMegaRangeG = new(-500, -1500);
    public readonly Interval specialMegaRangeT = new(0.2f, 0.6f);
    public readonly Interval specialMegaRangeDistance = new(100, 500);

    private ModifiersBehaviour? modifiers;
    private RangeAttackMultipleDirectionAnimationDelegate directions = null!;
    private int currentOffset;
    [Setting("power2SpecialARHMissiles", false)] private bool specialMegaRangeARHMissiles; // can fly over walls
    private bool ignoreBarriers; // the value without such missiles
    private bool hasMegaRange;

    /// <summary>Only starts the volley. The missiles are launched one by one.</summary>
    public override bool Fire() => missileOffsets.Length > 0;

    /// <summary>She keeps her target until the end of a volley.</summary>
    public override bool ShouldLoseTargetOnLeaveRange() => damageCooldown.IsReady();

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        (currentOffset, remainingBullets) = (0, 0);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        searcherParams.ignoreBarriers = ignoreBarriers; // not that of mega range, which may be on
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        ignoreBarriers = searcherParams.ignoreBarriers;
    }

    protected override void OnCreate()
    {
        ignoreBarriers = searcherParams.ignoreBarriers;
        base.OnCreate();
        modifiers = Get<ModifiersBehaviour>();
        directions = (RangeAttackMultipleDirectionAnimationDelegate)animationDelegate!;
        animator.FrameEvent.Add(HandleAnimationEvent);
        if (missileUpOffsets.Length < missileOffsets.Length)
            Log.Error($"{Object.Name}: missileUpOffsets has {missileUpOffsets.Length} of {missileOffsets.Length} places.", this);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(HandleAnimationEvent);

    protected override void UpdateSearcherParams()
    {
        hasMegaRange = modifiers != null && modifiers.GetModifier<HeroPowerGirlPowerMegaRangeModifier>() != null;
        base.UpdateSearcherParams();
        searcherParams.ignoreBarriers = ignoreBarriers || specialMegaRangeARHMissiles && hasMegaRange;
    }

    private void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (!IsActiveAndEnabled || !isActive || !directions.IsAttackAnimation(clip)) return;
        var offsets = clip == directions.UpAttackAnimation ? missileUpOffsets : missileOffsets;
        if (offsets.Length == 0) return;
        // She may turn during a volley, and there may be fewer positions on that side.
        Launch(offsets[currentOffset % offsets.Length]);
        currentOffset = (currentOffset + 1) % offsets.Length;
    }

    private void Launch(Vector3 offset)
    {
        if (animator.Sprite!.FlipX) offset.X = -offset.X;
        var origin = new Vector3(GetPosition(), 0) + offset;
        var destination = attackTarget.GetTargetPosition() + Rng.InUnitSphere() * maxRandomTargetPositionOffset;
        var missile = PoolManager.Spawn(hasMegaRange ? specialMissileTemplate : missileTemplate);
        if (missile == null) return;
        var payload = missile.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, damage, targetable!.EnemyPlayers, damageModifier);
        payload.targetGround = !attackTarget.HasTarget();
        if (hasMegaRange) Lob(missile.Get<ParabolaBehaviour>()!, origin, destination);
        else missile.Get<BulletProjectileScript>()!.Fire(origin, destination, attackTarget, 0, 0);
    }

    private void Lob(ParabolaBehaviour missile, Vector3 origin, Vector3 destination)
    {
        var distance = Vector2.Distance(origin.ToVector2(), destination.ToVector2());
        var far = searcherParams.ignoreBarriers ? specialMegaRangeDistance.GetFactor(distance) : 0;
        missile.g = specialMegaRangeG.Lerp(far);
        missile.t1 = specialMegaRangeT.Lerp(far);
        missile.Fire(origin, destination, attackTarget);
    }
}
