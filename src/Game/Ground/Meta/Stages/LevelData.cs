namespace Quellmarch.Meta;

/// <summary>The keys of a stage's texts.</summary>
public readonly record struct LevelData(string Name, string LocalizationKey)
{
    public string Title => LocalizationKey + "_TITLE";
    public string Objective => LocalizationKey + "_OBJECTIVE";
    public string DefeatCondition => LocalizationKey + "_DEFEAT_CONDITION";
    public string Briefing => LocalizationKey + "_BRIEFING";
    public string WhatOpensIt => LocalizationKey + "_TOOLTIP_LOCK";
}

public static class LevelsData
{
    public static LevelData GetLevelData(string level) => new(level, "LEVEL_SELECT_" + level.ToUpperInvariant());

    /// <summary>
    /// The title in the player's language with the number in the campaign, such as "3. Spring cleaning". Special missions have no
    /// number.
    /// </summary>
    public static string GetTitle(StageDefinition stage)
    {
        var title = Localization.GetLocalizedString(GetLevelData(stage.localizationKey).Title);
        if (stage.specialMission) return title;
        var prefix = $"{GameManager.GetInstance().GetStagesManager().GetCampaignDefinition().GetStageNumber(stage)}. ";
        return title.StartsWith(prefix, StringComparison.Ordinal) ? title : prefix + title;
    }
}
