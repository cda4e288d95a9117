using Quellmarch.Engine.Content;

namespace Quellmarch.Windows;

/// <summary>Reports when the pointer rests on its object, as if the player wanted to know more, and when it leaves.</summary>
[Requires(typeof(StandaloneButtonEventsScript))]
public sealed class RestingPointerScript : Component
{
    /// <summary>In seconds.</summary>
    public float delay = 0.3f;

    private int waiting;
    private bool isThere, hasRested;

    public Event Rested { get; } = new();

    /// <summary>Only raised if the pointer has rested there.</summary>
    public Event Left { get; } = new();

    /// <summary>Reports a pointer that stays there once more, because what the player was reading has disappeared.</summary>
    public void RestAgain()
    {
        if (isThere) Wait();
    }

    protected override void OnCreate()
    {
        var pointer = Get<StandaloneButtonEventsScript>()!;
        pointer.EventOnPointerEnter.Add(_ => Wait());
        pointer.EventOnPointerExit.Add(_ => Leave());
    }

    protected override void OnDisable() => Leave();

    private void Wait()
    {
        isThere = true;
        Work.Cancel(waiting);
        waiting = Work.Call(this, delay, Rest, unscaled: true);
    }

    private void Rest()
    {
        hasRested = true;
        Rested.Raise();
    }

    private void Leave()
    {
        isThere = false;
        Work.Cancel(waiting);
        if (!hasRested) return;
        hasRested = false;
        Left.Raise();
    }
}
