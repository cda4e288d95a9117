using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>There is a mode to play, and the player doesn't know yet what modes are.</summary>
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
