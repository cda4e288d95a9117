using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>The clips of one attack, from pointing down to pointing up.</summary>
public sealed class AnimationGenericDelegateDataAsset : DataAsset
{
    [NameOf("clip")] public string[] animations = [];
}

/// <summary>Shows a unit attacking in the direction of a point.</summary>
public sealed class AnimationGenericDelegate(SpriteAnimator animator, AnimationGenericDelegateDataAsset animationDataAsset)
{
    private readonly Clip[] clips = Array.ConvertAll(animationDataAsset.animations, SpriteCache.Instance.GetAnimation);

    public void UpdateAnimation(Vector3 position, Vector3 destination)
    {
        animator.Play(Utils.GetAttackAnimation(position, destination, clips));
        animator.Sprite!.FlipX = destination.X < position.X;
    }

    public void StopAnimation() => animator.Stop();
}
