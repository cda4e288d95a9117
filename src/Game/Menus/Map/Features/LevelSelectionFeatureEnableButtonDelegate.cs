using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Shows a button on the map permanently. Until the player has opened its window, it appears with an animation each time.</summary>
public sealed class LevelSelectionFeatureEnableButtonDelegate : LevelSelectionFeatureActionDelegate
{
    public LevelSelectHUDButtonScript button = null!;

    /// <summary>Set in the savegame when the window is opened.</summary>
    public string roomShownFlag = "";

    private bool IsKnown => GameManager.GetInstance().GetCurrentSavegame().GetBooleanSetting(roomShownFlag, false);

    public override void PlayInit()
    {
        if (IsKnown) button.SetEnabled(true);
    }

    public override void PlayShow(Action completed)
    {
        if (!button.isEnabled) button.ActivateWithAnimation(null);
        completed();
    }

    public override void PlayHide(bool animate) => button.SetEnabled(false);
}
