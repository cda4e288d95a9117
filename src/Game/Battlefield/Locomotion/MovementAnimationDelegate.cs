using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Shows a unit walking.</summary>
public abstract class MovementAnimationDelegate : Component
{
    private const float SmallestMove = 0.1f;

    /// <summary>Pictures look to the right; this mirrors them for the way to the left.</summary>
    public bool shouldFlip = true;

    /// <summary>Called in every step of a move with the way of the last one.</summary>
    public virtual void UpdateAnimation(Vector2 direction) { }

    /// <summary>Whether it is seen walking.</summary>
    public virtual bool IsWalking() => false;

    /// <summary>Who is only nudged keeps his pose.</summary>
    protected static bool IsMove(Vector2 direction) => direction.LengthSquared() >= SmallestMove * SmallestMove;

    protected void Face(Sprite? sprite, Vector2 direction)
    {
        if (shouldFlip && sprite != null) sprite.FlipX = direction.X < 0;
    }

    /// <summary>Begins anywhere, so that a troop doesn't march in step.</summary>
    protected static void PlayFromAnywhere(SpriteAnimator animator, Clip clip)
    {
        if (!animator.IsPlaying(clip)) animator.PlayFromFrame(clip, Rng.Range(0, clip.Frames.Length));
    }
}
