namespace Quellmarch.Combat;

/// <summary>Counts down and calls back once.</summary>
public sealed class TimeToLive
{
    private float timeToLive;

    public bool IsStarted { get; private set; }

    public Action? Action { get; set; }

    public void Start(float seconds)
    {
        timeToLive = seconds;
        IsStarted = true;
    }

    /// <summary>Stops without calling back.</summary>
    public void Stop() => IsStarted = false;

    public void Update(float dt)
    {
        if (!IsStarted) return;
        timeToLive -= dt;
        if (timeToLive > 0) return;
        IsStarted = false;
        Action?.Invoke();
    }
}
