using System.Numerics;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A gun that moves while it points somewhere: it has a whole clip for each of its directions.</summary>
public class RotationTrackingAnimatedBehaviour : RotationTrackingBehaviour
{
    public int animationCount = 15;

    private readonly List<Clip> clips = [];
    private (string First, string All) names = ("", ""); // of its clips

    /// <summary>The one that it played last.</summary>
    public Clip? LastClip { get; private set; }

    /// <summary>Without the number. Content names the first clip.</summary>
    public string ClipsName
    {
        get
        {
            if (names.First != rotationAnimationName) names = (rotationAnimationName, rotationAnimationName.TrimEnd('1'));
            return names.All;
        }
    }

    /// <summary>Where the muzzle is on the clip that it played last: from the unit, with its height in z.</summary>
    public Vector3 GetMuzzle()
    {
        if (LastClip == null) return Vector3.Zero;
        var muzzle = AnimationsMetadataProvider.Instance.GetMetadata(ClipsName)?.GetOffset(LastClip.Name, 0) ?? Vector3.Zero;
        return GetCurrentFrameFlip() ? muzzle with { X = -muzzle.X } : muzzle;
    }

    /// <summary>They are called alike, and numbered from 1.</summary>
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
