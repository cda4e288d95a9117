using Quellmarch.Engine.Sound;

namespace Quellmarch.Engine.Tests.Sound;

public sealed class LimiterTests
{
    private const int Rate = 44100;

    /// <summary>Blasts at three times the maximum, between quiet tones that must come back unchanged.</summary>
    [Fact]
    public void Loud_moments_are_turned_down_and_quiet_ones_left_alone()
    {
        var mix = new float[Rate * 2 * 2];
        for (var i = 0; i < mix.Length; i++)
        {
            var isBlast = i / 2 is > Rate / 2 and < Rate / 2 + 4000;
            mix[i] = (isBlast ? 3 : 0.3f) * MathF.Sin(i / 2 * 440 * MathF.Tau / Rate);
        }
        var limiter = new Limiter();
        for (var start = 0; start < mix.Length; start += 882) limiter.Process(mix.AsSpan(start, Math.Min(882, mix.Length - start)));

        Assert.InRange(mix.Max(MathF.Abs), 0.9f, 0.95f);
        Assert.Equal(0.3f, mix[..Rate].Max(), 0.01f);
        Assert.Equal(0.3f, mix[^Rate..].Max(), 0.01f);
    }
}
