using Quellmarch.Engine.Interface;

namespace Quellmarch.App;

/// <summary>Scrolls a list automatically. It stops while the player drags the list, and continues shortly after the release.</summary>
public sealed class CreditsScript : Component, IPointerPress
{
    private const float StillSpeed = 5;

    public ScrollView scroll = null!;

    /// <summary>Units per second.</summary>
    public float scrollSpeed = 100;

    public float acceleration = 1;

    /// <summary>The delay before it scrolls.</summary>
    public Accumulator movingCooldown = new() { total = 1 };

    private bool moving, waitingScrollToStop;
    private float currentSpeed, currentScrollSpeed, previousPosition;

    private float ContentPosition => scroll.Content.Transform.LocalPosition.Y;

    public void Init()
    {
        scroll.NormalizedPosition = Vector2.One;
        waitingScrollToStop = false;
    }

    public void StopAutoMoving()
    {
        moving = false;
        scroll.Velocity = Vector2.Zero;
        currentSpeed = 0;
        movingCooldown.Reset();
        previousPosition = ContentPosition;
        waitingScrollToStop = true;
    }

    public void RestartAutoMoving() => moving = true;

    void IPointerPress.OnPointerDown(PointerEvent pointer) => StopAutoMoving();

    void IPointerPress.OnPointerUp(PointerEvent pointer) => RestartAutoMoving();

    protected override void OnFrame()
    {
        var position = ContentPosition;
        if (Time.Delta > 0) currentScrollSpeed = (previousPosition - position) / Time.Delta;
        previousPosition = position;
        if (!moving) return;
        movingCooldown.Increase(Time.Delta);
        if (!movingCooldown.IsFull() || (waitingScrollToStop && Math.Abs(currentScrollSpeed) > StillSpeed)) return;
        waitingScrollToStop = false;
        currentSpeed = float.Lerp(currentSpeed, scrollSpeed, Math.Min(Time.Delta * acceleration, 1));
        scroll.Velocity = new Vector2(0, Math.Min(scrollSpeed, currentSpeed + scroll.Velocity.Y));
        if (scroll.NormalizedPosition.Y < 0) moving = false; // the end of the list was reached
    }
}
