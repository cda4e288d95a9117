using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Windows;

/// <summary>Tells when the pointer has come to rest on its object, as if to ask what that is, and when it has gone again.</summary>
[Requires(typeof(StandaloneButtonEventsScript))]
public sealed class RestingPointerScript : Component
{
    /// <summary>Seconds.</summary>
    public float delay = 0.3f;

    private int waiting;
    private bool hasRested;

    public Event Rested { get; } = new();

    /// <summary>Only after it has rested.</summary>
    public Event Left { get; } = new();

    protected override void OnCreate()
    {
        var pointer = Get<StandaloneButtonEventsScript>()!;
        pointer.EventOnPointerEnter.Add(_ =>
        {
            Work.Cancel(waiting);
            waiting = Work.Call(this, delay, Rest, unscaled: true);
        });
        pointer.EventOnPointerExit.Add(_ => Leave());
    }

    protected override void OnDisable() => Leave();

    private void Rest()
    {
        hasRested = true;
        Rested.Raise();
    }

    private void Leave()
    {
        Work.Cancel(waiting);
        if (!hasRested) return;
        hasRested = false;
        Left.Raise();
    }
}
