using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A gun that moves while it points somewhere: it has a whole clip for each of its directions.</summary>
public class RotationTrackingAnimatedBehaviour : RotationTrackingBehaviour
{
    public int animationCount = 15;

    private readonly List<Clip> clips = [];

    /// <summary>The one that it played last.</summary>
    public Clip? LastClip { get; private set; }

    /// <summary>They are called like the animation, and numbered from 1.</summary>
    protected override void UpdateClips()
    {
        clips.Clear();
        for (var i = 1; i <= animationCount; i++) clips.Add(SpriteCache.Instance.GetAnimation(rotationAnimationName + i));
    }

    protected override int GetAnimationCantFrames() => animationCount;

    protected override void UpdateAnimation(int frame)
    {
        if (gunAnimator == null) return;
        LastClip = clips[frame];
        gunAnimator.Play(LastClip);
    }
}
