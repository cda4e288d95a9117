using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>The values that a story sets for its stage: numbers, squads and towers.</summary>
public sealed class StorySettingsTests : IDisposable
{
    private const string Scene = """
        [
          { "name": "World", "components": [{ "type": "World" }] },
          { "name": "Player", "components": [{ "type": "CheckpointsPlayerEnabledActionsScript", "playerConfigData": "player" }] },
          { "name": "Yard" },
          { "name": "Base", "components": [{ "type": "CheckpointScript" }] }
        ]
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("story-settings-test-").FullName;

    public StorySettingsTests()
    {
        GameLoop.Reset();
        StoryFile.Register();
        WriteFile("scenes/told.json", Scene);
        WriteFile("templates/snipers.json", """{ "name": "ArmySniperSquad" }""");
        WriteFile("templates/minigun.json", """{ "name": "TowerMinigun", "components": [{ "type": "TowerScript" }] }""");
        WriteFile("data/player.json", """
            { "type": "PlayerConfigurationDataAsset", "templateActions": ["snipers", "minigun"], "squadsTemplates": ["snipers"] }
            """);
    }

    public void Dispose()
    {
        GameQuality.GameDifficulty = GameDifficulty.Normal;
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(GameDifficulty.Normal, 50)]
    [InlineData(GameDifficulty.Easy, 80)]
    public void A_stage_has_its_own_numbers(GameDifficulty difficulty, float energy)
    {
        Write("""
            "Easy": { "energy": "x1.6" },
            "energy": 50, "commandPoints": 2,
            "health": { "mineral_drone": 7 },
            "checkpoint_small.energySource": { "total": "x1.5", "extractionLowPerSec": 0 },
            "player.ranks.squadsLevelUpEnabled": true,
            "special_worm.initTime": { "a": 10, "b": 15 },
            "meteorite_big.impactAreaDamage": { "damageType": "Normal" }
            """);
        Log.ErrorsAreFatal = false; // there is no player
        Assets.OpenContent(folder);
        GameQuality.GameDifficulty = difficulty;
        Scenes.Load("told");
        GameLoop.Run(1);
        var (plain, own) = (GameSettings.CreateGameSettings(), GameSettings.CreateGameSettings());
        SceneObject.FindFirst<TriggerLogicCampaign>()!.numbers.ForEach(number => number.ApplyTo(own));
        Assert.Equal(energy, own.GetConfiguration("player").GetConfiguration("energy").GetFloat("startEnergy"));
        Assert.Equal((2, 2), (own.GetConfiguration("player").GetInt("startCommandPoints"), own.GetConfiguration("player").GetInt("totalCommandPoints")));
        Assert.Equal(7, own.GetConfiguration("mineral_drone").GetConfiguration("health").GetFloat("health"));
        Assert.Equal(1.5f * Crystals(plain).GetFloat("total"), Crystals(own).GetFloat("total"));
        Assert.Equal(0, Crystals(own).GetFloat("extractionLowPerSec"));
        Assert.Equal(Crystals(plain).GetFloat("extractionHighPerSec"), Crystals(own).GetFloat("extractionHighPerSec"));
        Assert.True(own.GetConfiguration("player").GetConfiguration("ranks").GetBool("squadsLevelUpEnabled", false));
        Assert.Equal("Normal", own.GetConfiguration("meteorite_big").GetConfiguration("impactAreaDamage").GetString("damageType"));
        Assert.Equal(15, own.GetConfiguration("special_worm").GetInterval("initTime").b);
    }

    [Theory]
    [InlineData("\"energy\": 50, \"allowed\": [\"ArmySniperSquad\", \"TowerMinigun\"], \"squads\": { \"ArmySniperSquad\": \"Yard\", \"lands\": 1 }", "")]
    [InlineData("\"enregy\": 50", "numbers[0]: the settings have no number \"enregy\"")]
    [InlineData("\"Easy\": { \"health\": { \"army_marnie\": 50 } }", "numbers[0]: the settings have no number \"army_marnie.health.health\"")]
    [InlineData("\"army_marine\": { \"health.helath\": 50 }", "numbers[0]: the settings have no number \"army_marine.health.helath\"")]
    [InlineData("\"army_marine.damage.structureDamageMultiplier\": \"x2\"",
        "numbers[0]: the tables have no single number \"army_marine.damage.structureDamageMultiplier\" to multiply")]
    [InlineData("\"energy\": \"much\"", "numbers[0]: a number belongs here, not much")]
    [InlineData("\"army_marine.unitSize\": \"Bgi\"", "numbers[0]: one of Small, Medium, Big, Huge, Tiny, Undefined belongs here, not Bgi")]
    [InlineData("\"army_marine.unitSize\": 3", "numbers[0]: one of Small, Medium, Big, Huge, Tiny, Undefined belongs here, not 3")]
    [InlineData("\"allowed\": [\"ArmySniperSquad\", \"TowerMinigum\"]", "enabledActions[1]: the player has no \"TowerMinigum\"")]
    [InlineData("\"squads\": { \"ArmySinperSquad\": \"Yard\" }", "firstSquads[0]: the player has no squad \"ArmySinperSquad\"")]
    [InlineData("\"squads\": { \"ArmySniperSquad\": \"Yrad\" }", "firstSquads[0].at: there is no object \"Yrad\"")]
    [InlineData("\"squads\": { \"ArmySniperSquad\": \"Yard\", \"lands\": 1, \"to\": \"World\" }", "firstSquads[0].to: who lands stays there")]
    [InlineData("\"towers\": { \"Base\": [\"TowerMinigun\", \"ArmySniperSquad\"] }", "firstTowers[0].towers: the player has no tower \"ArmySniperSquad\"")]
    [InlineData("\"towers\": { \"Yard\": \"TowerMinigun\" }", "firstTowers[0].at: \"Yard\" has no CheckpointScript")]
    [InlineData("\"cards\": { \"sniper\": \"soon\" }", "firstCards[0].delay: a number belongs here, not \"soon\"")]
    [InlineData("\"home\": \"Yard\"", "home: \"Yard\" has no CheckpointScript")]
    public void A_mistake_is_named_with_its_line(string settings, string problem)
    {
        Write(settings);
        Assert.Equal(problem.Length == 0 ? [] : [$"stories/told.json(2): Director (TriggerLogicCampaign): {problem}"], Check());
    }

    [Fact]
    public void A_list_is_refused()
    {
        Write("\"energy\": [50]");
        const string Expected = "a number, true, false, a word or a factor such as \"x1.5\" belongs here, not a list";
        Assert.Equal([$"stories/told.json(2): player.energy.startEnergy: {Expected}"], Check());
    }

    [Fact]
    public void A_stage_has_what_another_one_has_and_says_what_differs()
    {
        Write("\"energy\": 50, \"health\": { \"mineral_drone\": 7 }, \"allowed\": [\"ArmySniperSquad\"]");
        WriteFile("scenes/like.json", Scene);
        WriteFile("stories/like.json", """{ "director": { "type": "TriggerLogicCampaign" }, "settings": { "extends": "told", "energy": 80 } }""");
        Log.ErrorsAreFatal = false;
        Assets.OpenContent(folder);
        Scenes.Load("like");
        GameLoop.Run(1);
        var director = SceneObject.FindFirst<TriggerLogicCampaign>()!;
        Assert.Equal(["ArmySniperSquad"], director.enabledActions);
        Assert.Equal([80, 7], director.numbers.ConvertAll(static number => number.value));

        WriteFile("stories/like.json", """{ "director": { "type": "TriggerLogicCampaign" }, "settings": { "extends": "tolt" } }""");
        Assert.Equal(["stories/like.json(1): extends: there is no story \"tolt\" with settings"], Check());
    }

    [Fact]
    public void A_story_tells_what_another_one_tells_and_what_differs()
    {
        WriteFile("scenes/like.json", Scene);
        WriteFile("stories/told.json", """
            {
              "director": { "type": "TriggerLogicCampaign", "homeLostDelay": 7, "spawnHero": false }, "settings": { "energy": 50 },
              "events": { "Dawn": { "on": { "Time": 5 }, "do": { "Wait": 1 } }, "Noon": { "on": { "Time": 9 }, "do": { "Wait": 1 } } }
            }
            """);
        const string like = """{ "extends": "told", "director": { "homeLostDelay": 2 }, "events": { "Dawn": { "on": { "Time": 3 } } } }""";
        WriteFile("stories/like.json", like);
        Log.ErrorsAreFatal = false;
        Assets.OpenContent(folder);
        Scenes.Load("like");
        GameLoop.Run(1);
        var director = SceneObject.FindFirst<TriggerLogicCampaign>()!;
        Assert.Equal((2, false, 50), (director.homeLostDelay, director.spawnHero, director.numbers[0].value));
        var clocks = new List<TimeTrigger>();
        SceneObject.FindAll(clocks);
        Assert.Equal([3, 9], clocks.ConvertAll(static clock => clock.cooldown.total));

        WriteFile("stories/like.json", like.Replace("told", "tolt"));
        Assert.Contains("stories/like.json(1): extends: there is no story \"tolt\"", Check());
    }

    private static Configuration Crystals(Configuration settings) => settings.GetConfiguration("checkpoint_small").GetConfiguration("energySource");

    private IEnumerable<string> Check()
    {
        var content = new CheckedContent(GameFolders.Content);
        Assert.Empty(content.Settings.Run());
        var rules = new ContentRules();
        StageSettingsCheck.AddTo(rules, content);
        return ContentCheck.Run(folder, rules).Select(static problem => problem.ToString());
    }

    private void Write(string settings) => WriteFile("stories/told.json", $$"""
        { "director": { "type": "TriggerLogicCampaign" }, "settings": {
        {{settings}} } }
        """);

    private void WriteFile(string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
