using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>The remaining time of a countdown in minutes and seconds. The countdown itself is updated by its owner.</summary>
[Requires(typeof(TimerViewScript))]
public sealed class TimerTextScript : Component
{
    private const int SecondsPerMinute = 60;

    public Label text = null!;
    public string timeFormat = "{0:D1}:{1:D2}";

    private TimerViewScript timerView = null!;
    private int shownSeconds = -1;
    private bool pause;

    /// <summary>Null if no timer is running.</summary>
    public Accumulator? Timer { get; private set; }

    /// <summary>In seconds; 0 when the time is up.</summary>
    public float Remaining => Timer == null ? 0 : Math.Max(Timer.total - Timer.current, 0);

    public void SetAccumulator(Accumulator? timer)
    {
        Timer = timer;
        UpdateTimer();
    }

    public void PauseTimer() => pause = true;

    public void ResumeTimer() => pause = false;

    /// <summary>Gives the player more time, or less.</summary>
    public void AddSeconds(int seconds)
    {
        if (Timer != null) Timer.current -= seconds;
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        if (Timer == null || timerView.IsHidden) return;
        var seconds = (int)Remaining;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        text.SetLocalizedText(string.Format(timeFormat, seconds / SecondsPerMinute, seconds % SecondsPerMinute));
    }

    protected override void OnCreate() => timerView = Get<TimerViewScript>()!;

    protected override void OnLateFrame()
    {
        if (!pause) UpdateTimer();
    }
}
