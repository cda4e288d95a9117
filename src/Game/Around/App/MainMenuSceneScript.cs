using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The title screen. Its menu appears automatically or after a click, and leads to the campaign map.</summary>
public sealed class MainMenuSceneScript : Component
{
    public Button startButton = null!, quitButton = null!, settingsButton = null!;

    /// <summary>Covers the screen until the menu appears.</summary>
    public Button tapButton = null!;

    public WindowTransitionAnimatorImpl windowTransition = null!;
    public MainMenuTransitionOut transitionOut = null!;
    public string nextLevelSceneName = LoadingSceneScript.MAP_SCENE_NAME;
    public float idleTimeToShowMenu = 5;

    /// <summary>A separate tree, because it is kept until the map is loaded.</summary>
    public SceneObject? loadingTransitionObject;

    public Template dialogTemplate = null!;

    [Carries(typeof(SettingsViewScript))] public Template settingsTemplate = null!;

    /// <summary>Shown once, before the player first gets to the map.</summary>
    public Template? comicTemplate;
    public bool showComic = true;

    /// <summary>The comics after the last stage, with the credits between them. Whoever closed the game too early sees them on the way to the map.</summary>
    public List<ComicCheckShown> endings = [];

    private static GameManager? served; // the manager for which InitStuffOnce has run

    private GameManager gameManager = null!;
    private ComicController? comicController;
    private int showMenuRoutine;
    private ConfirmDialogScript? quitDialog;
    private SettingsViewScript? settings;

    public bool MenuShown { get; private set; }

    public void ShowMenu()
    {
        if (MenuShown) return;
        MenuShown = true;
        Work.Cancel(showMenuRoutine);
        tapButton.Object.SetActive(false);
        windowTransition.Open();
        gameManager.RemoteSaveSynchronizer?.Synchronize();
    }

    protected override void OnCreate()
    {
        gameManager = GameManager.GetInstance();
        startButton.Clicked.Add(OnStartButtonClicked);
        quitButton.Clicked.Add(AskToQuit);
        settingsButton.Clicked.Add(OpenSettings);
        tapButton.Clicked.Add(ShowMenu);
        Object.Add<EscapeTaker>().Taken.Add(AskToQuit);
        AudioSystem.Instance.Init();
        AudioSystem.Instance.StartPlaylist("mapPlaylist");
        AudioLoader.LoadSoundsGroup("MainMenuMusicAndSounds");
        if (comicTemplate != null && IsComicDue()) comicController = comicTemplate.Instantiate().GetInChildren<ComicController>();
        InitStuffOnce(gameManager);
    }

    protected override void OnStart() => showMenuRoutine = Work.Call(this, idleTimeToShowMenu, ShowMenu);

    private void OnStartButtonClicked()
    {
        startButton.Interactable = quitButton.Interactable = settingsButton.Interactable = false;
        windowTransition.Close(_ => transitionOut.OutTransition(_ => ShowComicOrGo()));
    }

    private bool IsComicDue() => showComic && comicTemplate != null && !gameManager.GetCurrentSavegame().IsComicShown(comicTemplate.Name);

    private void ShowComicOrGo()
    {
        if (Exists(comicController) && IsComicDue()) comicController.Play(null, _ => OnComicCompleted(), hideOnCompleted: false); // the transition covers it
        else LoadNextScene();
    }

    private void OnComicCompleted()
    {
        gameManager.GetCurrentSavegame().MarkComicShown(comicTemplate!.Name);
        gameManager.GetSavegames().SaveSavegame();
        LoadNextScene();
    }

    /// <summary>
    /// Starts everything that continues after the first title screen. It runs again only if all progress was deleted, because that
    /// replaces the manager.
    /// </summary>
    private static void InitStuffOnce(GameManager gameManager)
    {
        if (served == gameManager) return;
        served = gameManager;
        gameManager.Analytics.IsCollecting = AgeQuestion.HasAgreed(gameManager);
        gameManager.PlayerEventsService.Register(new PlayerEventsObserverBackend(gameManager.Analytics));
        if (gameManager.AgePolicyService.GetPlayerIsAdult()) gameManager.MessagingManager.Configure();
        RemoteConfigurationSynchronizer.UpdateConfiguration(gameManager.GameConfiguration);
    }

    private void LoadNextScene()
    {
        var savegame = gameManager.GetCurrentSavegame();
        var missed = endings.Where(static ending => ending.IsStageCompleted).Select(static ending => ending.comicReference.comicTemplateName)
            .Where(comic => !savegame.IsComicShown(comic)).ToList();
        if (missed.Count == 0) LoadingSceneScript.LoadScene(nextLevelSceneName, transitionObject: loadingTransitionObject);
        else ComicLoaderScript.LoadComicScene(missed[0], missed.Count > 1, missed.Count > 1 ? missed[1] : "", loadingTransitionObject);
    }

    // The window is created on demand, so that the title appears without delay.
    private void OpenSettings()
    {
        if (settings == null)
        {
            settings = settingsTemplate.Instantiate().Get<SettingsViewScript>()!;
            settings.StartDisabled();
        }
        if (!settings.IsOpen()) settings.Open();
    }

    private void AskToQuit()
    {
        if (!MenuShown || !startButton.Interactable || (quitDialog != null && quitDialog.IsOpen)) return;
        quitDialog =
            MessageDialogFactory.ShowQuitGameDialog(dialogTemplate, static _ => GameLoop.Close(), null, static dialog => dialog.Object.Destroy());
    }
}
