using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;

namespace Quellmarch.Hud;

/// <summary>Clicking a sign at the edge of the screen shows the place that it points at.</summary>
public sealed class ShowWarnedPlaceScript : DelegatedTouchBehaviour
{
    private const float CameraSeconds = 0.3f;

    private static readonly List<ShowWarnedPlaceScript> all = [];

    private BaseWarningScript? warning;

    /// <summary>
    /// The place that the sign at this point of the screen is about; null if there is no sign. Unlike for a click, only what is drawn counts: an
    /// order right beside the sign is for whoever is there.
    /// </summary>
    public static Vector2? FindPlaceAt(Vector2 pointer)
    {
        if (UniqueGameObjects.GetGuiCamera() is not { } camera) return null;
        foreach (var sign in all)
            if (sign.warning is { Exists: true, IsClickable: true } warning && sign.Get<BasicSpriteTouchBehaviour>() is { Exists: true } area
                && area.IsDrawnAt(camera.ScreenToWorld(pointer))) return warning.Place;
        return null;
    }

    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && IsMeant(touch);

    /// <summary>Without something to point at, it waits in the middle of the screen, unseen. Orders are for it too, but only where it is drawn.</summary>
    public override bool IsMeant(KelvTouch touch) => warning != null && warning.IsClickable
        && (touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID || FindPlaceAt(touch.position) != null)
        && UniqueGameObjects.GetWorld() is { } world && UniqueGameObjects.GetWorldCamera() is { } camera
        && PointedAt.IsForSign(world, Players.PLAYER0, camera.ScreenToWorld(touch.position));

    public override void EndTouch(KelvTouch touch)
    {
        if (warning != null && UniqueGameObjects.GetScrollManager() is { } camera)
            camera.TweenCameraPosition(warning.Place, round: true, CameraSeconds, Easing.QuadOut);
    }

    protected override void OnCreate() => warning = Get<BaseWarningScript>();

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
