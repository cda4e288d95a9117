namespace Quellmarch.Game.Tests.Hud;

public sealed class ScreenPlanTests
{
    [Theory]
    [InlineData(100, 100, 100, 100)] // nothing is there
    [InlineData(-20, 650, 0, 650)] // off the screen
    [InlineData(850, 550, 850, 500)] // lower than the panel
    [InlineData(620, 690, 600, 690)] // to its left
    public void What_opens_below_a_panel_finds_the_nearest_free_place(float x, float y, float freeX, float freeY)
    {
        var panels = new List<Rect> { new(700, 600, 300, 200) };
        Assert.Equal(new Vector2(freeX, freeY), ScreenPlan.FindFreePlace(new Rect(x, y, 100, 100), new Vector2(1000, 800), panels));
    }
}
