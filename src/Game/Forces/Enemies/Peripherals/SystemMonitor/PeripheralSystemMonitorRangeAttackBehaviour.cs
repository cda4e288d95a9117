using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Fires a missile at an event of its clip.</summary>
[ClipEvents(nameof(attackClipName), 1)]
public sealed class PeripheralSystemMonitorRangeAttackBehaviour : RangeAttackBehaviour
{
    [NameOf("clip")] public string attackClipName = "peripherals_system_monitor_attack";
    public SpriteAnimator animator = null!;
    public Template missileTemplate = null!;
    public Template? missileFireTemplate;

    /// <summary>Where a missile climbs before it homes in, relative to the muzzle. The third value is a height.</summary>
    public Vector3 initialDestinationOffset = new(160, 0, 160);
    public float initialDestinationRandom = 5;

    /// <summary>How far from its target a missile can land.</summary>
    public float targetDestinationRandom = 5;

    /// <summary>How far in front of the muzzle a missile starts.</summary>
    public float startForwardOffset = 10;

    private readonly Action launch;
    private Clip? attackClip;

    public PeripheralSystemMonitorRangeAttackBehaviour() => launch = Launch;

    public override bool ShouldLoseTargetOnLeaveRange() => damageCooldown.IsReady();

    /// <summary>Only starts the clip. Its event fires the missile.</summary>
    public override bool Fire()
    {
        fireCount++;
        animator.PlayFromFrame(attackClip!, 0);
        animator.Sprite!.FlipX = attackTarget.GetTargetPosition().X < Transform.Position.X;
        return true;
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        Reload();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        FindClip();
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    /// <summary>The clip plays once with each shot, so nothing else may change it.</summary>
    protected override void UpdateAnimation() { }

    protected override void CustomConfigureDamageCooldown()
    {
        FindClip();
        damageCooldown.cooldown = attackClip!.Duration;
    }

    private void FindClip() => attackClip ??= SpriteCache.Instance.GetAnimation(attackClipName);

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (IsActiveAndEnabled && clip == attackClip) Work.Call(this, 0, launch);
    }

    private void Launch()
    {
        if (!isActive || !animator.IsPlaying(attackClip!)) return;
        var muzzle = AnimationsMetadataProvider.Instance.GetMetadata(attackClipName)?.GetOffset(AnimationsMetadataProvider.OFFSET_ATTACK, 0) ?? Vector3.Zero;
        MissileLauncher.FireMissile(missileTemplate, animator.Transform.LocalPosition with { Z = 0 } + muzzle, Object, animator.Sprite!.FlipX,
            damage, damageModifier, attackTarget, targetable!.EnemyPlayers, initialDestinationOffset, initialDestinationRandom,
            targetDestinationRandom, startForwardOffset, missileFireTemplate, randomOffsetInitialSpeed: true, Vector3.Zero);
    }
}
