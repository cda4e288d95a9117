using Quellmarch.Engine.Drawing;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>Loads one planet at a time onto the map.</summary>
public sealed class PlanetSelection : Component
{
    private const float TemplateShare = 0.3f; // of the loading progress

    private static readonly Vector3 outOfView = new(10000, 10000, 10000);

    public Camera planetCamera = null!;

    private PlanetInstance? planetInstance;
    private Vector3 lastPlanetInstancePosition;
    private bool planetInstanceHidden;

    /// <summary>The planet that was requested last.</summary>
    public Planet SelectedPlanet { get; private set; }

    /// <summary>Null until it is loaded, or if loading fails.</summary>
    public PlanetInstance? Instance => planetInstance;

    public Event<PlanetInstance> EventOnPlanetLoaded { get; } = new();

    /// <summary>Raised before the current planet is removed, even if there is none.</summary>
    public Event EventOnPlanetDestroyed { get; } = new();

    public Event<PlanetSelection> EventStartLoading { get; } = new();
    public Event<PlanetSelection, float> EventProgressLoading { get; } = new();

    /// <summary>Always raised at the end, even if the planet couldn't be loaded.</summary>
    public Event<PlanetSelection> EventCompleteLoading { get; } = new();

    /// <summary>For an unknown planet, the first one is used.</summary>
    public static string GetPlanetName(Planet planet) => planet switch
    {
        Planet.Raads => "RaadsPlanet",
        Planet.Peripheral => "PeripheralPlanet",
        _ => "FellwrightPlanet",
    };

    public bool IsLoadedPlanet(Planet planet) => planetInstance != null && planet == SelectedPlanet;

    /// <summary>Returns false if that planet is already loaded.</summary>
    public bool LoadPlanet(Planet planet, bool loadAsync)
    {
        if (IsLoadedPlanet(planet)) return false;
        SelectedPlanet = planet;
        if (loadAsync) Work.Start(this, LoadOverFrames());
        else
        {
            DestroyPlanet();
            EventStartLoading.Raise(this);
            CreatePlanet();
        }

        return true;
    }

    public void UnloadCurrentPlanetSync() => DestroyPlanet();

    public void HidePlanetInstance()
    {
        if (planetInstanceHidden || planetInstance == null) return;
        planetInstanceHidden = true;
        lastPlanetInstancePosition = planetInstance.Transform.Position;
        planetInstance.Transform.Place(outOfView);
    }

    public void ShowPlanetInstance()
    {
        if (!planetInstanceHidden || planetInstance == null) return;
        planetInstanceHidden = false;
        planetInstance.Transform.Place(lastPlanetInstancePosition);
    }

    // Waits between the steps so that the old planet's pictures can be unloaded first, and the progress bar can move.
    private IEnumerator<Wait> LoadOverFrames()
    {
        DestroyPlanet();
        yield return Wait.Frame;
        Utils.UnloadUnusedAssets();
        EventStartLoading.Raise(this);
        EventProgressLoading.Raise(this, 0);
        yield return Wait.Frame;
        if (FindTemplate()?.Get<GroundPicture>() is GroundPicture ground)
        {
            EventProgressLoading.Raise(this, TemplateShare);
            yield return Wait.For(Work.Start(this, ground.ReadAhead()));
        }

        CreatePlanet();
        EventProgressLoading.Raise(this, 1);
    }

    private Template? FindTemplate() => Utils.LoadAssetFromBundle<Template>(GetPlanetName(SelectedPlanet), AssetBundlesNames.MapAssetsBundle);

    private void CreatePlanet()
    {
        var template = FindTemplate();
        planetInstance = template == null ? null : template.Instantiate().Get<PlanetInstance>();
        if (planetInstance == null) Log.Error($"The planet {GetPlanetName(SelectedPlanet)} can't be shown.", this);
        else
        {
            if (planetInstanceHidden) planetInstance.Transform.Place(lastPlanetInstancePosition);
            planetInstance.Configure(planetCamera);
            EventOnPlanetLoaded.Raise(planetInstance);
        }

        planetInstanceHidden = false;
        EventCompleteLoading.Raise(this);
    }

    private void DestroyPlanet()
    {
        EventOnPlanetDestroyed.Raise();
        if (planetInstance != null) planetInstance.Object.DestroyNow();
        planetInstance = null;
    }
}
