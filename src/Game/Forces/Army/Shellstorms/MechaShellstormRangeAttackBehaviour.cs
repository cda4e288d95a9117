using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>Fires salvos of missiles, alternating between left and right, which are distributed among the enemies around the target.</summary>
public sealed class MechaShellstormRangeAttackBehaviour : MissileSalvoAttackBehaviour, Skinnable
{
    /// <summary>
    /// The offset from the tube to the point where a missile stops climbing and starts to follow its target; the third number is
    /// height.
    /// </summary>
    public Vector3 initialDestinationOffset = new(160, 0, 160);

    private readonly Action fireNext;
    private Clip[] attackClips = [];
    private SpriteAnimator animator = null!;

    public MechaShellstormRangeAttackBehaviour() : base(ModifierIdentifiers.MechaShellstormDistributeTargets) => fireNext = () =>
    {
        if (isActive) FireMissile();
    };

    private bool IsShowingSalvo => animator.Playing && IsAttackClip(animator.CurrentClip);

    /// <summary>It only reloads when the last clip of a salvo has ended.</summary>
    public override bool ShouldReload() => !IsShowingSalvo && base.ShouldReload();

    /// <summary>Starts a salvo; the events of its clips fire the missiles.</summary>
    public override bool Fire()
    {
        if (IsShowingSalvo) return false;
        fireCount++;
        animator.PlayFromFrame(attackClips[currentOffset % attackClips.Length], 0);
        sprite.FlipX = attackTarget.GetTargetPosition().X < GetPosition().X;
        return true;
    }

    public void UpdateSkin(string postfix) =>
        attackClips = [FindClip("mecha_shellstorm_shoot_left" + postfix), FindClip("mecha_shellstorm_shoot_right" + postfix)];

    protected override void OnCreate()
    {
        base.OnCreate();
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

    protected override Vector3 GetClimb(int tube) => initialDestinationOffset;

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
