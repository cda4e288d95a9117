using System.Numerics;

namespace Quellmarch.Controls;

/// <summary>How the player's view moves and zooms. It counts in time, so it feels the same at any frame rate.</summary>
public sealed class ViewMotion
{
    /// <summary>Seconds from full speed to rest, and to full speed at an edge of the window. Keys start at once.</summary>
    private const float SpeedChangeTime = 0.15f;

    /// <summary>So much of the hand's speed is left when it lets go.</summary>
    private const float GlidePart = 1f / 6;

    /// <summary>Seconds in which the hand's speed is measured: one that rests before it lets go throws nothing.</summary>
    private const float HandTime = 0.03f;

    private const float ZoomOfNotch = 0.16f; // natural logarithm: a factor of 1.17
    private const float ZoomTime = 0.025f; // seconds in which nearly two thirds of a turn are done
    private const float WheelRest = 0.25f;
    private const float NearlyOne = 0.05f;

    private Vector2 velocity, hand;
    private float zoomLeft, wheelRested;
    private bool turned;

    /// <summary>World units a second.</summary>
    public float MaxSpeed { get; set; } = 1000;

    public bool IsMoving => velocity != Vector2.Zero;

    /// <summary>The way of the view in this frame, for keys and edges that push it to the sides (−1 to 1).</summary>
    public Vector2 Move(Vector2 keys, Vector2 edges, float seconds)
    {
        if (keys == Vector2.Zero) return ChangeSpeed(FullSpeed(edges), seconds);
        velocity = FullSpeed(keys);
        return velocity * seconds;
    }

    /// <summary>The hand has hold of the view and moved it so far in this frame.</summary>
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

    /// <summary>The zoom after this frame. Near 1 it settles there, but only once the wheel rests: touchpads turn in small steps.</summary>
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

    /// <summary>Evenly, and exact when it is done within the frame.</summary>
    private Vector2 ChangeSpeed(Vector2 wanted, float seconds)
    {
        var before = velocity;
        var needed = before == wanted ? 0 : Vector2.Distance(before, wanted) / MaxSpeed * SpeedChangeTime;
        var changing = Math.Min(needed, seconds);
        velocity = needed <= seconds ? wanted : Vector2.Lerp(before, wanted, seconds / needed);
        return (before + velocity) / 2 * changing + velocity * (seconds - changing);
    }
}
