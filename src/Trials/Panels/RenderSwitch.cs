using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Hides everything in a battle except the given panel.</summary>
internal sealed class RenderSwitch(Canvas? panel)
{
    private readonly List<Camera> cameras = [];
    private readonly List<Canvas> canvases = [];

    public bool IsOn { get; private set; } = true;

    public void Toggle()
    {
        IsOn = !IsOn;
        if (!IsOn)
        {
            SceneObject.FindAll(cameras);
            SceneObject.FindAll(canvases);
            cameras.RemoveAll(static camera => !camera.Enabled);
            canvases.RemoveAll(canvas => !canvas.Enabled || canvas.Mode == CanvasMode.World || canvas == panel);
        }
        foreach (var camera in cameras)
            if (camera != null) camera.Enabled = IsOn;
        foreach (var canvas in canvases)
            if (canvas != null) canvas.Enabled = IsOn;
        if (!IsOn) return;
        cameras.Clear();
        canvases.Clear();
    }
}
