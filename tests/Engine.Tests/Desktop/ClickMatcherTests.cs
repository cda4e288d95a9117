using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

public class ClickMatcherTests
{
    [Theory]
    [InlineData("1 0 0", "0 0 0", "0 1 0")] // a tap that the library didn't see
    [InlineData("1 0 0", "1 0 0", "0 0 0")] // an ordinary click
    [InlineData("1 0 0", "0 1 0", "0 0 0")] // noticed a frame later
    [InlineData("0 1 0", "1 0 0", "0 0 0")] // reported a frame later
    [InlineData("2 0 1 0", "1 0 0 0", "0 1 0 1")] // a click and two taps
    [InlineData("0 0 0 1 0", "1 0 0 0 0", "0 0 0 0 1")] // a press that was never reported hides no later tap
    public void Only_presses_that_were_not_noticed_are_missed(string reported, string noticed, string missed)
    {
        var matcher = new ClickMatcher();
        var seen = reported.Split(' ').Zip(noticed.Split(' '), (r, n) => matcher.Missed(int.Parse(r), n == "1"));
        Assert.Equal(missed, string.Join(' ', seen));
    }
}
