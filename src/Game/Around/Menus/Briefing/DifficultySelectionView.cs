using Quellmarch.App;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Lets the player choose a difficulty and stores it in the savegame. It informs the caller, who then has to close the window.</summary>
public sealed class DifficultySelectionView : WindowViewScript
{
    public List<DifficultyButtonConfiguration> buttonConfigurations = [];
    public Template difficultyButtonTemplate = null!;

    /// <summary>Contains the buttons side by side.</summary>
    public SceneObject buttonContainer = null!;

    public float buttonDistance = 200;
    public Button closeButton = null!;

    /// <summary>Every caller has to set this before opening the window.</summary>
    [NotAuthored] public Action<DifficultySelectionView>? difficultySelectedCallback;

    private readonly List<DifficultySelectionButton> difficultyButtons = [];
    private WindowTransition? windowTransition;
    private Action? onCloseCallback, openDifficultyViewAction;

    /// <summary>Whether the player has closed the window without choosing.</summary>
    public bool SelectionCanceled { get; private set; }

    private static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    public void Open()
    {
        SelectionCanceled = false;
        UpdateButtons(difficultyButtons);
        OpenWindow();
        if (Exists(windowTransition)) windowTransition.Open();
    }

    /// <param name="closed">Called once, when the window has closed.</param>
    public void Open(Action closed)
    {
        onCloseCallback = closed;
        Open();
    }

    /// <summary>Replaces the settings window, which returns afterward.</summary>
    public void OpenWithButton(SettingsViewScript settings)
    {
        openDifficultyViewAction ??= () => Open(settings.Show);
        settings.Hide(openDifficultyViewAction);
    }

    /// <summary>Lets the player choose in a different window, with these buttons: one for each difficulty, in the same order as here.</summary>
    public void Offer(List<DifficultySelectionButton> buttons)
    {
        for (var i = 0; i < buttons.Count; i++) buttons[i].Configure(this, buttonConfigurations[i]);
        UpdateButtons(buttons);
        difficultySelectedCallback = _ =>
        {
            GameManager.SaveProgress();
            UpdateButtons(buttons);
        };
    }

    public void OnDifficultySelected(GameDifficulty difficulty)
    {
        Savegame.SetSelectedDifficulty(difficulty);
        GameQuality.GameDifficulty = difficulty;
        difficultySelectedCallback?.Invoke(this);
    }

    public override void Close()
    {
        if (canvasGroup != null) canvasGroup.Interactable = false;
        if (Exists(windowTransition)) windowTransition.Close(_ => FinishClosing());
        else FinishClosing();
    }

    public override void HandleBackButton()
    {
        SelectionCanceled = true;
        if (difficultySelectedCallback != null) difficultySelectedCallback(this);
        else Close();
    }

    protected override void OnCreate()
    {
        windowTransition = GetInChildren<WindowTransition>();
        closeButton.Clicked.Add(HandleBackButton);
        var first = -buttonDistance * (buttonConfigurations.Count - 1) / 2;
        foreach (var configuration in buttonConfigurations)
        {
            var button = difficultyButtonTemplate.Instantiate(buttonContainer).Get<DifficultySelectionButton>()!;
            button.Get<RectTransform>()!.AnchoredPosition = new Vector2(first + difficultyButtons.Count * buttonDistance, 0);
            button.Configure(this, configuration);
            difficultyButtons.Add(button);
        }
    }

    private static void UpdateButtons(List<DifficultySelectionButton> buttons)
    {
        foreach (var button in buttons)
        {
            var isUnlocked = button.Difficulty != GameDifficulty.Impossible || Savegame.GetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, false);
            button.UpdateState(Savegame.GetSelectedDifficulty(), isUnlocked, !Savegame.IsDifficultySelected());
        }
    }

    private void FinishClosing()
    {
        var closed = onCloseCallback;
        onCloseCallback = null;
        closed?.Invoke();
        HideWindow();
    }
}
