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

    /// <summary>Sorts the achievements as the window lists them, unknown ones last.</summary>
    public void Reorder()
    {
        achievements = [.. achievements.Order(new AchievementDefinitionComparer([.. AchievementsIdentifiers.DisplayOrder]))];
        for (var i = 0; i < achievements.Count; i++) achievements[i].order = i;
    }
}

public sealed class AchievementDefinitionComparer(string[] order) : IComparer<AchievementDefinition>
{
    public int IndexOf(string id) => Array.IndexOf(order, id) is >= 0 and var index ? index : order.Length;

    public int Compare(AchievementDefinition? x, AchievementDefinition? y) => IndexOf(x!.id).CompareTo(IndexOf(y!.id));
}
