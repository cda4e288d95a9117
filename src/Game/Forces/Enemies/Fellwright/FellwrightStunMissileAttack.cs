using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Fires a missile at each event of its clip. The missile stuns its target, including towers.</summary>
public abstract partial class FellwrightStunMissileAttack : RangeAttackBehaviour
{
    [NameOf("clip")] public string attackClipName = "fellwright_drifter_attack";
    public Template missileTemplate = null!;
    public Template? missileFireTemplate;

    /// <summary>From the launch position. The z value is a height.</summary>
    public Vector3 missileOffset;
    public float targetDestinationRandom = 5;
    [Setting("stunDuration")] public float stunDuration = 3;

    private SpriteAnimator? animator;
    private Clip? clip;

    protected Sprite? Sprite { get; private set; }

    /// <summary>Where the missile starts, relative to the unit.</summary>
    protected abstract Vector3 Tube { get; }

    /// <summary>Where it climbs first, relative to that point.</summary>
    protected abstract Vector3 Climb { get; }

    /// <summary>Only starts the clip. Its event fires the missile.</summary>
    public override bool Fire()
    {
        if (animator == null || clip == null || animator.IsPlaying(clip)) return true;
        animator.Play(clip);
        if (Sprite != null) Sprite.FlipX = attackTarget.GetTargetPosition().X < Transform.Position.X;
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = GetInChildren<SpriteAnimator>();
        Sprite = GetInChildren<Sprite>();
        FindClip();
        if (animator != null) animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.FrameEvent.Remove(OnFrameEvent);
    }

    /// <summary>The clip plays once with each shot, so nothing else may change it.</summary>
    protected override void UpdateAnimation() { }

    protected override void CustomConfigureDamageCooldown()
    {
        FindClip();
        damageCooldown.cooldown = clip!.Duration;
    }

    private void FindClip() => clip ??= SpriteCache.Instance.GetAnimation(attackClipName);

    private void OnFrameEvent(SpriteAnimator from, Clip playing, int frame)
    {
        if (!IsActiveAndEnabled || playing != clip) return;
        var missile = MissileLauncher.FireMissile(missileTemplate, Tube, Object, flipX: false, damage, damageModifier, attackTarget,
            targetable!.EnemyPlayers, Climb, 0, targetDestinationRandom, 0, missileFireTemplate, randomOffsetInitialSpeed: true, Vector3.Zero);
        var stun = missile == null ? null : missile.Get<ProjectileModifierBaseScript>();
        if (stun != null) stun.Configure(stunDuration, new TargetsFilter { targetType = TargetType.All, movementSpaceType = MovementSpaceType.All });
    }
}
