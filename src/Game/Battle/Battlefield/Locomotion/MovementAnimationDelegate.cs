using Quellmarch.Engine.Sprites;

namespace Quellmarch.Battlefield;

/// <summary>Shows the clips of a walking unit.</summary>
public abstract class MovementAnimationDelegate : Component
{
    private const float SmallestMove = 0.1f;

    /// <summary>The pictures face right; this mirrors them when the unit moves left.</summary>
    public bool shouldFlip = true;

    /// <summary>Called in every step of a movement, with the last step's direction.</summary>
    public virtual void UpdateAnimation(Vector2 direction) { }

    /// <summary>Whether the unit appears to be walking.</summary>
    public virtual bool IsWalking() => false;

    /// <summary>A tiny push doesn't change the pose.</summary>
    protected static bool IsMove(Vector2 direction) => direction.LengthSquared() >= SmallestMove * SmallestMove;

    protected void Face(Sprite? sprite, Vector2 direction)
    {
        if (shouldFlip && sprite != null) sprite.FlipX = direction.X < 0;
    }

    /// <summary>Starts at a random frame, so that the units of a group don't walk in sync.</summary>
    protected static void PlayFromAnywhere(SpriteAnimator animator, Clip clip)
    {
        if (!animator.IsPlaying(clip)) animator.PlayFromFrame(clip, Rng.Range(0, clip.Frames.Length));
    }
}
