namespace Quellmarch.Controls;

// Players often select somebody far away and click at the same moment. They aim at what they see, which the gliding view then moves away from their pointer.
public sealed partial class CameraScrollBehaviour
{
    private const float AimSeconds = 0.35f; // after the glide; nobody can see the new view and aim again in less
    private const float FewSteps = 50; // world units between two presses for somebody who walks

    private Vector2 viewBeforeGlide;
    private float aimLeft;

    /// <summary>Where the view was when it began to glide to somebody whom the player selected; null once clicks are for what is on the screen now.</summary>
    public Vector2? AimedView => aimLeft > 0 ? viewBeforeGlide : null;

    /// <summary>Moves the view to somebody whom the player has selected. Until shortly afterward, clicks are for what was on the screen before.</summary>
    public void GlideToSelected(Vector2 place, float duration)
    {
        var (before, left) = (LastCameraPosition, duration + AimSeconds);
        // After a second press, too, he aims at what he saw before the first one, and not at what was on the way.
        if (AimedView is { } aimed && Vector2.Distance(BindCameraPositionToBounds(place), Destination) < FewSteps) (before, left) = (aimed, aimLeft);
        TweenCameraPosition(place, round: true, duration, Easing.QuadOut);
        (viewBeforeGlide, aimLeft) = (before, left);
    }

    /// <summary>The point of the screen that now shows what was at this point when the view was at the other position.</summary>
    public Vector2 FollowPoint(Vector2 point, Vector2 view) =>
        theCamera == null || view == LastCameraPosition ? point : theCamera.WorldToScreen(theCamera.ScreenToWorld(point) + view - LastCameraPosition);
}
