using Quellmarch.Engine.Drawing;

namespace Quellmarch.Menus;

/// <summary>
/// Extends the map's borders in desktop windows. Players can see slightly beyond the planet's borders, and in very wide windows much
/// more on the right, where the briefing covers the map.
/// </summary>
public sealed class StandaloneLevelSelectionSceneScript : Component
{
    private const float Wider = 1.1f, MuchWider = 1.5f, VeryWideWindow = 13f / 6;

    public Camera planetCamera = null!;
    public MapPanAndZoom panAndZoom = null!;
    public float planetCameraDefaultSize = 768;

    private Rect borders; // the authored values
    private float fittedTo;

    public void Configure()
    {
        borders = panAndZoom.borders;
        planetCamera.Size = planetCameraDefaultSize;
        Fit();
    }

    protected override void OnCreate() => Configure();

    // The player can resize the window at any time.
    protected override void OnFrame()
    {
        if (Screen.Aspect == fittedTo) return;
        Fit();
        panAndZoom.MoveInstantly(panAndZoom.Place);
    }

    private void Fit()
    {
        fittedTo = Screen.Aspect;
        var (left, lower, upper) = (borders.X * Wider, borders.Y * Wider, borders.Top * Wider);
        var right = borders.Right * (fittedTo >= VeryWideWindow ? MuchWider : Wider);
        panAndZoom.borders = new Rect(left, lower, right - left, upper - lower);
    }
}
