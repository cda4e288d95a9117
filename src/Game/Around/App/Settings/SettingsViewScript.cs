using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The settings outside of battles: volume, graphics, difficulty, and buttons to start over or quit.</summary>
public sealed class SettingsViewScript : WindowViewScript, SettingsView
{
    private const string QUALITY_LOW = "LOW", QUALITY_MEDIUM = "MEDIUM", QUALITY_HIGH = "HIGH";

    private const float LanguageSwitchSeconds = 0.5f; // long enough for players to notice that something happens

    private static readonly string[] difficultyLabels =
        ["SETTINGS_DIFFICULTY_CASUAL", "SETTINGS_DIFFICULTY_NORMAL", "SETTINGS_DIFFICULTY_VETERAN", "SETTINGS_DIFFICULTY_IMPOSSIBLE"];

    public StandaloneSoundOptionsViewScript soundOptionsView = null!;
    public ButtonMultipleState buttonQuality = null!;
    public Button buttonDifficulty = null!, languageButton = null!, comicsButton = null!, creditsButton = null!, hotkeysButton = null!;
    public Button clearProgressButton = null!, quitButton = null!, closeButton = null!;
    public LocalizedUITextScript difficultyText = null!, languageText = null!;

    /// <summary>The last rows of the list. If there is nothing to choose, they are hidden and the window is shorter.</summary>
    public RectTransform difficultyRow = null!, storiesRow = null!;

    public Label applicationVersionLabel = null!;
    public WindowTransitionAnimatorImpl windowTransition = null!;
    public Template confirmDialogTemplate = null!;
    public LanguagesConfigurationDataAsset languageConfigurationData = null!;

    [Carries(typeof(LanguageSelectionDialogScript))] public Template languageSelectionDialogTemplate = null!;

    /// <summary>Covers the screen while a new language is loaded.</summary>
    public Template asyncOperationDialogTemplate = null!;

    [Carries(typeof(StandaloneHotkeysPopup))] public Template hotkeysPopupTemplate = null!;

    private readonly List<ButtonStateInfo> qualityStates =
    [
        new() { id = QUALITY_LOW, localizationKey = "SETTINGS_QUALITY_LOW" },
        new() { id = QUALITY_MEDIUM, localizationKey = "SETTINGS_QUALITY_MEDIUM" },
        new() { id = QUALITY_HIGH, localizationKey = "SETTINGS_QUALITY_HIGH" },
    ];

    private GameManager gameManager = null!;
    private UserSettings userSettings = null!;
    private ConfirmDialogScript? quitDialog, clearDialog;
    private StandaloneHotkeysPopup? hotkeysPopup;
    private LanguageSelectionDialogScript? languageSelectionDialog;

    public DifficultySelectionView? DifficultySelectionView { get; set; }

    public IComicsSelectorView? ComicsSelectorView { get; set; }

    /// <summary>The player's language, or the system's if none was chosen.</summary>
    private string LanguageNow => (userSettings.Locale ?? Localization.GetConfiguredLocale()).GetLanguageCode();

    public void Open()
    {
        UpdateDifficulty();
        UpdateLanguage();
        soundOptionsView.Show();
        OpenWindow();
        windowTransition.Open();
        gameManager.PlayerEventsService.NotifyEvent(new ScreenOpenEvent { screenName = "Settings", screenClass = nameof(SettingsViewScript) });
    }

    public override void Close()
    {
        if (canvasGroup != null) canvasGroup.Interactable = false;
        windowTransition.Close(_ => HideWindow());
    }

    public void Show()
    {
        Activate();
        windowTransition.Open();
    }

    public void Hide(Action? hidden = null)
    {
        if (canvasGroup != null) canvasGroup.Interactable = false;
        windowTransition.Close(_ =>
        {
            Deactivate();
            if (hidden != null) Work.Start(this, CallAfterFrame(hidden));
        });
    }

    protected override void OnCreate()
    {
        gameManager = GameManager.GetInstance();
        userSettings = gameManager.UserSettings;
        soundOptionsView.Configure(userSettings);
        closeButton.Clicked.Add(HandleBackButton);
        buttonDifficulty.Clicked.Add(ChooseDifficulty);
        languageButton.Clicked.Add(ChooseLanguage);
        comicsButton.Clicked.Add(ShowComics);
        creditsButton.Clicked.Add(static () => LoadingSceneScript.LoadScene(NameCreditsSceneScript.SCENE_NAME));
        hotkeysButton.Clicked.Add(ShowKeys);
        clearProgressButton.Clicked.Add(AskToClearProgress);
        quitButton.Clicked.Add(AskToQuit);
        applicationVersionLabel.Text = $"v{typeof(SettingsViewScript).Assembly.GetName().Version?.ToString(3)}";
    }

    // The stored quality is set first, so that displaying it doesn't store it again.
    protected override void OnStart()
    {
        buttonQuality.ConfigureStates(qualityStates);
        buttonQuality.SelectedStateIndex = (int)userSettings.GraphicsQuality;
        buttonQuality.EventOnStateChanged.Add(OnQualityChanged);
        if (DifficultySelectionView == null) LeaveOut(difficultyRow);
        if (!Exists(ComicsSelectorView)) LeaveOut(storiesRow);
    }

    private void LeaveOut(RectTransform row)
    {
        row.Object.SetActive(false);
        var window = windowTransition.Get<RectTransform>()!;
        window.SizeDelta = window.SizeDelta with { Y = window.SizeDelta.Y - row.Height };
    }

    private static IEnumerator<Wait> CallAfterFrame(Action called)
    {
        yield return Wait.Frame;
        called();
    }

    private void OnQualityChanged(ButtonStateInfo state) => GameQuality.GraphicsQuality = userSettings.GraphicsQuality = state.id switch
    {
        QUALITY_LOW => GraphicsQuality.Low,
        QUALITY_MEDIUM => GraphicsQuality.Medium,
        _ => GraphicsQuality.High,
    };

    private void UpdateDifficulty() =>
        difficultyText.SetLocalizedKey(difficultyLabels.GetItemOrLast((int)gameManager.GetCurrentSavegame().GetSelectedDifficulty())!);

    private void ChooseDifficulty()
    {
        if (DifficultySelectionView == null) return;
        DifficultySelectionView.difficultySelectedCallback = picker =>
        {
            picker.difficultySelectedCallback = null; // a second click while the window closes must not select anything
            GameManager.SaveProgress();
            UpdateDifficulty();
            picker.Close();
        };
        DifficultySelectionView.OpenWithButton(this);
    }

    private void UpdateLanguage()
    {
        var language = Localization.GetConfiguredLocale().GetLanguageCode();
        languageText.SetText(Array.Find(languageConfigurationData.languageSelectionItems, item => item.id == language)?.name ?? language);
    }

    private void ChooseLanguage()
    {
        if (languageSelectionDialog == null)
        {
            languageSelectionDialog = languageSelectionDialogTemplate.Instantiate().Get<LanguageSelectionDialogScript>()!;
            languageSelectionDialog.Init(languageConfigurationData.languageSelectionItems.Where(static language => !language.disabled));
            languageSelectionDialog.EventConfirmation.Add(picker => OnLanguageConfirmed(picker.SelectedLanguage));
            languageSelectionDialog.SelectLanguage(LanguageNow);
        }

        languageSelectionDialog.Show();
    }

    private void OnLanguageConfirmed(LanguageItemInfo? language)
    {
        if (language == null || language.id == userSettings.Locale?.GetLanguageCode()) return; // the first choice is always stored
        Work.Start(this, SwitchLanguageSequence(language.id));
    }

    private IEnumerator<Wait> SwitchLanguageSequence(string language)
    {
        Hide();
        var cover = asyncOperationDialogTemplate.Instantiate();
        yield return Wait.While(() => languageSelectionDialog!.IsOpen() || IsOpen());
        userSettings.Locale = new Locale(language);
        Localization.SwitchLanguage(language);
        UpdateLanguage();
        yield return Wait.RealSeconds(LanguageSwitchSeconds);
        Show();
        cover.Destroy();
    }

    private void ShowComics()
    {
        if (!Exists(ComicsSelectorView)) return;
        Hide();
        ComicsSelectorView.Show(Show);
    }

    private void ShowKeys()
    {
        Hide();
        if (hotkeysPopup == null) hotkeysPopup = hotkeysPopupTemplate.Instantiate().Get<StandaloneHotkeysPopup>()!;
        hotkeysPopup.UserSettings = userSettings;
        hotkeysPopup.Show(Show);
    }

    private void AskToClearProgress()
    {
        if (clearDialog != null && clearDialog.IsOpen) return;
        clearDialog = MessageDialogFactory.ShowClearProgressConfirmDialog(
            confirmDialogTemplate, _ => ClearProgress(), null, static dialog => dialog.Object.Destroy());
    }

    /// <summary>Called when nothing of the old scene is visible or can use the progress anymore.</summary>
    private void ClearProgress()
    {
        SoundMixer.StopAll();
        Music.Stop();
        LoadingSceneScript.LoadScene(LoadingSceneScript.MAIN_MENU_SCENE_NAME, gameManager.GetSavegames().ClearSavegameProgress);
    }

    private void AskToQuit()
    {
        if (quitDialog != null && quitDialog.IsOpen) return;
        quitDialog = MessageDialogFactory.ShowQuitGameDialog(
            confirmDialogTemplate, static _ => GameLoop.Close(), null, static dialog => dialog.Object.Destroy());
    }
}
