using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Keeps the view within a picture.</summary>
public sealed class ConfigureCameraBoundsFromSpriteScript : Component
{
    /// <summary>The object with the picture, used when none is set.</summary>
    public string backgroundName = "";

    public Renderer? background;
    public CameraScrollBehaviour? cameraScrollBehaviour;

    /// <summary>Follows changes of the picture's size.</summary>
    public bool updateBounds;

    private readonly BoundsMonitor boundsMonitor = new(default);

    protected override void OnEnable()
    {
        if (cameraScrollBehaviour == null) cameraScrollBehaviour = Get<CameraScrollBehaviour>();
    }

    protected override void OnStart()
    {
        if (background == null) background = GameObjectExtensions.Find<Renderer>(backgroundName);
        Refresh();
    }

    protected override void OnLateFrame()
    {
        if (updateBounds) Refresh();
    }

    private void Refresh()
    {
        if (background == null || cameraScrollBehaviour == null) return;
        var area = background.WorldBounds;
        boundsMonitor.Update(new Bounds(new Vector3(area.Center, 0), new Vector3(area.Size, 0)));
        if (boundsMonitor.WasChanged()) cameraScrollBehaviour.SetCameraBounds(boundsMonitor.GetCurrentValue(), updateZoom: true);
    }
}
