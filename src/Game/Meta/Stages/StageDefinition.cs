namespace Quellmarch.Meta;

/// <summary>One stage as described in content/settings/StagesSettings.json.</summary>
public sealed class StageDefinition
{
    public const string DefaultStagesSettingsFile = "Settings/StagesSettings";

    public required string stageId;
    public required string localizationKey;
    public required Planet planet;
    /// <summary>Not part of the main campaign.</summary>
    public required bool specialMission;
    /// <summary>Empty if the stage doesn't depend on a different one.</summary>
    public required string dependencyStageId;
    /// <summary>Not counted in the totals of its planet.</summary>
    public required bool hidden;
    /// <summary>The rewards for a victory.</summary>
    public required int xp, techpoints, credits;
}
