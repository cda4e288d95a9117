using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>A clip that content names and the game looks up once, when it first needs it.</summary>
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

    /// <summary>Fails when the clip isn't loaded; the next use tries again.</summary>
    public void Init() => animationClip = SpriteCache.Instance.GetAnimation(animationName);
}

public static class Sprite2dCachedAnimationClipExtensions
{
    /// <summary>For handlers of clip events: is it one of mine?</summary>
    public static bool Contains(this Sprite2dCachedAnimationClip?[] clips, Clip clip)
    {
        foreach (var cached in clips)
            if (cached != null && ReferenceEquals(cached.AnimationClip, clip)) return true;
        return false;
    }
}
