using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A gun that is animated while it points in a direction. It has a separate clip for each one.</summary>
public sealed class RotationTrackingAnimatedBehaviour : RotationTrackingBehaviour
{
    public int animationCount = 15;

    private readonly List<Clip> clips = [];
    private (string First, string All) names = ("", ""); // of its clips

    /// <summary>The clip that was played last.</summary>
    public Clip? LastClip { get; private set; }

    /// <summary>The name without the number. Content sets the name of the first clip.</summary>
    public string ClipsName
    {
        get
        {
            if (names.First != rotationAnimationName) names = (rotationAnimationName, rotationAnimationName.TrimEnd('1'));
            return names.All;
        }
    }

    /// <summary>The position of the muzzle on the last clip, relative to the unit; z is the height.</summary>
    public Vector3 GetMuzzle()
    {
        if (LastClip == null) return Vector3.Zero;
        var muzzle = AnimationsMetadataProvider.Instance.GetMetadata(ClipsName)?.GetOffset(LastClip.Name, 0) ?? Vector3.Zero;
        return GetCurrentFrameFlip() ? muzzle with { X = -muzzle.X } : muzzle;
    }

    /// <summary>The clips have the same name and are numbered from 1.</summary>
    protected override void UpdateClips()
    {
        clips.Clear();
        for (var i = 1; i <= animationCount; i++) clips.Add(SpriteCache.Instance.GetAnimation(ClipsName + i));
    }

    protected override int GetAnimationCantFrames() => animationCount;

    protected override void UpdateAnimation(int frame)
    {
        if (gunAnimator == null) return;
        LastClip = clips[frame];
        gunAnimator.Play(LastClip);
    }
}
