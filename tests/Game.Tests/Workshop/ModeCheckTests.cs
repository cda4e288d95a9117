using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class ModeCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("mode-check-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("modes/storm", "stages_modo_01", "storm", "stages_modo_01", "modes/storm", "")]
    [InlineData("modes/calm", "stages_modo_01", "storm", "stages_modo_01", "modes/storm",
        "settings/StagesSettings.json(1): stages_modo_01: no rules in data/modes that data/AlternativeModes.json lists are for this stage")]
    [InlineData("modes/storm", "stages_modo_01", "strom", "stages_modo_01", "modes/storm",
        "data/modes/storm.json(1): stages_modo_01: there is no story \"strom\" with a director")]
    [InlineData("modes/storm", "stages_modo_01", "storm", "stages_modo_02", "modes/storm",
        "stories/storm.json(1): storm: its director must name the stage \"stages_modo_01\"")]
    [InlineData("modes/storm", "stages_modo_01", "storm", "stages_modo_01", "modes/calm",
        "stories/storm.json(1): storm: its director must name its rules: \"stageModeConfiguration\": \"modes/storm\"")]
    public void The_three_places_of_a_mode_name_each_other(string listed, string stage, string scene, string directed, string rules, string expected)
    {
        Write("settings/StagesSettings.json", """{ "stages": { "stages_campaign_01": {}, "stages_modo_01": {}, "stages_modo_02": { "hidden": true } } }""");
        Write("data/AlternativeModes.json", $$"""{ "missions": ["{{listed}}"] }""");
        Write("data/modes/storm.json", $$"""{ "stageId": "{{stage}}", "stage": "{{scene}}" }""");
        Write("stories/storm.json", $$"""{ "director": { "stageId": "{{directed}}", "stageModeConfiguration": "{{rules}}" } }""");
        Assert.Equal(expected, string.Join('\n', new ModeCheck(folder).Run()));
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
