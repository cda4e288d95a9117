using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Several clips for each direction, one of which is selected at random.</summary>
public class RangeAttackMultipleDirectionMultipleAnimationDelegate : RangeAttackAnimationDelegate
{
    public readonly List<string> shootRightClipNames = [];
    public readonly List<string> shootUpClipNames = [];
    public readonly List<string> shootDownClipNames = [];
    public bool shouldFlip = true;

    /// <summary>Lets a clip finish before the next one starts, even if the target moves.</summary>
    public bool notChangeBetweenShootAnimations;

    /// <summary>The clips of a stance, which replace the normal ones.</summary>
    [NotAuthored] public Clip? shootRightLeftClipStance, shootUpClipStance, shootDownClipStance;

    protected readonly List<Clip> shootRightLeftClips = [], shootUpClips = [], shootDownClips = [];
    protected readonly List<Clip> shootAnimationClips = [];
    protected Direction currentDirection = Direction.RIGHT;
    protected Clip? currentClip;

    public enum Direction
    {
        RIGHT = 0,
        LEFT = 1,
        UP = 2,
        DOWN = 3,
    }

    public override void UpdateAnimation(TargetableBehaviour target)
    {
        if (animator == null) return;
        var direction = GetCurrentDirection(target.GetPosition() - Transform.LocalPosition.ToVector2());
        var isShooting = currentClip != null && shootAnimationClips.Contains(currentClip) && animator.IsPlaying(currentClip);
        if (isShooting && (notChangeBetweenShootAnimations || direction == currentDirection)) return;
        currentDirection = direction;
        currentClip = GetDirectionClip(stanceActivated: false, direction);
        animator.Play(currentClip);
        if (notChangeBetweenShootAnimations || shouldFlip) FlipTowards(target);
    }

    public override void FaceTarget(TargetableBehaviour target)
    {
        if (shouldFlip) FlipTowards(target);
    }

    public Direction GetCurrentDirection(Vector2 direction) => GetMirroredAngle(direction) switch
    {
        > 25 and <= 90 => Direction.UP,
        >= 270 and <= 335 => Direction.DOWN,
        _ => Direction.RIGHT,
    };

    public virtual Clip GetDirectionClip(bool stanceActivated, Direction direction) => direction switch
    {
        Direction.DOWN => stanceActivated ? shootDownClipStance! : GetDownClip(),
        Direction.UP => stanceActivated ? shootUpClipStance! : GetUpClip(),
        _ => stanceActivated ? shootRightLeftClipStance! : GetRightLeftClip(),
    };

    protected virtual Clip GetRightLeftClip() => shootRightLeftClips.DFRandomItem()!;
    protected virtual Clip GetUpClip() => shootUpClips.DFRandomItem()!;
    protected virtual Clip GetDownClip() => shootDownClips.DFRandomItem()!;

    protected override void OnCreate()
    {
        base.OnCreate();
        Collect(shootRightClipNames, shootRightLeftClips);
        Collect(shootUpClipNames, shootUpClips);
        Collect(shootDownClipNames, shootDownClips);
        SetAdditionalClips();
    }

    protected virtual void SetAdditionalClips() { }

    private void Collect(List<string> names, List<Clip> clips)
    {
        foreach (var name in names)
        {
            if (FindClip(name) is not { } clip) continue;
            clips.Add(clip);
            shootAnimationClips.Add(clip);
        }
    }
}
