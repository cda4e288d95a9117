using Quellmarch.Engine.Interface;
using Quellmarch.Services;

namespace Quellmarch.Developer;

/// <summary>Shows how much has been dragged so far, and the shares in percent.</summary>
internal sealed class DebugTouchCountScript : Component
{
    public Label totalText = null!, cameraTotalText = null!, unitsTotalText = null!;

    protected override void OnLateFrame()
    {
        totalText.Text = $"total: {TouchAnalizer.TotalMoves}";
        cameraTotalText.Text = Tell("camera_moves", TouchAnalizer.TotalCameraMoves);
        unitsTotalText.Text = Tell("units_moves", TouchAnalizer.TotalUnitMoves);
    }

    private static string Tell(string what, int count) => $"{what}: {count} -> {count * 100 / Math.Max(TouchAnalizer.TotalMoves, 1)}%";
}
