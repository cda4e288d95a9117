using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>
/// A change over time that belongs to an object. It continues when the object is switched off, and ends when the object is
/// destroyed or returns to its pool. Keep <see cref="Id"/> to cancel it with <see cref="Work.Cancel(int)"/>.
/// </summary>
public readonly partial struct Tween
{
    private readonly TweenItem item;

    private Tween(TweenItem item) => (this.item, Id) = (item, item.Id);

    public int Id { get; }

    public static implicit operator int(Tween tween) => tween.Id;

    public bool IsRunning => item != null && item.Id == Id && !item.Ended;

    /// <summary>Seconds before it begins; 0 once it has ended.</summary>
    public float StartDelay => IsRunning ? item.Delay : 0;

    /// <summary>Seconds for one play; 0 once it has ended.</summary>
    public float Duration => IsRunning ? item.Seconds : 0;

    /// <summary>Sets the start value. Without one, the tween starts from the value at the end of its delay.</summary>
    public Tween From(float value) => StartAt(TweenChannel.Of(value));

    public Tween From(Vector3 value) => StartAt(TweenChannel.Of(value));

    public Tween From(Color value) => StartAt(TweenChannel.Of(value));

    public Tween Delay(float seconds)
    {
        if (IsRunning) item.Delay = seconds;
        return this;
    }

    public Tween Ease(Easing easing)
    {
        if (IsRunning) item.Easing = easing;
        return this;
    }

    /// <summary>Plays this many times from the start, or forever if no number is given.</summary>
    public Tween Repeat(int times = TweenItem.Endless) => Play(times, thereAndBack: false);

    /// <summary>Goes there and back this many times, or forever if no number is given.</summary>
    public Tween PingPong(int times = TweenItem.Endless) => Play(times > TweenItem.Endless / 2 ? times : times * 2, thereAndBack: true);

    /// <summary>Runs on real time, even while the game is paused.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        if (IsRunning) item.Unscaled = unscaled;
        return this;
    }

    /// <summary>Changes this sprite, text, image or rectangle instead of the one on the object itself.</summary>
    public Tween On(IEngineObject target)
    {
        if (!IsRunning) return this;
        item.Channel!.Require(target);
        item.Target = target;
        return this;
    }

    /// <summary>Called after each change, with the share of the distance.</summary>
    public Tween OnUpdate(Action<float> update)
    {
        if (IsRunning) item.Update = update;
        return this;
    }

    /// <summary>Called once, after the last value is set. A canceled tween never completes.</summary>
    public Tween OnComplete(Action action)
    {
        if (IsRunning) item.Completion = Callback.Of(action);
        return this;
    }

    public Tween OnComplete<T>(Action<T> action, T argument)
    {
        if (IsRunning) item.Completion = Callback.Of(action, argument);
        return this;
    }

    private Tween StartAt(Vector4 value)
    {
        if (IsRunning) (item.From, item.HasFrom) = (value, true);
        return this;
    }

    private Tween Play(int times, bool thereAndBack)
    {
        if (IsRunning) (item.Plays, item.ThereAndBack) = (times, thereAndBack);
        return this;
    }
}
