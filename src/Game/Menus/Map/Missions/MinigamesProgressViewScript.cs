using Quellmarch.Engine;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Shows how far the player is with a planet's special missions.</summary>
public sealed class MinigamesProgressViewScript : Component
{
    private readonly List<MinigameStageSelectionButtonScript> buttons = [];
    private MinigamesProgressionController progressionController = null!; // these are set in Init
    private StagesManager stagesManager = null!;

    /// <summary>As the player last saw them. What the last battle has changed follows with the progression, when he can see it.</summary>
    public void Init()
    {
        stagesManager = GameManager.GetInstance().GetStagesManager();
        progressionController = new MinigamesProgressionController(stagesManager, StageDefinition.DefaultStagesSettingsFile);
        buttons.Clear();
        Object.GetAllInChildren(buttons, includeInactive: true);
        foreach (var button in buttons) ShowAsBefore(button);
    }

    public void UpdateMinigamesProgression()
    {
        progressionController.UpdateMinigamesProgression();
        UpdateView();
    }

    public void UpdateView()
    {
        foreach (var button in buttons) Show(button);
    }

    private void ShowAsBefore(MinigameLevelSelectionButton button)
    {
        switch (GetShownProgress(button))
        {
            case { locked: false, completedCount: 0, unlockedAnimationShown: false }: button.PlayHidden(); break;
            case { locked: false, completedCount: > 0, completedAnimationShown: false }: button.PlayIncompleted(); break;
            default: Show(button); break;
        }
    }

    private void Show(MinigameLevelSelectionButton button)
    {
        var progress = GetShownProgress(button);
        if (progress == null) button.PlayHidden();
        else if (progress.IsLocked()) button.PlayLocked();
        else if (progress.IsCompleted() && !progress.completedAnimationShown)
        {
            button.PlayCompletedFirstTime();
            stagesManager.MarkStageCompletedAnimationAsShown(button.GetStageId());
        }
        else if (progress.IsCompleted()) button.PlayCompleted();
        else if (!progress.unlockedAnimationShown)
        {
            button.PLayIncompletedFirstTime();
            stagesManager.MarkStageUnlockedAnimationAsShown(button.GetStageId());
        }
        else button.PlayIncompleted();
    }

    /// <summary>Null for a mission that the player doesn't know of.</summary>
    private StageProgress? GetShownProgress(MinigameLevelSelectionButton button)
    {
        if (stagesManager.GetStageDefinition(button.GetStageId()).hidden) return null;
        return stagesManager.GetStageProgress(button.GetStageId(), createIfNotExists: false) is { } progress && progress.IsVisible() ? progress : null;
    }
}
