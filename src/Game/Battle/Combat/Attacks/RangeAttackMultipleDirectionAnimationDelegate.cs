using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>One shooting clip each for the side, up and down. If a direction has none, the one for the side is used.</summary>
public class RangeAttackMultipleDirectionAnimationDelegate : RangeAttackAnimationDelegate
{
    [NameOf("clip")] public string shootClipName = "";
    [NameOf("clip")] public string shootUpClipName = "";
    [NameOf("clip")] public string shootDownClipName = "";

    public bool shouldFlip = true;

    /// <summary>Lets a clip finish before the next one starts, even if the target moves.</summary>
    public bool notChangeBetweenShootAnimations;

    /// <summary>Played at the start of each clip.</summary>
    [NameOf("sound")] public string attackSoundName = "";

    protected readonly List<Clip> shootAnimationClips = [];

    private Clip? shootRightLeftClip, shootUpClip, shootDownClip;
    private IAudiable attackSound = new NullAudiable();

    public Clip? RightAttackAnimation => shootRightLeftClip;
    public Clip? UpAttackAnimation => shootUpClip;
    public Clip? DownAttackAnimation => shootDownClip;

    public override bool IsAttackAnimation(Clip clip) => clip == shootRightLeftClip || clip == shootUpClip || clip == shootDownClip;

    /// <summary>Sets different clips, for example for a different skin.</summary>
    public virtual void Configure(string shootClipName, string shootUpClipName, string shootDownClipName)
    {
        (this.shootClipName, this.shootUpClipName, this.shootDownClipName) = (shootClipName, shootUpClipName, shootDownClipName);
        UpdateAnimationClips();
    }

    public void SetAttackClips(Clip? side, Clip? up, Clip? down) => (shootRightLeftClip, shootUpClip, shootDownClip) = (side, up, down);

    public override void UpdateAnimation(TargetableBehaviour target)
    {
        if (animator == null) return;
        var chosen = GetDirectionClip(stanceActivated: false, shootRightLeftClip, target.GetPosition() - Position);
        var current = animator.Playing ? animator.CurrentClip : null;
        if (notChangeBetweenShootAnimations)
        {
            if (current != null && shootAnimationClips.Contains(current)) return;
            FlipTowards(target);
        }
        else FaceTarget(target);
        if (chosen == null || current == chosen) return;
        animator.Play(chosen);
        attackSound.Play(Transform);
    }

    public override void FaceTarget(TargetableBehaviour target)
    {
        if (shouldFlip) FlipTowards(target);
    }

    /// <summary>The clip for a direction. Returns the given one for the side, and for directions without a clip.</summary>
    public virtual Clip? GetDirectionClip(bool stanceActivated, Clip? clip, Vector2 direction) => GetMirroredAngle(direction) switch
    {
        > 25 and <= 90 => shootUpClip ?? clip,
        >= 270 and <= 335 => shootDownClip ?? clip,
        _ => clip,
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        UpdateAnimationClips();
        SetAdditionalClips();
        attackSound = new AudioHandlerSoundGroup(attackSoundName);
    }

    protected virtual void UpdateAnimationClips()
    {
        Replace(ref shootRightLeftClip, shootClipName);
        Replace(ref shootUpClip, shootUpClipName);
        Replace(ref shootDownClip, shootDownClipName);
    }

    protected virtual void SetAdditionalClips() { }

    protected void Replace(ref Clip? clip, string name)
    {
        if (clip != null) shootAnimationClips.Remove(clip);
        clip = FindClip(name);
        if (clip != null) shootAnimationClips.Add(clip);
    }
}
