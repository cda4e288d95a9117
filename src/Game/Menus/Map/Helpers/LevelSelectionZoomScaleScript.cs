using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>In a very wide window the planets need less room: the view on them needn't go so far back.</summary>
[Requires(typeof(LevelSelectionAnimationPlanetSelectionZoom))]
public sealed class LevelSelectionZoomScaleScript : Component
{
    private const float newEndCameraSize = 2 * 950; // the camera counts from edge to edge

    protected override void OnStart() => Work.Start(this, LateStart());

    // Whoever fits the window to the scene has done so by then.
    private IEnumerator<Wait> LateStart()
    {
        yield return Wait.Frame;
        if (CanvasScaleMatcherScript.IsSpecialAspectRatioStatic()) AdjustZoom();
    }

    private void AdjustZoom() => Get<LevelSelectionAnimationPlanetSelectionZoom>()!.endCameraSize = newEndCameraSize;
}
