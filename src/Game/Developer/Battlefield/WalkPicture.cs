using System.Numerics;
using Quellmarch.Battlefield.Locomotion;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation.Sprites;

namespace Quellmarch.Developer.Battlefield;

/// <summary>One walking clip, turned to the side where it goes.</summary>
internal sealed class WalkPicture : MovementAnimationDelegate
{
    private const float TurningSpeed = 0.3f; // who goes straight up doesn't turn to and fro

    [NameOf("clip")] public string walkClip = "";

    public override void UpdateAnimation(Vector2 direction)
    {
        var animator = Get<SpriteAnimator>()!;
        animator.Play(SpriteCache.Instance.GetAnimation(walkClip));
        if (MathF.Abs(direction.X) > TurningSpeed) animator.Sprite!.FlipX = direction.X < 0;
    }
}
