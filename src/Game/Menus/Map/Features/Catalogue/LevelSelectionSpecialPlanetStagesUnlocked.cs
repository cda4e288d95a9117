namespace Quellmarch.Menus;

/// <summary>At least one of several stages is unlocked and not completed.</summary>
public sealed class LevelSelectionSpecialPlanetStagesUnlocked : LevelSelectionFeature
{
    public List<string> stagesId = [];

    /// <summary>One flag for each stage, which can be empty. When a flag is set, its stage no longer counts.</summary>
    public List<string> stagesSavegameFlags = [];

    /// <summary>Only applies while the player looks at a planet other than that of the stage.</summary>
    public bool showOnlyOnOthersPlanets;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && Enumerable.Range(0, stagesId.Count).Any(Counts);

    private bool Counts(int i) =>
        Stages.GetStageProgress(stagesId[i], createIfNotExists: false) is { } progress
        && progress.IsVisible() && !progress.IsCompleted() && !progress.IsLocked()
        && (stagesSavegameFlags.ElementAtOrDefault(i) is not { Length: > 0 } flag || !Savegame.GetBooleanSetting(flag, false))
        && (!showOnlyOnOthersPlanets || Stages.GetStageDefinition(stagesId[i]).planet != Savegame.GetSelectedPlanet());
}
