using System.Numerics;
using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

public sealed class GameWindowTests
{
    [Theory]
    [InlineData(1600, 1000, 1920, 1080, true, 1600, 918)] // a laptop with 125 %
    [InlineData(1280, 800, 1920, 1080, true, 1280, 800)]
    [InlineData(1280, 800, 1280, 800, false, 1280, 800)] // a virtual display without any bars
    [InlineData(2560, 1600, 1920, 1080, false, 1632, 918)]
    public void The_first_window_leaves_room_for_its_title_and_the_systems_bars(
        float width, float height, float displayWidth, float displayHeight, bool hasBars, float expectedWidth, float expectedHeight) =>
        Assert.Equal(new Vector2(expectedWidth, expectedHeight), GameWindow.Fit(new(width, height), new(displayWidth, displayHeight), hasBars));
}
