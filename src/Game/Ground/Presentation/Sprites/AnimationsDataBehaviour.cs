namespace Quellmarch.Presentation;

/// <summary>Provides the clips of the scene.</summary>
[Order(-900)]
public sealed class AnimationsDataBehaviour : Component
{
    private const string SoftDeath = "soft_death";

    /// <summary>The paths of the lists that the scene always needs.</summary>
    public List<string> animationsPlists = [];

    private readonly AnimationLoader animationLoader = new();

    public void Load()
    {
        animationLoader.Load(animationsPlists);
        CensorDeaths();
    }

    public void LoadAnimationPList(string plistName)
    {
        animationLoader.LoadAnimationPList(plistName);
        CensorDeaths();
    }

    /// <summary>Removes its clips from the sprite cache. The lists are read again when they are needed.</summary>
    public void Unload() => animationLoader.Unload();

    /// <summary>This edition shows less violent deaths: their clips also replace the normal ones.</summary>
    public static void CensorDeaths()
    {
        var clips = SpriteCache.Instance.animations;
        foreach (var (name, clip) in clips.Where(static clip => clip.Key.Contains(SoftDeath)).ToArray())
        {
            clip.Name = name.Replace(SoftDeath, "death");
            clips[clip.Name] = clip;
        }
    }
}
