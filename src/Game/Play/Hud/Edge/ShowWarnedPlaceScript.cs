using Quellmarch.Controls;

namespace Quellmarch.Hud;

/// <summary>Clicking a sign at the edge of the screen shows the place that it points at.</summary>
public sealed class ShowWarnedPlaceScript : DelegatedTouchBehaviour
{
    private const float CameraSeconds = 0.3f;

    private BaseWarningScript? warning;

    public override bool BeginTouch(KelvTouch touch) =>
        touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && warning != null && warning.IsPointing;

    public override void EndTouch(KelvTouch touch)
    {
        if (warning != null && warning.Target is { Exists: true } target && UniqueGameObjects.GetScrollManager() is { } camera)
            camera.TweenCameraPosition(target.Shown.ToVector2(), round: true, CameraSeconds, Easing.QuadOut);
    }

    protected override void OnCreate() => warning = Get<BaseWarningScript>();
}
