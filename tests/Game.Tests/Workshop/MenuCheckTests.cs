using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class MenuCheckTests
{
    [Fact]
    public void Buttons_need_a_place_of_their_own_and_pictures()
    {
        GameLoop.Reset();
        var template = Template.Build("Menu", static o =>
        {
            var menu = o.Add<QuickMenuManagerBehaviour>();
            foreach (var place in (int[])[3, 3, 38]) Add(place).lockedSprite = "known";
            Add(4).lockedSprite = "unknown";

            QuickMenuActionBehaviourAdapter Add(int place)
            {
                var action = o.Add<QuickMenuActionBehaviourAdapter>();
                action.buttonPosition = place;
                menu.actions.Add(action);
                return action;
            }
        });
        Assert.Equal(
        [
            "place 3 has a button already", "there is no place 38, they end with 37", "there is no sprite \"unknown\"",
        ], MenuCheck.Run(template, static sprite => sprite != "unknown").Select(static problem => problem.Message[(problem.Message.IndexOf(':') + 2)..]));
    }
}
