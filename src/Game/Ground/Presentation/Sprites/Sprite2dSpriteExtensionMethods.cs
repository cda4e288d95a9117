using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Helper methods for sprites, clips and animators.</summary>
public static class Sprite2dSpriteExtensionMethods
{
    /// <summary>Changes the color but keeps the alpha.</summary>
    public static void SetTint(this Sprite sprite, Color color) => sprite.Color = color.WithAlpha(sprite.Color.A);

    public static void SetAlpha(this Sprite sprite, float alpha) => sprite.Color = sprite.Color.WithAlpha(alpha);

    public static void SetScale(this Sprite sprite, float scale) => sprite.Scale = new Vector3(scale, scale, 1);

    public static void SetScale(this Sprite sprite, Vector3 scale) => sprite.Scale = scale;

    /// <summary>Copies the picture, scale and color.</summary>
    public static void CopyFrom(this Sprite sprite, Sprite other)
    {
        sprite.SetSprite(other.Collection, other.SpriteIndex);
        (sprite.Scale, sprite.Color) = (other.Scale, other.Color);
    }

    public static float GetDurationInSeconds(this Clip clip) => clip.Frames.Length / clip.FramesPerSecond;

    /// <summary>Seconds from the start of the clip to the first event with this name; 0 if there is none.</summary>
    public static float GetEventTime(this Clip clip, string eventName)
    {
        var frame = Array.FindIndex(clip.Frames, f => f.EventInfo == eventName);
        return Math.Max(frame, 0) / clip.FramesPerSecond;
    }

    public static void PlayFromRandomFrame(this SpriteAnimator animator, Clip clip) =>
        animator.PlayFromFrame(clip, Rng.Range(0, clip.Frames.Length));

    public static void Play(this SpriteAnimator animator, Sprite2dCachedAnimationClip clip) => animator.Play(clip.AnimationClip);
}
