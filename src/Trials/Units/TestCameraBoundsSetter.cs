using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>While 1 is held, the camera gets a series of different borders. F1 shows the next one.</summary>
internal sealed class TestCameraBoundsSetter : Component
{
    public Bounds[] bounds = [];

    private int index;

    protected override void OnStart() => TrialKeys.Of(this).Held(Key.Alpha1, "other borders for the camera", Change);

    protected override void OnFrame()
    {
        var (low, high) = (bounds[index].Min, bounds[index].Max);
        DebugLines.Box(new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y), Color.FromHex(0xFF0000));
    }

    private void Change()
    {
        UniqueGameObjects.GetScrollManager()!.SetCameraBounds(bounds[index], updateZoom: true);
        index = (index + 1) % bounds.Length;
    }
}
