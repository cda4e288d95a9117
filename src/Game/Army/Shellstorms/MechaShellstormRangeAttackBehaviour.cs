using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>Fires salvos of missiles, from the left and the right in turn, which spread over the enemies around the target.</summary>
public partial class MechaShellstormRangeAttackBehaviour : RangeAttackBehaviour, Skinnable
{
    private readonly Action fireNext;
    private Clip[] attackClips = []; // these from its creation on
    private Sprite sprite = null!;
    private SpriteAnimator animator = null!;
    private int currentOffset, missilesRemaining;
    private int missilesToFire = 2;

    public MechaShellstormRangeAttackBehaviour() => fireNext = () =>
    {
        if (isActive) FireMissile();
    };

    private bool IsShowingSalvo => animator.Playing && IsAttackClip(animator.CurrentClip);

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        currentOffset = 0;
        distributeTargets.Clear();
        distributeAttackTarget.LoseTarget();
    }

    /// <summary>A salvo ends with its last clip.</summary>
    public override bool ShouldReload() => !IsShowingSalvo && missilesRemaining < 1;

    public override void Reload()
    {
        base.Reload();
        missilesRemaining = missilesToFire;
    }

    public override bool ShouldLoseTargetOnLeaveRange() => damageCooldown.IsReady();

    /// <summary>Begins a salvo; what it fires comes with its clips.</summary>
    public override bool Fire()
    {
        if (IsShowingSalvo) return false;
        fireCount++;
        animator.PlayFromFrame(attackClips[currentOffset % attackClips.Length], 0);
        sprite.FlipX = attackTarget.GetTargetPosition().X < GetPosition().X;
        return true;
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        missilesToFire = configuration.GetInt("missiles", missilesToFire);
        retargetRange = configuration.GetFloat("retargetRange", 0);
        distributionRange.maxRange = configuration.GetFloat("distributionRange", 0);
        distributionDisabledByPriorityTarget = configuration.GetBool("distributionDisabledByPriorityTarget", true);
        Reload();
    }

    public void UpdateSkin(string postfix) =>
        attackClips = [FindClip("mecha_shellstorm_shoot_left" + postfix), FindClip("mecha_shellstorm_shoot_right" + postfix)];

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite = GetInChildren<Sprite>()!;
        animator = GetInChildren<SpriteAnimator>()!;
        UpdateSkin("");
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnCompleted);
    }

    protected override void OnDestroy()
    {
        animator.FrameEvent.Remove(OnFrameEvent);
        animator.Completed.Remove(OnCompleted);
    }

    /// <summary>The salvo isn't aimed again.</summary>
    protected override void UpdateAnimation() { }

    private static Clip FindClip(string name) => SpriteCache.Instance.GetAnimation(name);

    private bool IsAttackClip(Clip? clip) => clip != null && Array.IndexOf(attackClips, clip) >= 0;

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (isActive && IsActiveAndEnabled && IsAttackClip(clip)) Work.Call(this, 0, fireNext);
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        var played = Array.IndexOf(attackClips, clip);
        if (played >= 0 && isActive && IsActiveAndEnabled && missilesRemaining >= 1) animator.PlayFromFrame(attackClips[1 - played], 0);
    }
}
