namespace Quellmarch.Presentation;

/// <summary>Provides the clips of the scene.</summary>
[Order(-900)]
public sealed class AnimationsDataBehaviour : Component
{
    // This edition shows less violent deaths: these clips also replace the normal ones.
    private static readonly string[] SoftDeaths =
    [
        "army_technician_soft_death", "convoy_soldier_man_soft_death", "convoy_soldier_male_soft_death",
        "convoy_soldier_woman_soft_death", "army_sniper_soft_death", "army_marine_soft_death", "army_marine_soft_death_upgraded",
        "army_sniper_soft_death_upgraded", "army_gunner_soft_death", "army_gunner_soft_death_upgraded",
        "army_marine_basic_soft_death", "mecha_pilot_soft_death",
        "lost_soldier_soft_death",
    ];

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

    public static void CensorDeaths()
    {
        var clips = SpriteCache.Instance.animations;
        foreach (var name in SoftDeaths)
        {
            if (!clips.TryGetValue(name, out var clip)) continue;
            clip.Name = clip.Name.Replace("soft_death", "death");
            clips[clip.Name] = clip;
        }
    }
}
