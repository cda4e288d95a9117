using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>What the levels of heroes ask and give, the same for all of them: content/settings/ProgressionSettings.json.</summary>
public sealed class HeroLevels
{
    public const string File = "Settings/ProgressionSettings";

    private readonly int[] xpPerLevel, skillpointPerLevel;

    public HeroLevels()
    {
        var settings = ConfigurationFactory.createConfigurationFromJSON(File);
        var general = settings.GetConfiguration("general");
        (MaxHeroLevel, MaxHeroSkillLevel) = (general.GetInt("maxHeroLevel"), general.GetInt("maxHeroSkillLevel"));
        var levels = settings.GetConfiguration("xpSettings");
        (xpPerLevel, skillpointPerLevel) = (Read(levels, "xpPerLevel"), Read(levels, "skillpointPerLevel"));
    }

    public int MaxHeroLevel { get; }
    public int MaxHeroSkillLevel { get; }

    /// <summary>From this level to the next. The highest has a number too, which only fills the bar; 0 for levels that don't exist.</summary>
    public int GetXpPerHeroLevel(int level) => level > 0 && level <= xpPerLevel.Length ? xpPerLevel[level - 1] : 0;

    /// <summary>All that a hero of this level has ever got.</summary>
    public int GetSkillpoints(int level) => skillpointPerLevel.Take(level).Sum();

    private static int[] Read(Configuration levels, string name)
    {
        var list = new int[levels.HasValue(name) ? levels.GetItemsCount<int>(name) : 0];
        levels.GetIntArray(name, list);
        return list;
    }
}
