using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>Moves the view along with its object. This starts when the object has been well inside the screen once, and keeps it there.</summary>
public sealed class CameraFollowInsideBoundsScript : Component
{
    /// <summary>The margin between the object and each edge, in world units.</summary>
    public Vector2 insideOffset;

    /// <summary>The view's speed in world units per second: at the inner margin, and at the edge.</summary>
    public Interval adjustSpeed = new(200, 400);

    public CameraScrollBehaviour? cameraScroll;

    private bool wasInsideScreen;

    protected override void OnEnable()
    {
        wasInsideScreen = false;
        if (cameraScroll == null) cameraScroll = UniqueGameObjects.GetScrollManager();
    }

    protected override void OnPhysicsStep()
    {
        if (cameraScroll == null || cameraScroll.theCamera == null) return;
        var (place, half) = (cameraScroll.LastCameraPosition, cameraScroll.theCamera.Extents.Size / 2);
        var way = Transform.Position.ToVector2() - place;
        var move = new Vector2(Adjust(way.X, half.X, insideOffset.X, 1), Adjust(way.Y, half.Y, insideOffset.Y, Utils.RANGE_MULTIPLIER));
        if (move == Vector2.Zero) wasInsideScreen = true;
        else if (wasInsideScreen) cameraScroll.ChangeCameraPosition(place + move, round: false);
    }

    /// <summary>How far the view moves along one axis in this step, but never farther than needed.</summary>
    private float Adjust(float way, float half, float margin, float slant)
    {
        var beyond = MathF.Abs(way) - (half - margin);
        if (beyond <= 0) return 0;
        var speed = adjustSpeed.Lerp(margin > 0 ? beyond / margin : 1) * slant;
        return MathF.CopySign(Math.Min(speed * Time.Delta, beyond), way);
    }
}
