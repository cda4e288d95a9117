using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class FeatureCheckTests
{
    private const string Early = """{ "type": "LevelSelectionFeature", "showBeforeCompleteStageAnimations": true }""",
        Rating = """{ "type": "LevelSelectionRateScreenFeature" }""", Late = """{ "type": "LevelSelectionFeature" }""",
        Silent = """{ "type": "MessagingManagerConfiguratorActionDelegate" }""";

    [Theory]
    [InlineData(Late, Silent)]
    [InlineData(Early, Silent, "the road waits until it is seen, but its MessagingManagerConfiguratorActionDelegate never tells that")]
    [InlineData(Rating, Silent, "the road waits until it is seen, but its MessagingManagerConfiguratorActionDelegate never tells that")]
    [InlineData(Early, """{ "type": "LevelSelectionFeatureAnimatorDelegate", "animator": ".", "hideAnimationName": "" }""")]
    [InlineData(Early, """{ "type": "LevelSelectionFeatureAnimatorDelegate", "animator": ".", "showAnimationName": "Mute", "hideAnimationName": "" }""",
        "the road waits until it is seen, but its LevelSelectionFeatureAnimatorDelegate never tells that")]
    [InlineData(Late, """{ "type": "LevelSelectionFeaturePlanetSpecialDelegate", "planetSpecialObject": "Guest" }""",
        "a PlanetSpecialExoskeletonMultipleImpl never tells that it has arrived or left")]
    [InlineData("""{ "type": "LevelSelectionSpecialStageUnlocked", "saveFlagOnShown": true, "checkSavegameFlag": "Seen" }""", Silent)]
    [InlineData("""{ "type": "LevelSelectionSpecialStageUnlocked", "saveFlagOnShown": true }""", Silent, "it is to be shown once, but names no flag to remember that")]
    public void What_would_hold_the_map_or_come_again_is_found(string feature, string look, params string[] mistakes)
    {
        GameLoop.Reset();
        var content = Directory.CreateTempSubdirectory("features").FullName;
        try
        {
            Directory.CreateDirectory(Path.Combine(content, "templates"));
            File.WriteAllText(Path.Combine(content, "templates", "news.json"), $$"""
                {
                  "components": [{{feature}}, {{look}}, { "type": "AnimationEventsDelegate" }, { "type": "StateAnimator", "states": [
                    { "name": "Show", "next": "Wait" },
                    { "name": "Wait", "calls": [{ "time": 0, "method": [".:AnimationEventsDelegate.OnAnimationCompleted", "Show"] }] },
                    { "name": "Mute", "calls": [{ "time": 0, "method": [".:AnimationEventsDelegate.OnAnimationCompleted", "Show"] }] }
                  ] }],
                  "children": [{ "name": "Guest", "components": [{ "type": "PlanetSpecialExoskeletonMultipleImpl" }] }]
                }
                """);
            var rules = new ContentRules();
            FeatureCheck.AddTo(rules, new CheckedContent(content));
            Assert.Equal(mistakes, ContentCheck.Run(content, rules).Select(static problem => problem.Message));
        }
        finally
        {
            Directory.Delete(content, recursive: true);
        }
    }
}
