using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Fires in bursts. One clip plays at the beginning, one repeats for each shot, and one plays at the end. For everything else, the whole
/// burst is a single attack that lasts until the last clip is over.
/// </summary>
[ClipEvents(nameof(shootAnimName))]
public class PeripheralLoopedAttackRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Turned to face the target.</summary>
    public Sprite botSprite = null!;
    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string startAttackAnimName = "", shootAnimName = "", endAttackAnimName = "";

    /// <summary>The number of shots in a burst. A change applies from the next reload on.</summary>
    [PerUse] public int shots = 1;

    protected Clip startClip = null!, shootClip = null!, endClip = null!;
    [PerUse] protected int shotsToShoot = 3;

    private IdleBehaviour? idle;
    private bool isShotDue;

    /// <summary>True from the beginning of the first clip to the end of the last.</summary>
    protected bool IsBursting { get; private set; }

    /// <summary>The clips decide how long the burst lasts, not the usual cooldown.</summary>
    public override bool Run() => IsBursting && IsAlive || base.Run();

    public override void RunPassive()
    {
        base.RunPassive();
        if (!isShotDue) return;
        isShotDue = false;
        FireProjectile();
    }

    public override bool Fire()
    {
        fireCount++;
        IsBursting = true;
        FaceAim();
        animator.PlayFromFrame(startClip, 0);
        return true;
    }

    public override bool ShouldReload() => !IsBursting && shotsToShoot < 1;

    public override void Reload()
    {
        base.Reload();
        shotsToShoot = shots;
        if (startClip != null) UpdateDamageCooldown();
    }

    public override bool ShouldLoseTargetOnLeaveRange() => !IsBursting;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        IsBursting = isShotDue = false;
    }

    public override void OnPooled()
    {
        base.OnPooled();
        IsBursting = isShotDue = false;
    }

    protected override void OnCreate()
    {
        FindClips();
        animator.Completed.Add(OnClipCompleted);
        animator.FrameEvent.Add(OnFrameEvent);
        idle = Get<IdleBehaviour>();
        base.OnCreate();
    }

    protected override void OnDestroy()
    {
        animator.Completed.Remove(OnClipCompleted);
        animator.FrameEvent.Remove(OnFrameEvent);
    }

    protected override void UpdateAnimation() { }

    protected override void CustomConfigureDamageCooldown() => UpdateDamageCooldown();

    protected void UpdateDamageCooldown() =>
        damageCooldown.cooldown = startClip.Duration + shootClip.Duration * shotsToShoot + endClip.Duration;

    protected virtual void Shoot() => animator.PlayFromFrame(shootClip, 0);

    protected override void FireProjectile()
    {
        base.FireProjectile();
        shotsToShoot--;
    }

    protected void FaceAim() => botSprite.FlipX = attackTarget.GetTargetPosition().X < Transform.Position.X;

    private void FindClips()
    {
        startClip = SpriteCache.Instance.GetAnimation(startAttackAnimName);
        shootClip = SpriteCache.Instance.GetAnimation(shootAnimName);
        endClip = SpriteCache.Instance.GetAnimation(endAttackAnimName);
    }

    /// <summary>The shot is fired in the next step, when its picture is visible.</summary>
    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (!IsBursting || clip != shootClip) return;
        if (!CanAttackTarget(GetTarget())) LoseTarget(); // the shot still goes to the target's last position
        isShotDue = true;
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!IsBursting) return;
        if (clip == startClip) Shoot();
        else if (clip == endClip) EndBurst();
        else if (clip != shootClip) return;
        else if (shotsToShoot >= 1) Shoot();
        else animator.PlayFromFrame(endClip, 0);
    }

    /// <summary>Starts the idle clip, because nothing else does while the unit reloads.</summary>
    private void EndBurst()
    {
        StopRunning();
        if (idle != null) idle.PlayIdleAnimation();
    }
}
