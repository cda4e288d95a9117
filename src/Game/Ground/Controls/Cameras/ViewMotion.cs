namespace Quellmarch.Controls;

/// <summary>Moves and zooms the player's view. It works with real time, so it feels the same at every frame rate.</summary>
public sealed class ViewMotion
{
    /// <summary>Seconds from full speed to rest, or from rest to full speed at a screen edge. Keys take effect immediately.</summary>
    private const float SpeedChangeTime = 0.15f;

    /// <summary>The share of the finger's speed that the view keeps after the release.</summary>
    private const float GlidePart = 1f / 6;

    /// <summary>
    /// The speed is measured over the last few hundredths of a second: a finger that rests before it lets go doesn't throw the view.
    /// </summary>
    private const float HandTime = 0.03f;

    private const float ZoomOfNotch = 0.16f; // natural logarithm: a factor of 1.17
    private const float ZoomTime = 0.025f; // seconds until nearly two thirds of a turn of the wheel are done
    private const float WheelRest = 0.25f;
    private const float NearlyOne = 0.05f;

    private Vector2 velocity, hand;
    private float zoomLeft, wheelRested;
    private bool turned;

    /// <summary>World units per second.</summary>
    public float MaxSpeed { get; set; } = 1000;

    public bool IsMoving => velocity != Vector2.Zero;

    /// <summary>How far the view moves in this frame when keys and screen edges push it (−1 to 1).</summary>
    public Vector2 Move(Vector2 keys, Vector2 edges, float seconds)
    {
        if (keys == Vector2.Zero) return ChangeSpeed(FullSpeed(edges), seconds);
        velocity = FullSpeed(keys);
        return velocity * seconds;
    }

    /// <summary>Moves the view by as much as the finger that holds it moved in this frame.</summary>
    public void Drag(Vector2 way, float seconds)
    {
        if (seconds <= 0) return;
        hand += (way / seconds - hand) * (1 - MathF.Exp(-seconds / HandTime));
        velocity = Vector2.Zero;
    }

    public void LetGo()
    {
        velocity = hand * GlidePart;
        if (velocity.Length() > MaxSpeed) velocity = FullSpeed(velocity);
        hand = Vector2.Zero;
    }

    /// <summary>
    /// The zoom after this frame. Close to 1 it snaps to 1, but only when the wheel is at rest, because touchpads scroll in tiny
    /// steps.
    /// </summary>
    public float Zoom(float zoom, float notches, float seconds, float least, float most)
    {
        zoomLeft += notches * ZoomOfNotch;
        if (notches != 0) (turned, wheelRested) = (true, 0);
        else if (turned && (wheelRested += seconds) >= WheelRest)
        {
            turned = false;
            if (MathF.Abs(zoom - 1) < NearlyOne) zoomLeft = -MathF.Log(zoom);
        }
        if (zoomLeft == 0) return zoom;

        var step = MathF.Abs(zoomLeft) < 0.001f ? zoomLeft : zoomLeft * (1 - MathF.Exp(-seconds / ZoomTime));
        zoomLeft -= step;
        var wanted = zoom * MathF.Exp(step);
        if (wanted < least || wanted > most) zoomLeft = 0;
        return Math.Clamp(MathF.Abs(wanted - 1) < 1e-5f ? 1 : wanted, least, most);
    }

    public void Stop() => velocity = hand = Vector2.Zero;

    private Vector2 FullSpeed(Vector2 direction) => direction == Vector2.Zero ? direction : Vector2.Normalize(direction) * MaxSpeed;

    /// <summary>Changes the speed evenly, and reaches the exact value if it gets there within the frame.</summary>
    private Vector2 ChangeSpeed(Vector2 wanted, float seconds)
    {
        if (MaxSpeed <= 0) return velocity = Vector2.Zero;
        var before = velocity;
        var needed = before == wanted ? 0 : Vector2.Distance(before, wanted) / MaxSpeed * SpeedChangeTime;
        var changing = Math.Min(needed, seconds);
        velocity = needed <= seconds ? wanted : Vector2.Lerp(before, wanted, seconds / needed);
        return (before + velocity) / 2 * changing + velocity * (seconds - changing);
    }
}
