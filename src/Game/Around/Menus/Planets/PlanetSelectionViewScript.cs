using Quellmarch.App;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>
/// The view of all planets from space. The camera zooms out from the map, and in again on the selected planet. The first landing on a
/// planet has a comic.
/// </summary>
public sealed class PlanetSelectionViewScript : WindowViewScript, PlanetSelectionView
{
    [NameOf("message")] private const string PlanetMissing = "PLANET_MISSING";

    public WindowTransitionAnimatorImpl windowTransition = null!;
    public PlanetSelectionSliderViewScript sliderView = null!;
    public SceneObject loadingPanel = null!;
    [Plays("Show", Awaits = nameof(HandleLoadingAnimatorEvent))] public StateAnimator loadingAnimator = null!;
    public Image? loadingBar;
    public Button closeButton = null!;
    public PlanetComics planetComics = new();
    [Plays("HideForComic", "ShowForComic", Awaits = nameof(OnComicTransitionComplete))] public StateAnimator comicAnimator = null!;

    /// <summary>The seconds for zooming out and in.</summary>
    public float zoomOutTime = 1, zoomInTime = 1;

    [NameOf("sound")] public string openPlanetMenuSoundName = "", goToPlanetSoundName = "";

    private IAudiable openPlanetMenuSound = new NullAudiable(), goToPlanetSound = new NullAudiable();
    private LevelSelectionAnimationPlanetSelectionZoom zoomOut = null!, zoomIn = null!;
    private PlanetSelection planetSelection = null!; // set in Configure
    private Planet planetToLoad = Planet.UNKNOWN, planetBefore = Planet.UNKNOWN;
    private bool isTransitioningComic, isClosing, isPlanetMissing;

    private static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    private PlanetInstance? Loaded => planetSelection.Instance;

    public void Configure(PlanetSelection planets)
    {
        planetSelection = planets;
        (zoomOut.planetCamera, zoomIn.planetCamera) = (planets.planetCamera, planets.planetCamera);
    }

    public void Open()
    {
        if (IsOpen() || isClosing) return;
        sliderView.Refresh();
        sliderView.HighlightPlanet(Savegame.GetSelectedPlanet(), showPlanetInfo: false, animate: false);
        OpenWindow();
        (animator!.Enabled, canvasGroup!.Alpha) = (false, 0); // hidden during the transition
        EnableInput(false);
        if (Loaded != null)
        {
            Loaded.AllowPanAndZoom(false);
            Loaded.DisableInput();
            Loaded.HideDecos(zoomOutTime / 2, 0);
        }

        PrepareZoom();
        zoomOut.StartAnimation(_ => ShowPlanets());
        openPlanetMenuSound.Play();
        sliderView.ShowPlanetButtons();
        GameManager.GetInstance().PlayerEventsService
            .NotifyEvent(new ScreenOpenEvent { screenName = "PlanetSelection", screenClass = nameof(PlanetSelectionViewScript) });
    }

    public override void Close()
    {
        if (isClosing) return;
        isClosing = true;
        EnableInput(false);
        planetSelection.EventProgressLoading.Remove(ProgressLoading);
        planetSelection.EventCompleteLoading.Remove(CompleteLoading);
        sliderView.OnClose();
        windowTransition.Close();
        planetSelection.ShowPlanetInstance();
        goToPlanetSound.Play();
        if (Loaded != null)
        {
            Loaded.DisableInput();
            Loaded.HideDecos(0, 0);
            Loaded.ShowDecos(zoomInTime / 2, zoomInTime / 2);
            zoomIn.target = Loaded.Object;
        }

        zoomIn.StartAnimation(_ => HandleCloseCompleted());
    }

    /// <summary>The first press returns to the player's current planet. It doesn't interrupt a comic or a flight.</summary>
    public override void HandleBackButton()
    {
        if (!canvasGroup!.BlocksPointer || !sliderView.ClickOnPlanetsEnabled) return;
        var planet = Savegame.GetSelectedPlanet();
        if (sliderView.SelectedPlanetButton is { Exists: true } shown && shown.PlanetInfo.planet != planet)
            sliderView.HighlightPlanet(planet, showPlanetInfo: true, animate: true);
        else Close();
    }

    public void HandleLoadingAnimatorEvent()
    {
        if (planetToLoad != Planet.UNKNOWN) Work.Start(this, LoadPlanet());
    }

    public void OnComicTransitionComplete() => isTransitioningComic = false;

    protected override void OnCreate()
    {
        sliderView.Init();
        sliderView.EventPlanetSelected.Add(planet => Work.Start(this, Choose(planet)));
        closeButton.Clicked.Add(Close);
        loadingPanel.SetActive(false);
        (openPlanetMenuSound, goToPlanetSound) = (new AudioHandlerSoundGroup(openPlanetMenuSoundName), new AudioHandlerSoundGroup(goToPlanetSoundName));
        (zoomOut, zoomIn) = (MakeZoom("Zoom out", zoomOutTime), MakeZoom("Zoom in", zoomInTime));
    }

    private LevelSelectionAnimationPlanetSelectionZoom MakeZoom(string name, float seconds)
    {
        var o = new SceneObject(name);
        o.Transform.SetParent(Transform, keepWorld: false);
        var zoom = o.Add<LevelSelectionAnimationPlanetSelectionZoom>();
        (zoom.timeCameraSize, zoom.ease) = (seconds, Easing.QuadInOut);
        return zoom;
    }

    /// <summary>The player may have zoomed the map, so the size of the visible area is used, not just that of the camera.</summary>
    private void PrepareZoom()
    {
        var camera = planetSelection.planetCamera;
        var far = 2 * PlanetFarView.GetZoom(Screen.Aspect);
        (zoomOut.startCameraSize, zoomOut.endCameraSize) = (camera.Size, far * camera.Zoom);
        (zoomIn.startCameraSize, zoomIn.endCameraSize) = (zoomOut.endCameraSize, camera.Size);
        (zoomOut.target, zoomOut.targetPosition) = (Loaded == null ? null : Loaded.Object, PlanetFarView.GetPosition(Screen.Aspect));

        // The planet arrives at the position of the planets in the window.
        var rect = sliderView.Get<RectTransform>()!;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = zoomOut.targetPosition.Y / far * Screen.Height };
    }

    private void ShowPlanets()
    {
        animator!.Enabled = true;
        windowTransition.Open(_ => HandleOpenCompleted());
        planetSelection.EventProgressLoading.Add(ProgressLoading);
        planetSelection.EventCompleteLoading.Add(CompleteLoading);
    }

    private void HandleOpenCompleted()
    {
        planetSelection.HidePlanetInstance();
        EnableInput(true);
        sliderView.ShowPlanetInfo();
    }

    private void HandleCloseCompleted()
    {
        isClosing = false;
        HideWindow();
        if (Loaded != null)
        {
            Loaded.EnableInput();
            Loaded.AllowPanAndZoom(true);
        }

        if (LevelSelectionSceneScript.GetInstance() is not { } map) return;
        map.UpdateMissionProgress();
        if (isPlanetMissing) map.ShowMessage(MessageTooltipData.GetMessageTooltipData(PlanetMissing, []));
        isPlanetMissing = false;
    }

    private IEnumerator<Wait> Choose(Planet planet)
    {
        EnableInput(false);
        if (planetComics.GetPlanetComic(planet) is { Length: > 0 } comic && !Savegame.IsComicShown(comic))
        {
            PlayComicTransition("HideForComic");
            yield return Wait.While(() => isTransitioningComic);
            sliderView.HideNonSelectedPlanetButtons();
            if (ShowComic(comic) is { Exists: true } player)
            {
                yield return Wait.Until(player.IsCompleted);
                Savegame.MarkComicShown(comic);
                ((Component)player).Object.Destroy();
                yield return Wait.Frame;
                Utils.UnloadUnusedAssets();
            }

            sliderView.planetInfoView.Hide(animate: false);
            PlayComicTransition("ShowForComic");
            yield return Wait.While(() => isTransitioningComic);
        }

        if (planetSelection.IsLoadedPlanet(planet)) Close();
        else StartLoading(planet);
    }

    private void PlayComicTransition(string state)
    {
        isTransitioningComic = true;
        comicAnimator.Play(state, 0);
    }

    /// <summary>Null if there is no comic; then the landing begins immediately.</summary>
    private ComicController? ShowComic(string name)
    {
        var template = Utils.LoadAssetFromBundle<Template>(name, AssetBundlesNames.MapAssetsBundle);
        if (template == null)
        {
            Log.Error($"There is no comic \"{name}\".", this);
            return null;
        }

        var player = template.Instantiate().GetInChildren<ComicController>()!;
        player.Play(null, null, hideOnCompleted: true);
        return player;
    }

    private void StartLoading(Planet planet)
    {
        planetToLoad = planet;
        loadingPanel.SetActive(true);
        loadingAnimator.Play("Show", 0);
        if (loadingBar != null) loadingBar.FillAmount = 0;
    }

    private IEnumerator<Wait> LoadPlanet()
    {
        yield return Wait.Frame;
        var planet = planetToLoad;
        planetToLoad = Planet.UNKNOWN;
        planetBefore = Savegame.GetSelectedPlanet();
        if (planetSelection.LoadPlanet(planet, loadAsync: true)) StoreChoice(planet);
        else Close();
    }

    private void ProgressLoading(PlanetSelection planets, float progress)
    {
        if (loadingBar != null) loadingBar.FillAmount = progress;
    }

    private void CompleteLoading(PlanetSelection planets)
    {
        if (Loaded == null && !isPlanetMissing)
        {
            isPlanetMissing = true;
            Work.Start(this, ReturnToPlanetBefore());
            return;
        }

        loadingPanel.SetActive(false);
        Close();
    }

    private IEnumerator<Wait> ReturnToPlanetBefore()
    {
        yield return Wait.Frame;
        StoreChoice(planetBefore);
        sliderView.HighlightPlanet(planetBefore, showPlanetInfo: false, animate: true);
        planetSelection.LoadPlanet(planetBefore, loadAsync: true);
    }

    private static void StoreChoice(Planet planet)
    {
        Savegame.SetSelectedPlanet(planet);
        GameManager.GetInstance().GetSavegames().SaveSavegame();
    }

    private void EnableInput(bool works) => canvasGroup!.BlocksPointer = works;
}
