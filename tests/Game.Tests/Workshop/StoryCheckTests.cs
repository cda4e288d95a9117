using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

/// <summary>A story in which every word is valid, and what the check reports once one isn't.</summary>
public sealed class StoryCheckTests : IDisposable
{
    private const string Scene = """
        [
          { "name": "World", "components": [{ "type": "World" }], "children": [
            { "name": "Paths", "components": [{ "type": "PathProcessorBehaviour" }], "children": [
              { "name": "0", "components": [{ "type": "BezierPath", "points": [{ "position": [0, 0] }, { "position": [9, 0] }] }] } ] } ] },
          { "name": "Gate", "components": [{ "type": "Spawner" }] },
          { "name": "Yard", "components": [{ "type": "EnemiesPatrolZoneBehaviour", "playerName": "Enemies" }] },
          { "name": "Ford", "components": [{ "type": "Region" }] }
        ]
        """;

    private const string Story = """
        {
          "director": { "type": "Watchman", "packsFileName": "packs/few" },
          "objectives": { "nest": "KEY" },
          "events": {
            "Ambush": { "on": { "Region": "Ford" },
              "do": [{ "EnableComponent": "Triggers/Later:TriggerWithActions" }, { "SendPack": "Gate", "parameter": { "packId": 0, "patrolId": "Yard" } }] },
            "Later": { "enabled": false, "on": { "Time": 5 },
              "do": { "MissionCompleteObjective": "nest" } },
            "Answered": { "on": { "Time": 5 } }
          },
          "waves": { "Ambush": { "to": "Yard",
            "Gate": "p1/0 w9" } }
        }
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("story-check-").FullName;

    public StoryCheckTests()
    {
        StoryFile.Register();
        ContentNames.Check("text", static _ => true);
        ContentNames.Check("stage", static _ => true);
        Write("scenes", "told.json", Scene);
        Write("packs", "few.xml", """
            <waves>
              <pack><name>Mother</name><packvariation><wave><spawn><creep>EnemyFellwrightBlightMother</creep><max>1</max></spawn></wave></packvariation></pack>
              <pack><packvariation><wave><spawn><creep>fellwright/vilerunner</creep><max>1</max></spawn></wave></packvariation></pack>
            </waves>
            """);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("\"Ambush\": {", "\"Ambush\": {", "")]
    [InlineData("p1/0", "p2/0", "(12): Director (StageWaves): waves[0].sendings[0].orders: there is no pack 2")]
    [InlineData("p1/0", "Mother/0", "")]
    [InlineData("p1/0", "Motehr/0", "(12): Director (StageWaves): waves[0].sendings[0].orders: there is no pack \"Motehr\"")]
    [InlineData("p1/0", "fWegde/0", "(12): Director (StageWaves): waves[0].sendings[0].orders: there is no formation \"Wegde\"")]
    [InlineData("p1/0", "p1/1", "(12): Director (StageWaves): waves[0].sendings[0].orders: there is no path 1")]
    [InlineData("\"packId\": 0", "\"packId\": 3",
        "(6): Triggers/Ambush/Actions/SendPack (TriggerSendPackAction): parameter: there is no pack 3")]
    [InlineData("\"patrolId\": \"Yard\"", "\"patrolId\": \"Yrad\"",
        "(6): Triggers/Ambush/Actions/SendPack (TriggerSendPackAction): parameter.patrolId: there is no object \"Yrad\"")]
    [InlineData("\"patrolId\": \"Yard\"", "\"patrolId\": \"Ford\"",
        "(6): Triggers/Ambush/Actions/SendPack (TriggerSendPackAction): parameter: nobody finds the zone \"Ford\", because another object has the same name")]
    [InlineData("Objective\": \"nest\"", "Objective\": \"nset\"",
        "(8): Triggers/Later/Actions/MissionCompleteObjective (TriggerMissionCompleteObjectiveAction): objective: there is no goal \"nset\"")]
    [InlineData("\"waves\": { \"Ambush\"", "\"waves\": { \"Ambsuh\"", "(11): Director (StageWaves): waves[0].name: there is no event \"Ambsuh\"")]
    [InlineData("packs/few", "packs/fwe", "(2): Director (Watchman): packsFileName: there is no file \"packs/fwe.xml\"")]
    [InlineData("\"on\": { \"Region\": \"Ford\" }", "\"once\": true", "(5): Triggers/Ambush (TriggerWithActions): nothing raises this event")]
    [InlineData("{ \"EnableComponent\": \"Triggers/Later:TriggerWithActions\" }, ", "",
        "(7): Triggers/Later (TriggerWithActions): this event is off, and nothing switches it on")]
    [InlineData("\"Answered\": { \"on\": { \"Time\": 5 } }", "\"Answered\": { \"on\": { \"Time\": 5 } }, \"Unheard\": { \"on\": { \"Time\": 5 } }",
        "(9): Triggers/Unheard (TriggerEvent): nothing follows from this event")]
    [InlineData("\"Answered\"", "\"Answred\"", "(2): Director (Watchman): there is no event \"Answered\", which Hear answers")]
    [InlineData("\"type\": \"Watchman\"", "\"type\": \"Sleeper\"", "(2): Director (Sleeper): there is no object \"Bed\"")]
    [InlineData("\"type\": \"Watchman\"", "\"type\": \"Sleeper\"", "(2): Director (Sleeper): there is no pack \"Sheep\"")]
    [InlineData("\"type\": \"Watchman\"", "\"type\": \"Watchman\", \"showCreditsAfterComic\": true",
        "(2): Director (Watchman): victoryComic: nobody will see the credits: they come after a comic, and this victory has none")]
    [InlineData("\"type\": \"Watchman\"", "\"type\": \"Watchman\", \"stageId\": \"first\"",
        "(2): Director (Watchman): nobody can win this stage: no event, film or script says so")]
    [InlineData("\"type\": \"Watchman\"", "\"type\": \"Winner\", \"stageId\": \"first\"", "")]
    [InlineData("{ \"Time\": 5 },", "{ \"Checkpoint\": null },", "(7): Triggers/Later/Events (CheckpointTrigger#1): Control Point not configured.")]
    public void What_cant_work_is_named_with_its_line(string right, string wrong, string expected)
    {
        Assert.Contains(right, Story);
        Write("stories", "told.json", Story.Replace(right, wrong));
        var rules = new ContentRules();
        StoryRules.AddTo(rules, new CheckedContent(folder));
        VictoryCheck.AddTo(rules, new CheckedContent(folder));
        var problems = ContentCheck.Run(folder, rules).ConvertAll(problem => problem.ToString());
        if (expected.Length == 0) Assert.Empty(problems);
        else Assert.Contains("stories/told.json" + expected, problems);
    }

    [Fact]
    public void Two_places_of_one_name_and_units_that_dont_exist_are_found()
    {
        Write("stories", "told.json", Story);
        Write("scenes", "told.json", Scene.Replace("\"name\": \"Ford\", \"components\": [", "\"name\": \"Gate\",\n\"components\": [{ \"type\": \"Spawner\" },"));
        Write("packs", "few.xml", "<waves><pack><packvariation><wave>\n<spawn><creep>fellwright/vilerumner</creep><max>1</max></spawn></wave></packvariation></pack></waves>");
        var rules = new ContentRules();
        StoryRules.AddTo(rules, new CheckedContent(folder));
        Assert.Contains("scenes/told.json(8): Gate (Spawner): another Spawner is called \"Gate\" too", ContentCheck.Run(folder, rules).Select(p => p.ToString()));
        Assert.Equal(["packs/few.xml(2): there is no unit \"fellwright/vilerumner\""], new PackCheck(folder).Run().Select(p => p.ToString()));
    }

    private void Write(string kind, string file, string text) =>
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, kind)).FullName, file), text);

    internal sealed class Watchman : TriggerLogicCampaign
    {
        [TriggerEventHandler("Answered")]
        public void Hear(TriggerEvent answered) { }
    }

    internal sealed class Winner : TriggerLogicCampaign
    {
        [TriggerEventHandler("Answered")]
        public void Hear(TriggerEvent answered) => GenericLogic.Victory();
    }

    internal sealed class Sleeper : TriggerLogicCampaign
    {
        [NameOf(NameOfAttribute.SceneObject)] private const string Bed = "Bed";
        [NameOf(Pack.NameKind)] public const string Dream = "Sheep";

        public static string Place => Bed;
    }
}
