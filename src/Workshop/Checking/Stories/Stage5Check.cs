using Quellmarch.Engine.Content;
using Quellmarch.Stages;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds ways around the doors of the fifth stage, and things that can't be reached when they are needed.</summary>
internal sealed class Stage5Check : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<TriggerLogicStage5>((director, review) =>
    {
        if (!review.IsScene) return;
        var (first, second) = (director.firstDoor.obstacle, director.secondDoor.obstacle);
        string[] outside =
            [.. director.switches.Select(static lever => lever.Object.Name), .. director.nestAnswers.Select(static answer => answer.nest.Object.Name)];
        string[] between = [director.locateDetonatorIndicator.Name], inside = [director.button.Object.Name];
        var ways = new StageWays(review, TriggerLogicStage5.HeroLanding, first, second);
        ways.MustReach(outside);
        ways.MustNotReach(first, between);
        ways.Open(first);
        ways.MustReach(between);
        ways.MustNotReach(second, inside);
        ways.Open(second);
        ways.MustReach(inside);
    });
}
