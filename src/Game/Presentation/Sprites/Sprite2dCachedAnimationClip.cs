using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>A clip named by content. The game looks it up once, when it is first needed.</summary>
public sealed class Sprite2dCachedAnimationClip
{
    [NameOf("clip")] public string animationName = "";

    private Clip? animationClip;

    public Sprite2dCachedAnimationClip() { }

    public Sprite2dCachedAnimationClip(string animationName) => this.animationName = animationName;

    public Clip AnimationClip
    {
        get
        {
            if (animationClip == null) Init();
            return animationClip!;
        }
    }

    /// <summary>Fails if the clip isn't loaded; the next use tries again.</summary>
    public void Init() => animationClip = SpriteCache.Instance.GetAnimation(animationName);
}

public static class Sprite2dCachedAnimationClipExtensions
{
    /// <summary>Whether the clip is one of these, for handlers of clip events.</summary>
    public static bool Contains(this Sprite2dCachedAnimationClip?[] clips, Clip clip)
    {
        foreach (var cached in clips)
            if (cached != null && ReferenceEquals(cached.AnimationClip, clip)) return true;
        return false;
    }
}
