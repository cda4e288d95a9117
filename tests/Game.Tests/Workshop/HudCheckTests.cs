using Quellmarch.Engine.Interface;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class HudCheckTests
{
    [Fact]
    public void Panels_that_would_stand_still_are_found()
    {
        GameLoop.Reset();
        var panel = Template.Build("Panel", static o => o.Add<HudAnimationScript>().model = o);
        Assert.Equal(["model"], HudCheck.Run(panel).Select(problem => problem.Field));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("TOOLTIP_PAUSE", 0)]
    public void Buttons_that_dont_say_what_they_do_are_found(string description, int found)
    {
        GameLoop.Reset();
        var panel = Template.Build("Panel", o =>
        {
            o.Add<Button>();
            o.Add<HotkeyViewElementScript>().descriptionKey = description;
        });
        Assert.Equal(found, HudCheck.FindSilentButtons(panel).Count());
    }
}
