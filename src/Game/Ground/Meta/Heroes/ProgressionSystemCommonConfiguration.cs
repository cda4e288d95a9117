using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>The requirements and rewards of hero levels, the same for all heroes: content/settings/ProgressionSettings.json.</summary>
public sealed class ProgressionSystemCommonConfiguration
{
    public const string File = "Settings/ProgressionSettings";

    private readonly int[] xpPerLevel, skillpointPerLevel;

    public ProgressionSystemCommonConfiguration()
    {
        var settings = ConfigurationFactory.createConfigurationFromJSON(File);
        var general = settings.GetConfiguration("general");
        (MaxHeroLevel, MaxHeroSkillLevel) = (general.GetInt("maxHeroLevel"), general.GetInt("maxHeroSkillLevel"));
        var levels = settings.GetConfiguration("xpSettings");
        (xpPerLevel, skillpointPerLevel) = (Read(levels, "xpPerLevel"), Read(levels, "skillpointPerLevel"));
    }

    public int MaxHeroLevel { get; }
    public int MaxHeroSkillLevel { get; }

    /// <summary>
    /// The experience from this level to the next. The highest level has a number too, only to fill the bar. 0 for levels that don't
    /// exist.
    /// </summary>
    public int GetXpPerHeroLevel(int level) => level > 0 && level <= xpPerLevel.Length ? xpPerLevel[level - 1] : 0;

    /// <summary>The total number of skill points that a hero has received up to this level.</summary>
    public int GetSkillpoints(int level)
    {
        var points = 0; // summed by hand, because the map asks in every frame
        for (var i = 0; i < Math.Min(level, skillpointPerLevel.Length); i++) points += skillpointPerLevel[i];
        return points;
    }

    private static int[] Read(Configuration levels, string name)
    {
        var list = new int[levels.HasValue(name) ? levels.GetItemsCount<int>(name) : 0];
        levels.GetIntArray(name, list);
        return list;
    }
}
