using Quellmarch.Engine.Content;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>In very wide windows the planets need less space, so the camera doesn't have to zoom out as far.</summary>
[Requires(typeof(LevelSelectionAnimationPlanetSelectionZoom))]
public sealed class LevelSelectionZoomScaleScript : Component
{
    private const float newEndCameraSize = 2 * 950; // twice the size, because the camera uses the full height

    protected override void OnStart() => Work.Start(this, LateStart());

    // Waits one frame, because the window has to be adjusted first.
    private IEnumerator<Wait> LateStart()
    {
        yield return Wait.Frame;
        if (CanvasScaleMatcherScript.IsSpecialAspectRatioStatic()) AdjustZoom();
    }

    private void AdjustZoom() => Get<LevelSelectionAnimationPlanetSelectionZoom>()!.endCameraSize = newEndCameraSize;
}
