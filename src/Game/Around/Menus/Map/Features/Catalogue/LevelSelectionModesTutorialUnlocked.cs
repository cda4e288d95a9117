using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>There is an alternative mode to play, and the player hasn't seen the explanation of modes yet.</summary>
public sealed class LevelSelectionModesTutorialUnlocked : LevelSelectionOwnRuleFeature
{
    private AlternativeModeController? modes;

    public override bool CheckCondition(bool isBeforeCompleteStageAnimation)
    {
        if (Savegame.GetBooleanSetting(SavegameConstants.ModesTutorialShown, false)) return false;
        if (modes == null) modes = SceneObject.FindFirst<AlternativeModeController>();
        return modes != null && modes.ExistMissionUnlocked();
    }
}
