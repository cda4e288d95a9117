using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class AnimatorCheckTests
{
    [Theory]
    [InlineData("OnOpenCompleted", "OnCloseCompleted")]
    [InlineData("OnCloseCompleted", "OnCloseCompleted", "openAnimationName: the state \"Open\" never calls WindowTransitionAnimatorImpl.OnOpenCompleted, for which the code waits")]
    [InlineData("OnOpenCompleted", null, "closeAnimationName: the animator has no state \"Close\"")]
    public void States_must_be_there_and_call_for_what_the_code_waits(string open, string? close, params string[] mistakes)
    {
        GameLoop.Reset();
        var content = Directory.CreateTempSubdirectory("animators").FullName;
        try
        {
            Directory.CreateDirectory(Path.Combine(content, "templates"));
            File.WriteAllText(Path.Combine(content, "templates", "window.json"), $$"""
                { "components": [{ "type": "WindowTransitionAnimatorImpl" }, { "type": "StateAnimator", "states": [{{State("Open", open)}}{{(close == null ? "" : "," + State("Close", close))}}] }] }
                """);
            var rules = new ContentRules();
            AnimatorCheck.AddTo(rules, new CheckedContent(content));
            Assert.Equal(mistakes, ContentCheck.Run(content, rules).Select(static problem => $"{problem.Field}: {problem.Message}"));
        }
        finally
        {
            Directory.Delete(content, recursive: true);
        }
    }

    private static string State(string name, string call) =>
        $$"""{ "name": "{{name}}", "calls": [{ "time": 0.1, "method": ".:{{nameof(WindowTransitionAnimatorImpl)}}.{{call}}" }] }""";
}
