using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Shows the player's progress in the special missions of a planet.</summary>
public sealed class MinigamesProgressViewScript : Component
{
    private readonly List<MinigameStageSelectionButtonScript> buttons = [];
    private MinigamesProgressionController progressionController = null!; // these are set in Init
    private StagesManager stagesManager = null!;

    /// <summary>Shows the missions as the player saw them last. The changes from the last battle follow later, when they are visible.</summary>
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

    /// <summary>Null if the player doesn't know the mission.</summary>
    private StageProgress? GetShownProgress(MinigameLevelSelectionButton button)
    {
        if (stagesManager.GetStageDefinition(button.GetStageId()).hidden) return null;
        return stagesManager.GetStageProgress(button.GetStageId(), createIfNotExists: false) is { } progress && progress.IsVisible() ? progress : null;
    }
}
