using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

public sealed class FrameClockTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void Trembling_frames_become_even_and_the_clock_stays_right(int rate)
    {
        var clock = new FrameClock { RefreshRate = rate };
        var random = new Random(1);
        double measured = 0, shown = 0, worst = 0;
        for (var i = 1; i <= 3000; i++)
        {
            // The display's real rate is never exactly its official one, and we notice its frames a little late.
            var noticed = (i / 0.999 + random.NextDouble() * 0.18) / rate;
            var even = clock.Smooth(noticed - measured);
            measured = noticed;
            shown += even;
            worst = Math.Max(worst, Math.Abs(even - 1.0 / rate));
        }

        Assert.InRange(worst, 0, 0.03 / rate);
        Assert.Equal(measured, shown, 0.004);
    }

    [Theory]
    [InlineData(0.5)] // the program was held up
    [InlineData(0.0105)] // a display with 95 frames per second
    public void Other_frames_last_as_long_as_they_did(double length)
    {
        var clock = new FrameClock();
        Assert.Equal(length * 10, Enumerable.Range(0, 10).Sum(_ => clock.Smooth(length)), 0.005);
    }
}
