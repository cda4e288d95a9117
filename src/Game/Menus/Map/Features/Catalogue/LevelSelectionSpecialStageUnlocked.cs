using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>A stage is open and not won yet.</summary>
public sealed class LevelSelectionSpecialStageUnlocked : LevelSelectionFeature
{
    public string stageId = "";

    /// <summary>Shown once in the whole game: then the flag of this feature is set.</summary>
    public bool saveFlagOnShown;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) => base.CheckCondition(isBeforeCompleteStageAnimation)
        && Stages.GetStageProgress(stageId, createIfNotExists: false) is { } progress && !progress.IsLocked() && !progress.IsCompleted();

    public override void ShowFeature(Action? completed)
    {
        if (saveFlagOnShown && checkSavegameFlag.Length > 0) Savegame.SetBooleanSetting(checkSavegameFlag, true);
        base.ShowFeature(completed);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (saveFlagOnShown && checkSavegameFlag.Length == 0) Log.Error("This is to be shown once, but has no flag to remember that", this);
    }
}
