using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>A flame that burns out exactly when it lands.</summary>
public sealed class MechaFlamethrowerParticleScript : Component
{
    public SpriteAnimator spriteAnimator = null!;
    [NameOf("clip")] public string endAnimationName = "";

    private ParabolaBehaviour parabola = null!;
    private Clip endClip = null!;
    private bool exploded;

    protected override void OnCreate()
    {
        parabola = Get<ParabolaBehaviour>()!;
        endClip = SpriteCache.Instance.GetAnimation(endAnimationName);
    }

    protected override void OnEnable() => exploded = false;

    protected override void OnLateFrame()
    {
        if (exploded || parabola.t1 - parabola.GetT() > endClip.Duration) return;
        exploded = true;
        spriteAnimator.Play(endClip);
    }
}
