using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>One clip for each direction. Those for up and down are optional.</summary>
public sealed class DirectionalAnimationsDataAsset : DataAsset
{
    public Sprite2dCachedAnimationClip side = new();
    public Sprite2dCachedAnimationClip? up;
    public Sprite2dCachedAnimationClip? down;

    /// <summary>The same clips in a different skin.</summary>
    public DirectionalAnimationsDataAsset WithSkin(string postfix)
    {
        var dressed = Copy(this);
        dressed.side = new Sprite2dCachedAnimationClip(side.animationName + postfix);
        dressed.up = up == null ? null : new Sprite2dCachedAnimationClip(up.animationName + postfix);
        dressed.down = down == null ? null : new Sprite2dCachedAnimationClip(down.animationName + postfix);
        return dressed;
    }
}

/// <summary>Shows the clip for the direction of a point.</summary>
public sealed class DirectionalAnimationPlayer(SpriteAnimator animator, DirectionalAnimationsDataAsset clips)
{
    private const float Steep = 0.47f; // slopes steeper than this count as up or down

    private bool isPlaying;

    public bool IsFlipped => animator.Sprite is { Exists: true } sprite && sprite.FlipX;

    /// <summary>The muzzle's position on the current clip.</summary>
    public Vector3 GetOffset(string name)
    {
        var clip = animator.CurrentClip;
        var offset = clip == null ? null : AnimationsMetadataProvider.Instance.GetMetadata(clip.Name)?.GetOffset(name, 0);
        return offset is not { } drawn ? Vector3.Zero : IsFlipped ? drawn with { X = -drawn.X } : drawn;
    }

    public void PlayTowards(Vector2 direction)
    {
        var sprite = animator.Sprite;
        if (sprite != null) sprite.FlipX = direction.X < 0;
        var slope = direction.Y / Math.Max(MathF.Abs(direction.X), 0.001f);
        var chosen = (slope > Steep ? clips.up : slope < -Steep ? clips.down : null) ?? clips.side;
        if (!isPlaying || !animator.Playing || animator.CurrentClip != chosen.AnimationClip) animator.Play(chosen.AnimationClip);
        isPlaying = true;
    }

    public void Stop()
    {
        if (isPlaying) animator.Stop();
        isPlaying = false;
    }
}
