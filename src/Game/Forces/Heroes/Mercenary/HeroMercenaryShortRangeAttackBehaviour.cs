using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>The short gun for enemies nearby. An event in its clip fires each burst, which hits everyone around the target.</summary>
public class HeroMercenaryShortRangeAttackBehaviour : RangeAttackBehaviour
{
    private const float Scatter = 15;

    public SpriteAnimator animator = null!;

    /// <summary>Reloads this weapon, not the other one.</summary>
    public ReloadAttackBehaviour reload = null!;

    [NameOf("clip")] private const string Hit = "hero_mercenary_short_range_impact";

    private readonly List<TargetableBehaviour> struck = [];

    protected override ReloadAttackBehaviour ReloadAction => reload;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    /// <summary>Only starts the sound, because the burst comes later.</summary>
    public override bool Fire() => true;

    public override void OnConfiguration(Configuration configuration) => base.OnConfiguration(configuration.GetConfiguration("shortRange"));

    protected override void OnCreate()
    {
        base.OnCreate();
        animator.FrameEvent.Add(HandleAnimationEvent);
    }

    /// <summary>Uses its own range, and doesn't turn like the rifle.</summary>
    protected override void OnEnable()
    {
        base.OnEnable();
        (squadMemberBehaviour, rotationTracking) = (null, null);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(HandleAnimationEvent);

    protected virtual void HandleAnimationEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (!IsActiveAndEnabled || !isActive || !animationDelegate!.IsAttackAnimation(clip)) return;
        var target = GetTarget();
        if (target != null) ShowHits(target); // comes first, while the targets are still alive
        DoDamage();
    }

    private void ShowHits(TargetableBehaviour target)
    {
        var effects = world == null ? null : world.EffectsController;
        if (effects == null) return;
        struck.Clear();
        Utils.CollectTargetsInArea(targetable!.targetPlayersFlags, new TargetsFilter
        {
            areaCenter = target.GetPosition(), range = damage.areaDamageRange, targets = struck,
            movementSpaceType = MovementSpaceType.All, targetType = TargetType.All,
        });
        foreach (var one in struck) effects.ShowClip(Hit, (one.GetTargetPoint3d() + Rng.InUnitSphere() * Scatter).ProjectFrom3d());
        struck.Clear();
    }
}
