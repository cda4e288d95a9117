using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The campaign map: makes its windows, brings the planet, and leads to the title with Escape.</summary>
public sealed class LevelSelectionSceneScript : Component
{
    public const string SCENE_NAME = "LevelSelectionScene", MAIN_MENU_SCENE_NAME = "MainMenuScene";

    public PlanetSelection planetSelection = null!;
    public MapPanAndZoom panAndZoom = null!;
    public PlanetMovementControllerScript planetMovementController = null!;
    public LevelSelectionAnimation normalTransition = null!, mainMenuTransition = null!;
    public Template hudTemplate = null!, briefingTemplate = null!;

    [Authored] private string planetPlaylist = "mapPlaylist";

    private StagesManager stages = null!; // these from its creation on
    private HudViewScript hudView = null!;
    private BriefingViewScript briefingView = null!;
    private PlanetView? planetView;
    private StagesProgressView? progressView;
    private LevelSelectionAnimation? currentTransition;
    private bool planetTransitionPlayed;

    /// <summary>The panels are there and nothing lies over the map.</summary>
    public bool NoWindowOpen => hudView.IsBottomHudVisible && !briefingView.IsOpen();

    public static LevelSelectionSceneScript? GetInstance() => SceneObject.FindFirst<LevelSelectionSceneScript>();

    public void PrepareForMainMenuTransition() => StartTransition(mainMenuTransition);

    public void StartTransition(LevelSelectionAnimation transition)
    {
        if (currentTransition != null) currentTransition.StopAnimation();
        else SetMapFree(false);
        currentTransition = transition;
        transition.StartAnimation(_ => UpdateMissionProgress());
    }

    protected override void OnCreate()
    {
        AudioSystem.Instance.Init();
        AudioSystem.Instance.StartPlaylist(planetPlaylist);
        AudioLoader.LoadSoundsGroup("MapMusicAndSounds");
        // Before any window: those opened later are asked for Escape first.
        Object.Add<EscapeTaker>().Taken.Add(LeaveForTitle);

        stages = GameManager.GetInstance().GetStagesManager();
        hudView = hudTemplate.Instantiate().GetInChildren<HudViewScript>()!;
        briefingView = briefingTemplate.Instantiate().GetInChildren<BriefingViewScript>()!;
        briefingView.Configure(stages);
        briefingView.StartDisabled();
        hudView.HideInstantly();
    }

    protected override void OnStart()
    {
        planetSelection.EventOnPlanetLoaded.Add(OnPlanetLoaded);
        planetSelection.EventOnPlanetDestroyed.Add(OnPlanetDestroyed);
        planetSelection.EventCompleteLoading.Add(OnLoadingCompleted);
        planetSelection.LoadPlanet(Planet.Fellwright, loadAsync: false);
    }

    private void OnPlanetLoaded(PlanetInstance planet)
    {
        var view = planet.GetInChildren<PlanetViewImplScript>()!;
        view.Configure(stages);
        view.Configure(briefingView, hudView, planetMovementController);
        briefingView.ConfigurePlanet(view);
        planetView = view;
        view.UpdateStages();
        progressView = planet.GetInChildren<StagesProgressView>();
        if (!Exists(progressView)) return;
        progressView.SetCurrentState(stages, planetSelection.SelectedPlanet);
        if (stages.GetNotShownCompletedAnimationStage()?.stageId is { } won) progressView.DisableStageForAnimation(won);
    }

    private void OnPlanetDestroyed()
    {
        (planetView, progressView) = (null, null);
        briefingView.OnPlanetDestroyed();
    }

    /// <summary>Without a planet the player still has the panels and the way back.</summary>
    private void OnLoadingCompleted(PlanetSelection selection)
    {
        hudView.ShowPlanet(stages.GetPlanetInfo(selection.SelectedPlanet));
        if (!planetTransitionPlayed) StartTransition(normalTransition);
        planetTransitionPlayed = true;
    }

    /// <summary>After a victory the map is free only when the road has reached the next stage.</summary>
    private void UpdateMissionProgress()
    {
        if (Exists(progressView) && stages.GetNotShownCompletedAnimationStage()?.stageId is { } won)
        {
            stages.MarkStageCompletedAnimationAsShown(won);
            progressView.CompleteStage(won, _ => SetMapFree(true));
        }
        else SetMapFree(true);
    }

    private void SetMapFree(bool isFree)
    {
        (panAndZoom.pans, panAndZoom.zooms) = (isFree, isFree);
        if (isFree) hudView.Show();
        else hudView.HideInstantly();
        if (!Exists(planetView)) return;
        if (isFree) planetView.UnblockTouch();
        else planetView.BlockTouch();
    }

    private void LeaveForTitle()
    {
        if (NoWindowOpen) LoadingSceneScript.LoadScene(MAIN_MENU_SCENE_NAME);
    }
}
