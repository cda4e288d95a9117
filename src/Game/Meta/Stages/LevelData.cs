namespace Quellmarch.Meta;

/// <summary>The keys of a stage's texts.</summary>
public readonly record struct LevelData(string Name, string LocalizationKey)
{
    public string Title => LocalizationKey + "_TITLE";
    public string Objective => LocalizationKey + "_OBJECTIVE";
    public string DefeatCondition => LocalizationKey + "_DEFEAT_CONDITION";
    public string Briefing => LocalizationKey + "_BRIEFING";
}

public static class LevelsData
{
    public static LevelData GetLevelData(string level) => new(level, "LEVEL_SELECT_" + level.ToUpperInvariant());
}
