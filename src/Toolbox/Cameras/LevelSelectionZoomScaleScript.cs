using Quellmarch.Engine.Content;
using Quellmarch.Menus;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>In very wide windows, planets need less space. So the camera beside this doesn't zoom out as far.</summary>
[Requires(typeof(LevelSelectionAnimationPlanetSelectionZoom))]
public sealed class LevelSelectionZoomScaleScript : Component
{
    private const float NewEndCameraSize = 2 * 950; // twice the size, because the camera uses the full height

    public void AdjustZoom() => Get<LevelSelectionAnimationPlanetSelectionZoom>()!.endCameraSize = NewEndCameraSize;

    protected override void OnStart() => Work.Start(this, LateStart());

    // Waits one frame, because the window has to be adjusted first.
    private IEnumerator<Wait> LateStart()
    {
        yield return Wait.Frame;
        if (CanvasScaleMatcherScript.IsSpecialAspectRatioStatic()) AdjustZoom();
    }
}
