using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class MapCheckTests
{
    private const string First = """{ "position": [0, 0] }, { "position": [100, 0] }""", Second = """{ "position": [100, 0] }, { "position": [200, 0] }""";

    [Theory]
    [InlineData("a b c", First, Second)]
    [InlineData("a c b", First, Second, "after the marker of a comes that of c, but in the campaign b", "after the marker of c comes that of b, but in the campaign nothing")]
    [InlineData("a b c", Second, First, "road 1 doesn't lead from a to b", "road 2 doesn't lead from b to c")]
    [InlineData("a b c", First, "", "road 2 doesn't lead from b to c")]
    [InlineData("a mute", First, "", "there is no text \"LEVEL_SELECT_MUTE_TITLE\"", "there is no text \"LEVEL_SELECT_MUTE_BRIEFING\"",
        "there is no text \"LEVEL_SELECT_MUTE_OBJECTIVE\"", "there is no text \"LEVEL_SELECT_MUTE_DEFEAT_CONDITION\"")]
    [InlineData("a bare", First, "", "the scene \"bare\" has no GameSceneConfiguration, so nobody would see how it ends")]
    public void Markers_follow_the_campaign_and_roads_lead_from_one_to_the_next(string stages, string road1, string road2, params string[] mistakes)
    {
        GameLoop.Reset();
        var content = Directory.CreateTempSubdirectory("map").FullName;
        try
        {
            Write("settings/StagesSettings.json", """
                { "stages": {
                    "a": { "localizationKey": "a" }, "b": { "localizationKey": "b" }, "c": { "localizationKey": "c" },
                    "mute": { "localizationKey": "mute", "specialMission": true }, "bare": { "localizationKey": "a", "specialMission": true }
                } }
                """);
            Write("scenes/bare.json", """[{ "name": "World" }]""");
            Write("templates/point.json", "{}");
            string[] roads = [.. new[] { road1, road2 }.Where(static road => road != "")
                .Select(static road => $$"""{ "name": "Road", "components": [{ "type": "BezierPath", "points": [{{road}}] }] }""")];
            var markers = stages.Split(' ').Select(static (stage, i) => $$"""
                { "name": "{{stage}}", "components": [
                    { "type": "RectTransform", "anchoredPosition": [{{i * 100}}, 0] }, { "type": "Button" }, { "type": "StageSelectionButtonScript", "stageId": "{{stage}}" }] }
                """);
            Write("templates/planet.json", $$"""
                {
                  "components": [{ "type": "RectTransform" }, { "type": "LevelSelectionProgressViewScript", "pointTemplate": "point", "parent": "." }],
                  "children": [{{string.Join(",", [.. roads, .. markers])}}]
                }
                """);

            var rules = new ContentRules();
            var progress = new ProgressCheck(content, new SettingsCheck(content));
            ContentNames.Check("stage", progress.HasStage); // otherwise those of the last check would count
            new MapCheck(content, progress, static key => !key.Contains("MUTE")).AddTo(rules);
            Assert.Equal(mistakes.Order(), ContentCheck.Run(content, rules).Select(static problem => problem.Message).Order());
        }
        finally
        {
            Directory.Delete(content, recursive: true);
        }

        void Write(string file, string text)
        {
            var path = Path.Combine(content, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
    }
}
