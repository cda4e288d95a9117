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

    /// <summary>How long the end is in view before <see cref="Ended"/>, in seconds.</summary>
    public float endTime = 5;

    private bool moving, waitingScrollToStop;
    private float currentSpeed, currentScrollSpeed, previousPosition;
    private int ending; // the delayed call

    /// <summary>Raised when the player has had time to read the end, unless the list is dragged meanwhile.</summary>
    public Event Ended { get; } = new();

    private float ContentPosition => scroll.Content.Transform.LocalPosition.Y;

    public void Init()
    {
        scroll.NormalizedPosition = Vector2.One;
        waitingScrollToStop = false;
    }

    public void StopAutoMoving()
    {
        Work.Cancel(ending);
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
        if (scroll.NormalizedPosition.Y >= 0) return;
        moving = false; // the end of the list was reached
        ending = Work.Call(this, endTime, Ended.Raise);
    }
}
