using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Plays a unit's clips by number.</summary>
[Requires(typeof(SpriteAnimator))]
public sealed class UnitModelSprite2dAnimator : Component
{
    public Sprite2dCachedAnimationClip[] animations = [];

    private SpriteAnimator animator = null!;

    public Clip GetAnimation(int index) => animations[index].AnimationClip;

    public void Play(int index) => animator.Play(GetAnimation(index));

    public bool IsPlaying(int index) => animator.IsPlaying(GetAnimation(index));

    public void LookAt(Vector2 destination) => animator.Sprite!.FlipX = destination.X < Transform.Position.X;

    public void LookRight() => animator.Sprite!.FlipX = false;

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>()!;
        foreach (var clip in animations) clip.Init();
    }
}
