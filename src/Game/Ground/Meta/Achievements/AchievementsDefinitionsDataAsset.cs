namespace Quellmarch.Meta;

public sealed class AchievementsDefinitionsDataAsset : DataAsset
{
    public static readonly string defaultAchievementsDefinitionsPath = "Achievements/AchievementsDefinitions";

    /// <summary>The object that announces achievements to the player.</summary>
    public string achievementsViewName = "~AchievementsView";
    public Template? achievementsViewTemplate;

    public List<AchievementDefinition> achievements = [];

    /// <summary>A copy of the game's achievements, ordered as in their window. Changing it doesn't affect the content.</summary>
    public static AchievementsDefinitionsDataAsset Load()
    {
        var asset = Utils.LoadAssetFromIngameBundle<AchievementsDefinitionsDataAsset>(defaultAchievementsDefinitionsPath);
        var copy = DataAsset.Copy(asset ?? throw new InvalidOperationException("The content has no definitions of achievements"));
        copy.Reorder();
        return copy;
    }

    public AchievementDefinition? GetAchievementDefinition(string id) => achievements.Find(definition => definition.id == id);

    /// <summary>Numbers the achievements. The window lists them in the order of their file.</summary>
    public void Reorder()
    {
        for (var i = 0; i < achievements.Count; i++) achievements[i].order = i;
    }
}
