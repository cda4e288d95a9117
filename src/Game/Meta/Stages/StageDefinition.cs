namespace Quellmarch.Meta;

/// <summary>One stage as content/settings/StagesSettings.json describes it.</summary>
public sealed class StageDefinition
{
    public const string DefaultStagesSettingsFile = "Settings/StagesSettings";

    public required string stageId;
    public required string localizationKey;
    public required Planet planet;
    /// <summary>No part of the main campaign.</summary>
    public required bool specialMission;
    /// <summary>Empty for a stage that needs no other.</summary>
    public required string dependencyStageId;
    /// <summary>Left out of the sums of its planet.</summary>
    public required bool hidden;
    /// <summary>What its victory pays.</summary>
    public required int xp, techpoints, credits;
}
