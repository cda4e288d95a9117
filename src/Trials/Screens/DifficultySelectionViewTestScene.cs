using Quellmarch.Menus;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

internal sealed class DifficultySelectionViewTestScene : Component
{
    public DifficultySelectionView difficultySelectionController = null!;

    protected override void OnStart()
    {
        difficultySelectionController.difficultySelectedCallback = static view => view.Close();
        difficultySelectionController.StartDisabled();
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "choose", difficultySelectionController.Open);
        keys.Released(Key.Alpha2, "all stages are won: next time the impossible is open", static () =>
        {
            DebugStaticGeneralUtils.UnlockAllStages();
            GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, true);
        });
        keys.Released(Key.Alpha3, "begin anew", GameManager.GetInstance().GetSavegames().DeleteSavegame);
    }
}
