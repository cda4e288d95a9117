using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Menus;

/// <summary>Comes down hard: the view shakes with it.</summary>
public sealed class PlanetSpecialSpaceShipCrashImpl : PlanetSpecialExoskeletonInAndLoopImpl
{
    private const float UntilImpact = 0.5f; // seconds

    public ShakeCameraParameters shakeParameters = new() { time = 1.2f, magnitude = 50 };

    protected override IEnumerator<Wait> Steps()
    {
        Work.Call(this, UntilImpact, () =>
        {
            if (UniqueGameObjects.GetScrollManager() is var view && view != null) view.ShakeCamera(shakeParameters, Transform.Position);
        });
        return base.Steps();
    }
}
