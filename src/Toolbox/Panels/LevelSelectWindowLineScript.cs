using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>Shows a line only while the window is 4:3 or taller.</summary>
public sealed class LevelSelectWindowLineScript : Component
{
    private const float Widest = 1.3333334f;

    public Image lineImage = null!;
    public Canvas canvas = null!;

    protected override void OnLateFrame() => lineImage.Enabled = canvas.Rect.Width / canvas.Rect.Height <= Widest;
}
