using Quellmarch.Developer;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Developer;

public sealed class CountersTests : IDisposable
{
    public CountersTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [InlineData(1500, "999")]
    [InlineData(-3, "0")]
    [InlineData(45, "45")]
    public void Numbers_stay_between_their_ends(int number, string text)
    {
        var label = new SceneObject("Number").Add<FixedTwoDigitsLabel>();
        label.numberText = label.Object.Add<Label>();
        label.SetNumber(number);
        Assert.Equal(text, label.numberText.Text);
    }

    [Fact]
    public void The_frame_rate_is_real_at_any_speed_and_stays_in_a_pause()
    {
        var counter = new FrameRateAccumulatedCounter(0.016f);
        Time.Scale = 2;
        for (var i = 0; i < 10; i++) counter.Update(2 / 60f);
        Assert.Equal(60, counter.GetFPS());
        counter.Update(1); // a slow frame, then a pause
        for (var i = 0; i < 10; i++) counter.Update(0);
        Assert.Equal(2, counter.GetFPS());
    }
}
