using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>The root of a planet on the map.</summary>
[Requires(typeof(PlanetDecosController))]
public sealed class PlanetInstance : Component
{
    public PlanetConfiguration planetConfiguration = new();

    /// <summary>This canvas is in the world and contains the planet's stages.</summary>
    public Canvas canvas = null!;

    public CanvasGroup planetCanvasGroup = null!;
    public PlanetFromSpace fromSpace = null!;

    private PlanetViewImplScript planetView = null!;
    private PlanetDecosController decosController = null!;
    private Camera? planetCamera;

    public void Configure(Camera camera)
    {
        planetCamera = camera;
        planetView.SetCamera(camera);
        canvas.Camera = camera;
        fromSpace.PlanetCamera = camera;
    }

    public void ShowDecos(float fadeInTime, float delay)
    {
        decosController.ShowDecos(fadeInTime, delay);
        FadeCanvas(fadeInTime, 0, 1, delay);
    }

    public void HideDecos(float fadeOutTime, float delay)
    {
        decosController.HideDecos(fadeOutTime, delay);
        FadeCanvas(fadeOutTime, 1, 0, delay);
    }

    public void FadeCanvas(float duration, float from, float to, float delay) =>
        Tween.Value(Object, from, to, duration, alpha => planetCanvasGroup.Alpha = alpha).Delay(delay);

    public void EnableInput() => SetInput(true);

    public void DisableInput() => SetInput(false);

    public void AllowPanAndZoom(bool allow)
    {
        if (planetCamera != null && planetCamera.Get<MapPanAndZoom>() is MapPanAndZoom hand) (hand.pans, hand.zooms) = (allow, allow);
    }

    protected override void OnCreate()
    {
        planetView = GetInChildren<PlanetViewImplScript>()!;
        decosController = Get<PlanetDecosController>()!;
    }

    private void SetInput(bool works) => (planetCanvasGroup.Interactable, planetCanvasGroup.BlocksPointer) = (works, works);
}

/// <summary>Objects to which features of the map add their own.</summary>
public sealed class PlanetConfiguration
{
    public List<Transform> featuresContainers = [];
}
