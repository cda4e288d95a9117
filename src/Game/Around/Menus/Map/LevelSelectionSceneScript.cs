using Quellmarch.App;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;
using Quellmarch.Stages;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// The campaign map. It creates its windows and connects them, loads the planet, shows the results of the last victory, and returns
/// to the title screen on Escape.
/// </summary>
public sealed class LevelSelectionSceneScript : Component
{
    public PlanetSelection planetSelection = null!;
    public MapPanAndZoom panAndZoom = null!;
    public PlanetMovementControllerScript planetMovementController = null!;
    public LevelSelectionAnimation normalTransition = null!, mainMenuTransition = null!;
    public LevelSelectionFeaturesController featuresController = null!;
    public Template hudTemplate = null!, briefingTemplate = null!, settingsTemplate = null!, difficultySelectionTemplate = null!;
    public Template comicsSelectorTemplate = null!;

    /// <summary>Each of them has a view that is a <see cref="MapWindow"/>.</summary>
    public Template? heroRoomTemplate, upgradesTemplate, storeTemplate, achievementsTemplate, planetSelectionTemplate, alternativeModesTemplate;

    [Authored] private string planetPlaylist = "mapPlaylist";

    private AchievementsMapController? achievementsMapController;
    private GameManager gameManager = null!;
    private StagesManager stages = null!;
    private HudViewScript hudView = null!;
    private BriefingViewScript briefingView = null!;
    private SettingsViewScript settingsView = null!;
    private MapRooms rooms = null!;
    private DifficultySelectionView difficultySelectionView = null!;
    private ComicsSelectorView comicsSelectorView = null!;
    private PlanetView planetView = new PlanetViewMock();
    private StagesProgressView stagesProgressView = new StagesProgressViewMock();
    private MinigamesProgressViewScript? minigamesProgressionController;
    private LevelSelectionAnimation? currentTransition;
    private bool planetTransitionPlayed, roomsPrepared;

    /// <summary>The panels are visible and nothing covers the map.</summary>
    public bool NoWindowOpen => hudView.IsBottomHudVisible && !briefingView.IsOpen();

    [Living]
    public static LevelSelectionSceneScript? GetInstance() => SceneObject.FindFirst<LevelSelectionSceneScript>();

    public PlanetView GetPlanetView() => planetView;

    public BriefingView GetBriefingView() => briefingView;

    public void PrepareForMainMenuTransition() => StartTransition(mainMenuTransition);

    /// <summary>At the end, the player can use the map, unless a victory still has to be shown.</summary>
    public void StartTransition(LevelSelectionAnimation transition)
    {
        if (currentTransition != null) currentTransition.StopAnimation();
        else
        {
            hudView.HideInstantly();
            DeactivatePanAndZoom();
            BlockMapTouch();
        }

        currentTransition = transition;
        transition.StartAnimation(_ => OnTransitionCompleted());
    }

    /// <summary>Extends the road from the last completed stage, once. After that, all hints that apply are shown.</summary>
    public void UpdateMissionProgress()
    {
        if (stages.GetNotShownCompletedAnimationStage()?.stageId is not { } won)
        {
            ShowWhatIsNew();
            return;
        }

        stages.MarkStageCompletedAnimationAsShown(won);
        hudView.Hide();
        DeactivatePanAndZoom();
        BlockMapTouch();
        featuresController.OnLevelSelection(isBeforeCompleteStageAnimation: true, () => stagesProgressView.CompleteStage(won, _ => FreeMap()));
    }

    public void ActivatePanAndZoom() => (panAndZoom.pans, panAndZoom.zooms) = (true, true);

    public void DeactivatePanAndZoom() => (panAndZoom.pans, panAndZoom.zooms) = (false, false);

    /// <summary>The player can't click the stages until <see cref="UnblockMapTouch"/>.</summary>
    public void BlockMapTouch() => planetView.BlockTouch();

    public void UnblockMapTouch() => planetView.UnblockTouch();

    public void ShowMessage(MessageTooltipData message) => hudView.ShowTooltip(message);

    protected override void OnCreate()
    {
        AudioSystem.Instance.Init();
        AudioSystem.Instance.StartPlaylist(planetPlaylist);
        AudioLoader.LoadSoundsGroup("MapMusicAndSounds");
        // This has to come before all windows, because the ones opened later receive Escape first.
        Object.Add<EscapeTaker>().Taken.Add(LeaveForTitle);

        gameManager = GameManager.GetInstance();
        stages = gameManager.GetStagesManager();
        hudView = Make<HudViewScript>(hudTemplate);
        briefingView = Make<BriefingViewScript>(briefingTemplate);
        rooms = new MapRooms
        {
            HeroRoom = Plan<HeroRoomBaseScript>(heroRoomTemplate, room =>
                new HeroRoomControllerScript().Init(gameManager.GetHeroesManager(), room, gameManager.GetSavegames())),
            Upgrades = Plan<UpgradesViewScript>(upgradesTemplate),
            Store = Plan<StoreViewScript>(storeTemplate, store =>
                store.Configure(gameManager.GetStoreManager(), gameManager.GetSavegames(), gameManager.GetCurrency())),
            Achievements = Plan<AchievementsViewScript>(achievementsTemplate, achievements => achievements.Configure(gameManager)),
            PlanetSelection = Plan<PlanetSelectionViewScript>(planetSelectionTemplate, picker => picker.Configure(planetSelection)),
            Settings = new MapRoom(null, () => settingsView),
            AlternativeModes = Plan<AlternativeModeController>(alternativeModesTemplate, modes => modes.DifficultySelectionView = difficultySelectionView),
        };
        settingsView = Make<SettingsViewScript>(settingsTemplate);
        difficultySelectionView = Make<DifficultySelectionView>(difficultySelectionTemplate);
        settingsView.DifficultySelectionView = difficultySelectionView;
        briefingView.DifficultySelectionView = difficultySelectionView;
        comicsSelectorView = Make<ComicsSelectorView>(comicsSelectorTemplate);
        settingsView.ComicsSelectorView = comicsSelectorView;
        hudView.ConfigureCurrency(gameManager.GetCurrency());
        featuresController.featuresContainers.Add(hudView.Transform);
    }

    // The planet starts the map when it is loaded. The windows are created later; see MapRooms.
    protected override void OnStart()
    {
        planetSelection.EventOnPlanetLoaded.Add(OnPlanetLoaded);
        planetSelection.EventOnPlanetDestroyed.Add(OnPlanetDestroyed);
        planetSelection.EventCompleteLoading.Add(OnLoadingCompleted);
        planetSelection.LoadPlanet(GetPlanetOfSavegame(), loadAsync: false);
        briefingView.Configure(stages);
        briefingView.StartDisabled();
        difficultySelectionView.StartDisabled();
        comicsSelectorView.StartDisabled();
        hudView.Configure(rooms, difficultySelectionView);
        gameManager.RemoteSaveSynchronizer?.Synchronize();
        gameManager.PlayerEventsService.NotifyEvent(new PlayerEventBase());
        if (stages.IsMainCampaignCompleted()) gameManager.GetCurrentSavegame().SetBooleanSetting(SavegameConstants.ImpossibleModeUnlocked, true);
        gameManager.GetHeroesManager().CheckUnlockedHeroes();
        Utils.PrepareTextFormatter();
    }

    private static T Make<T>(Template template) where T : Component => template.Instantiate().GetInChildren<T>(includeInactive: true)!;

    private static MapRoom? Plan<T>(Template? template, Action<T>? configure = null) where T : WindowViewScript, MapWindow
    {
        if (template == null) return null;
        return new MapRoom(template, () =>
        {
            var window = Make<T>(template);
            configure?.Invoke(window);
            return window;
        });
    }

    /// <summary>The first planet, if the savegame contains an unknown one.</summary>
    private Planet GetPlanetOfSavegame()
    {
        var planet = gameManager.GetCurrentSavegame().GetSelectedPlanet();
        return stages.GetFirstStageNumber(planet) > 0 ? planet : Planet.Fellwright;
    }

    private void OnPlanetLoaded(PlanetInstance planet)
    {
        var view = planet.GetInChildren<PlanetViewImplScript>()!;
        view.Configure(stages);
        view.Configure(briefingView, hudView, planetMovementController);
        briefingView.ConfigurePlanet(view);
        planetView = view;
        if (planet.GetInChildren<StagesProgressView>() is { } progress) stagesProgressView = progress;

        var won = stages.GetNotShownCompletedAnimationStage()?.stageId;
        featuresController.ConfigurePlanet(planet.planetConfiguration.featuresContainers);
        featuresController.Init(isFirstTimeStageCompleted: won != null);
        view.UpdateStages();
        stagesProgressView.SetCurrentState(stages, planetSelection.SelectedPlanet);
        if (won != null) stagesProgressView.DisableStageForAnimation(won);
        minigamesProgressionController = planet.GetInChildren<MinigamesProgressViewScript>();
        if (minigamesProgressionController != null) minigamesProgressionController.Init();
        AudioSystem.Instance.StartPlaylist(planetPlaylist); // a comic before the landing has stopped the music
    }

    private void OnPlanetDestroyed()
    {
        (planetView, stagesProgressView, currentTransition) = (new PlanetViewMock(), new StagesProgressViewMock(), null);
        minigamesProgressionController = null;
        briefingView.OnPlanetDestroyed();
        featuresController.OnPlanetDestroyed();
    }

    /// <summary>If the planet can't be loaded, the player still has the panels and can return.</summary>
    private void OnLoadingCompleted(PlanetSelection selection)
    {
        var planet = selection.SelectedPlanet;
        hudView.ShowPlanet(stages.GetPlanetInfo(planet));
        if (!planetTransitionPlayed) StartTransition(normalTransition);
        planetTransitionPlayed = true;
    }

    private void OnTransitionCompleted()
    {
        if (stages.GetNotShownCompletedAnimationStage() == null) FreeMap();
        else UpdateMissionProgress();
    }

    private void FreeMap()
    {
        hudView.Show();
        ActivatePanAndZoom();
        UnblockMapTouch();
        ShowWhatIsNew();
        if (!roomsPrepared) Work.Start(this, rooms.Prepare(() => NoWindowOpen));
        roomsPrepared = true;
    }

    private void ShowWhatIsNew()
    {
        AfterStageCompletedAnimation();
        featuresController.OnLevelSelection(isBeforeCompleteStageAnimation: false, null);
    }

    /// <summary>
    /// Reports the results of the last battle once, after the road was extended. From then on, achievements on the map are announced
    /// too.
    /// </summary>
    private void AfterStageCompletedAnimation()
    {
        if (minigamesProgressionController != null) minigamesProgressionController.UpdateMinigamesProgression();
        if (achievementsMapController != null) return;
        gameManager.GetAchievements().CheckAllLocationAchievements(AchievementLocation.OnCompleted); // the game may have ended before the banner came
        gameManager.GetAchievements().CheckAllLocationAchievements(AchievementLocation.OnStageCompleted);
        achievementsMapController = Object.Add<AchievementsMapController>();
        achievementsMapController.Init();
    }

    private void LeaveForTitle()
    {
        if (NoWindowOpen) LoadingSceneScript.LoadScene(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
    }
}
