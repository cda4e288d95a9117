using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

public sealed class FocusWatchTests
{
    [Theory]
    [InlineData("____________________", 0)] // a display that never gives the focus
    [InlineData("####__######__######", 0)] // to full screen and back
    [InlineData("####____________####", 1)] // in another program
    [InlineData("####_______##_______", 2)]
    public void Only_a_player_who_stays_away_has_left(string focus, int expected)
    {
        var watch = new FocusWatch();
        Assert.Equal(expected, focus.Select((mark, tenths) => watch.HasLeft(mark == '#', tenths / 10.0)).Count(static left => left));
    }
}
