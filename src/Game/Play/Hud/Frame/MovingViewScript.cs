using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>Tells whether the view is moving. Meanwhile, signs don't give way to things on the battlefield, because most only pass behind them.</summary>
[Order(-1)] // before the signs
public sealed class MovingViewScript : Component
{
    private const float Rest = 0.3f; // seconds

    private Camera? camera;
    private Rect view;
    private float rested = Rest;

    public bool IsMoving => rested < Rest;

    protected override void OnStart() => camera = UniqueGameObjects.GetWorldCamera();

    protected override void OnLateFrame()
    {
        if (camera == null) return;
        rested += Time.UnscaledDelta;
        if (view == camera.View) return;
        if (view != default) rested = 0;
        view = camera.View;
    }
}
