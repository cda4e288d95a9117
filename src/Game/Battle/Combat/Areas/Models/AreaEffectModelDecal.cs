using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>A picture on the ground that fades in and out.</summary>
public sealed class AreaEffectModelDecal : AreaEffectModel, Poolable
{
    public SceneObject? decal;
    public float fadeInTime = 0.4f;
    public float fadeOutTime = 0.2f;

    /// <summary>One of these clips is selected at random for each use.</summary>
    [Authored] private SpriteAnimator? animator;
    [Authored] private Clip[] randomClips = [];

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        base.Show(areaEffect, onComplete);
        if (decal != null) Fade(decal, 0, 1, fadeInTime);
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        if (decal != null) Fade(decal, 1, 0, fadeOutTime);
        else Report();
    }

    public void OnPooled() => Forget();

    protected override void OnEnable()
    {
        if (animator != null && randomClips.Length > 0) animator.Play(randomClips.Random()!);
    }
}
