using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Lets nothing of a battle be drawn but the panel that has this switch, to see what drawing costs.</summary>
internal sealed class RenderSwitch
{
    private readonly List<Camera> cameras = [];
    private readonly List<Canvas> canvases = [];

    public RenderSwitch(Canvas panel)
    {
        SceneObject.FindAll(cameras);
        SceneObject.FindAll(canvases);
        canvases.RemoveAll(canvas => canvas.Mode == CanvasMode.World || canvas == panel);
    }

    public bool IsOn { get; private set; } = true;

    public void Toggle()
    {
        IsOn = !IsOn;
        foreach (var camera in cameras)
            if (camera != null) camera.Enabled = IsOn;
        foreach (var canvas in canvases)
            if (canvas != null) canvas.Enabled = IsOn;
    }
}
