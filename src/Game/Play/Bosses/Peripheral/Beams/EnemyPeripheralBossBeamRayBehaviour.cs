using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Bosses;

/// <summary>A beam that is thin while it heats up, and wide when it burns.</summary>
public sealed class EnemyPeripheralBossBeamRayBehaviour : LaserTowerRayBehaviour
{
    public Sprite2dCachedAnimationClip transitionAnimation = null!;
    public Sprite2dCachedAnimationClip fullBeamAnimation = null!;

    /// <summary>Shown where the beam burns the ground.</summary>
    public Sprite2dCachedAnimationClip? fullBeamHitAnimation;

    public void CompletePreparation()
    {
        animator!.Play(transitionAnimation.AnimationClip);
        if (fullBeamHitAnimation != null && raySpark != null && raySpark.Get<SpriteAnimator>() is { } spark)
            spark.Play(fullBeamHitAnimation.AnimationClip);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        transitionAnimation.Init();
        fullBeamAnimation.Init();
        fullBeamHitAnimation?.Init();
        animator!.Completed.Add((_, clip) =>
        {
            if (ReferenceEquals(clip, transitionAnimation.AnimationClip)) animator.Play(fullBeamAnimation.AnimationClip);
        });
    }
}
