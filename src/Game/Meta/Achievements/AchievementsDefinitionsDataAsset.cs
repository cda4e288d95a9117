using Quellmarch.Engine;

namespace Quellmarch.Meta;

public sealed class AchievementsDefinitionsDataAsset : DataAsset
{
    public static readonly string defaultAchievementsDefinitionsPath = "Achievements/AchievementsDefinitions";

    public List<AchievementDefinition> achievements = [];

    public AchievementDefinition? GetAchievementDefinition(string id) => achievements.Find(definition => definition.id == id);

    /// <summary>Puts them in the order of their window, unknown ones last.</summary>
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
