using System.Diagnostics;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Measures frames. The display shows them evenly, but the measured times tremble; a time close to the display's own is taken for it,
/// and what that leaves over is paid back little by little, so that movement looks smooth and the clock stays right.
/// </summary>
internal sealed class FrameClock(int refreshRate)
{
    public const double Standard = 1.0 / 60;

    private readonly double even = 1.0 / refreshRate;
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double last;
    private double debt;

    public double NextFrame()
    {
        var now = watch.Elapsed.TotalSeconds;
        var measured = now - last;
        last = now;
        return Smooth(measured);
    }

    /// <summary>After a wait that was no frame.</summary>
    public void Restart()
    {
        last = watch.Elapsed.TotalSeconds;
        debt = 0;
    }

    internal double Smooth(double measured)
    {
        var due = measured + debt;
        var frames = Math.Round(due / even);
        if (frames < 1 || Math.Abs(due - frames * even) > even / 4)
        {
            debt = 0;
            return Math.Max(due, 0);
        }

        var smooth = frames * even;
        debt = due - smooth;
        return smooth;
    }
}
