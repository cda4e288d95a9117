namespace Quellmarch.Menus;

/// <summary>One of several stages is open and not won yet.</summary>
public sealed class LevelSelectionSpecialPlanetStagesUnlocked : LevelSelectionFeature
{
    public List<string> stagesId = [];

    /// <summary>For each of them one, which may be empty: once it is set, that stage doesn't count.</summary>
    public List<string> stagesSavegameFlags = [];

    /// <summary>Only while the player looks at another planet than that of the stage.</summary>
    public bool showOnlyOnOthersPlanets;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && Enumerable.Range(0, stagesId.Count).Any(Counts);

    private bool Counts(int i) =>
        Stages.GetStageProgress(stagesId[i], createIfNotExists: false) is { } progress
        && progress.IsVisible() && !progress.IsCompleted() && !progress.IsLocked()
        && (stagesSavegameFlags.ElementAtOrDefault(i) is not { Length: > 0 } flag || !Savegame.GetBooleanSetting(flag, false))
        && (!showOnlyOnOthersPlanets || Stages.GetStageDefinition(stagesId[i]).planet != Savegame.GetSelectedPlanet());
}
