namespace Quellmarch.Menus;

/// <summary>A stage is unlocked and not completed.</summary>
public sealed class LevelSelectionSpecialStageUnlocked : LevelSelectionFeature
{
    public string stageId = "";

    /// <summary>Shown only once per savegame: after that, the flag of this feature is set.</summary>
    public bool saveFlagOnShown;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => base.CheckCondition(isBeforeCompleteStageAnimation)
        && Stages.GetStageProgress(stageId, createIfNotExists: false) is { } progress && !progress.IsLocked() && !progress.IsCompleted();

    public override void ShowFeature(Action? completed)
    {
        if (saveFlagOnShown) Savegame.SetBooleanSetting(checkSavegameFlag, true);
        base.ShowFeature(completed);
    }
}
