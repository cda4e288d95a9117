using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class StoryTests : IDisposable
{
    private const string Scene = """
        [
          { "name": "World", "components": [{ "type": "Extent" }, { "type": "World" }] },
          {
            "name": "Places",
            "children": [
              { "name": "Ford", "position": [100, 0], "components": [{ "type": "Region", "range": 50 }] },
              { "name": "Ridge", "position": [-100, 0], "components": [{ "type": "PolygonCollider", "points": [[-20, -20], [20, -20], [20, 20], [-20, 20]] }] }
            ]
          },
          { "name": "Gate", "active": false },
          { "name": "Nest" },
          { "name": "Mine", "components": [{ "type": "Siren" }] }
        ]
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("story-test-").FullName;

    public StoryTests() => StoryFile.Register();

    public void Dispose()
    {
        Assets.OpenContent(GameFolders.Content);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_story_plays()
    {
        var siren = Begin("""
            {
              "events": {
                "Ambush": {
                  "once": true,
                  "on": { "Region": "Ford" },
                  "if": [{ "Active": "Nest" }, { "Not": { "Active": "Gate" } }],
                  "do": [
                    { "ActivateObject": "Gate" },
                    { "Wait": 2 },
                    { "Method": ["Mine:Siren.Howl", 2] },
                    { "IfThenElse": { "Method": "Mine:Siren.IsLoud" }, "then": { "Method": ["Mine:Siren.Howl", 100] }, "else": { "InvokeTrigger": "Calm" } }
                  ]
                },
                "Calm": { "do": { "Method": ["Mine:Siren.Howl", 10] } },
                "Ridge taken": { "on": { "Area": "Ridge" } },
                "Ridge left": { "on": { "Area": "Ridge", "type": "Leave" }, "loop": true, "eventCooldown": 0 },
                "Clock": { "on": { "Time": 1 }, "times": 2 },
                "Asleep": { "on": { "Time": 1 }, "enabled": false },
                "End": { "on": { "Time": 1 }, "if": { "Active": "Gate" }, "do": { "ActivateObject": "Ending" }, "once": true }
              },
              "cinematics": { "Ending": [{ "type": "Siren" }, [1, "Howl", 5], [2, "Mine:Siren.Howl", 1000]] }
            }
            """);
        var heard = new Listener();
        TriggerProcessorScript.GetTriggerProcessor()!.RegisterHandler(heard);
        GameLoop.RunSeconds(1.5);
        Assert.Equal(["Clock"], heard.Names);

        Field.AddUnit(Players.PLAYER_0, 100);
        var scout = Field.AddUnit(Players.PLAYER_0, -100, fill: t => new SceneObject("Body", t.Object).Add<BoxCollider>().Size = new Vector2(4));
        GameLoop.RunSeconds(1);
        Assert.True(SceneObject.Find("Gate") != null);
        Assert.Equal(0, siren.Loudness);
        scout.Transform.Place(new Vector3(-300, 0, 0));
        GameLoop.RunSeconds(3);
        Assert.Equal((1012, 5), (siren.Loudness, SceneObject.Find("Ending")!.Get<Siren>()!.Loudness));
        Assert.Equal(["Ambush", "Calm", "Clock", "Clock", "End", "Ridge left", "Ridge taken"], heard.Names.Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("{ \"Regoin\": \"Ford\" }", "{ \"Wait\": 1 }", "E: there is no Trigger \"Regoin\"")]
    [InlineData("{ \"Region\": \"Frod\" }", "{ \"Wait\": 1 }", "Triggers/E/Events (RegionTrigger#1): regionReference: there is no object \"Frod\"")]
    [InlineData("{ \"Region\": \"Ford\" }", "{ \"Wait\": \"long\" }", "Triggers/E/Actions/Wait (TriggerWaitAction): time: a number belongs here, not \"long\"")]
    [InlineData("{ \"Region\": \"Ford\" }", "{ \"Method\": \"Mine:Siren.Hwol\" }",
        "Triggers/E/Actions/Method (TriggerMethodAction): methodData: Siren has no public method \"Hwol\"")]
    [InlineData("{ \"Region\": \"Ford\" }", "{ \"Wait\": 1 }, \"once\": \"many\"", "E: \"once\" is true or false, not \"many\"")]
    [InlineData("{ \"Region\": \"Ford\" }", "{ \"ActivateObject\": null }",
        "Triggers/E/Actions/ActivateObject (TriggerActivateObjectAction): targetObject: must be set (SceneObject)")]
    public void A_mistake_is_named_with_its_line_in_the_story(string on, string action, string problem)
    {
        Write($"{{ \"events\": {{ \"E\": {{\n\"on\": {on}, \"do\": {action} }} }} }}");
        Assert.Equal([$"stories/told.json(2): {problem}"], ContentCheck.Run(folder).Select(p => p.ToString()));
    }

    [Theory]
    [InlineData("\"Gaet\": \"p0\"", "Director (StageWaves): waves[0].sendings[0].spawners[0]: there is no object \"Gaet\"")]
    [InlineData("\"Nest\": \"p0 w9/1\"", "E: \"Nest\" queues words such as Raid/0, Raid, p7/0, s0, fWedge/0 and w180, not \"w9/1\"")]
    public void A_mistake_in_the_waves_is_named_with_its_line(string queue, string problem)
    {
        Write($"{{ \"director\": {{ \"type\": \"TriggerLogicCampaign\" }}, \"waves\": {{\n\"E\": {{ {queue} }} }} }}");
        Assert.Equal([$"stories/told.json(2): {problem}"], ContentCheck.Run(folder).Select(p => p.ToString()));
    }

    [Fact]
    public void A_wave_on_a_route_has_all_its_ways()
    {
        Log.ErrorsAreFatal = false;
        Write("""
            {
              "director": { "type": "TriggerLogicCampaign" },
              "routes": { "Road": [{ "alive": "Nest", "Nest": 3 }, { "fallen": "Nest", "Mine": 4 }] },
              "waves": { "E": { "group": 2, "Road": "p0 w9 fWedge" } }
            }
            """);
        Open();
        var sendings = SceneObject.FindFirst<StageWaves>()!.waves[0].sendings;
        Assert.Equal([("p0/3 w9 fWedge/3", 2), ("p0/4 w9 fWedge/4", 2)], sendings.ConvertAll(static sending => (sending.orders, sending.group)));
    }

    [Theory]
    [InlineData("""{ "Actvie": "Nest" }""")]
    [InlineData("""{ "Not": { "Actvie": "Nest" } }""")]
    [InlineData("""{ "Not": { "Active": "Nset" } }""")]
    [InlineData("""{ "Not": { "Active": null } }""")]
    [InlineData("""[{ "Active": "Nest" }, { "Not": { "GroupCount": "one" } }]""")]
    public void An_event_whose_condition_is_damaged_never_fires(string condition)
    {
        Log.ErrorsAreFatal = false;
        Write($$"""
            {
              "events": {
                "Gate opens": { "on": { "Time": 0 }, "if": {{condition}}, "do": { "ActivateObject": "Gate" } },
                "Clock": { "on": { "Time": 0 }, "do": { "EnableComponent": "Triggers/Gate opens:TriggerWithActions" } }
              }
            }
            """);
        Open();
        GameLoop.RunSeconds(1);
        Assert.True(TriggerProcessorScript.GetTriggerProcessor()!.GetEvent("Clock")!.WasTriggered());
        Assert.True(SceneObject.Find("Gate") == null);
    }

    [Fact]
    public void Whatever_stands_in_a_story_the_scene_opens()
    {
        Log.ErrorsAreFatal = false;
        string[] right =
        [
            """{ "type": "TriggerLogicCampaign" }""", """{ "nest": "KEY" }""", "{}",
            """{ "Time": 1 }""", """{ "Active": "Nest" }""", """{ "Wait": 1 }""", """{ "Nest": "p0" }""", """[[0, "ShowHud"]]""",
            """{ "energy": 5 }""", """{ "ArmyMarineSquad": "Nest" }""",
        ];
        string[] odd = ["7", "\"x\"", "[]", "[[]]", "[null]", "[3, 4]", """{ "x": [{}] }""", """{ "": 1 }""", """{ "Not": { "then": 5 } }"""];
        for (var place = 0; place < right.Length; place++)
            foreach (var wrong in odd)
            {
                var p = right.ToArray();
                p[place] = wrong;
                Write($$"""
                    {
                      "director": {{p[0]}}, "objectives": {{p[1]}},
                      "events": { "E": {{p[2]}}, "F": { "on": {{p[3]}}, "if": {{p[4]}}, "do": {{p[5]}} } },
                      "waves": { "E": {{p[6]}} }, "cinematics": { "C": {{p[7]}} },
                      "settings": {{(place == 8 ? p[8] : $$"""{ "squads": {{p[9]}}, "health": {{p[9]}}, "allowed": {{p[9]}}, "player": {{p[9]}} }""")}}
                    }
                    """);
                Open();
                Assert.True(SceneObject.Find("Nest") != null);
            }
    }

    private void Open()
    {
        GameLoop.Reset();
        Assets.OpenContent(folder);
        Scenes.Load("told");
        GameLoop.Run(2);
    }

    private Siren Begin(string story)
    {
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
        Write(story);
        Assert.Empty(ContentCheck.Run(folder));
        Assets.OpenContent(folder);
        Scenes.Load("told");
        GameLoop.Run(1);
        return SceneObject.Find("Mine")!.Get<Siren>()!;
    }

    private void Write(string story)
    {
        foreach (var (kind, text) in new[] { ("scenes", Scene), ("stories", story) })
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, kind)).FullName, "told.json"), text);
    }

    private sealed class Listener : TriggerProcessorHandler
    {
        public List<string> Names { get; } = [];

        public void Handle(TriggerEvent triggerEvent) => Names.Add(triggerEvent.GetEventName());
    }

    internal sealed class Siren : Component
    {
        public int Loudness { get; private set; }

        public void Howl(int loudness) => Loudness += loudness;

        public bool IsLoud() => Loudness > 50;
    }
}
