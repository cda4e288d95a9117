namespace Quellmarch.Developer;

/// <summary>The average number of frames a second in real time, whatever the speed of the game.</summary>
internal sealed class FrameRateAccumulatedCounter(float interval)
{
    private float updateInterval = interval, timeLeft = interval, accum;
    private int frames, fps;

    public void SetUpdateInterval(float seconds) => updateInterval = seconds;

    public int GetFPS() => fps;

    public void Update(float frameTime)
    {
        if (frameTime > 0)
        {
            timeLeft -= frameTime;
            accum += Time.Scale / frameTime;
            frames++;
        }
        if (timeLeft > 0 || frames == 0) return; // during a pause, the last number stays
        fps = (int)MathF.Round(accum / frames);
        (frames, accum) = (0, 0);
        timeLeft += updateInterval;
    }
}
