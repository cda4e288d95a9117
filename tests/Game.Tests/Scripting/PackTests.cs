using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>Follows packs from their file to units on the field.</summary>
public sealed class PackTests
{
    private readonly List<string> complaints = [];
    private readonly List<string> heard = [];
    private readonly World world;
    private readonly Spawner spawner;

    public PackTests()
    {
        world = new Field().World;
        var creeps = new SceneObject(UniqueGameObjects.CREEP_SPAWNER_ID).Add<CreepSpawnerBehaviour>();
        creeps.unitTemplateProvider = new Barrack();
        spawner = new SceneObject("Gate").Add<Spawner>();
        spawner.EventPackInstanceSpawnStarted.Add((_, number) => heard.Add($"{number} begins"));
        spawner.EventObjectSpawned.Add((_, number, unit) => heard.Add($"{number} {unit.Name}"));
        spawner.EventPackInstanceSpawnCompleted.Add((_, number) => heard.Add($"{number} ends"));
    }

    [Theory]
    [InlineData("", "A0 C0 C0.2 A0.5 A1 B2")] // merged waves begin at the same time
    [InlineData("<interval>60</interval>", "A0 A0.5 A1 B2 | C0 C0.2")]
    public void Times_in_a_file_are_frames(string interval, string expected)
    {
        var packs = Parse($"""
            <waves><pack><packvariation>
              <wave>
                <spawn><creep>A</creep><max>3</max><interval>15</interval><interval_next>30</interval_next></spawn>
                <spawn><creep>B</creep><max>1</max></spawn>
                <interval>30</interval>
              </wave>
              <wave>{interval}<spawn><creep>C</creep><max>2</max><interval>6</interval></spawn></wave>
            </packvariation></pack></waves>
            """);
        var waves = packs[0].packVariation[0].gameWaves;
        Assert.Equal(1, waves[0].time, 0.0001);
        Assert.Equal(expected, string.Join(" | ", waves.Select(wave => string.Join(' ', wave.spawns.Select(spawn => $"{spawn.creep}{spawn.time:0.###}")))));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_wave_can_wait_for_a_nest_to_fall()
    {
        WaveSending before = new() { alive = [spawner] }, afterwards = new() { fallen = [spawner] };
        Assert.Equal((true, false), (before.IsDue, afterwards.IsDue));
        spawner.Object.DestroyNow();
        Assert.Equal((false, true), (before.IsDue, afterwards.IsDue));
    }

    [Fact]
    public void Mistakes_in_a_file_are_named_with_their_line_and_leave_the_others_in_place()
    {
        var packs = Parse("""
            <waves>
              <pack><id>1</id><packvariation><wave><spawn><creep>A</creep><max>many</max><interval>-9</interval></spawn></wave></packvariation></pack>
              <pack></pack>
              <pack><packvariation><wave><spwan/><spawn><max>2</max><max>3</max></spawn></wave></packvariation></pack>
              <pack><packvariation><wave><spawn><creep>A</creep><max>1</max></spawn></wave></packvariation></pack>
            </waves>
            """);
        Assert.Equal("A", packs[3].packVariation[0].gameWaves[0].spawns.Single().creep);
        Assert.Equal(
        [
            "test.xml(2): pack: its id must be 0, its place in the file, or be left out",
            "test.xml(2): max: a whole number from 0 belongs here, not \"many\"",
            "test.xml(2): interval: a whole number from 0 belongs here, not \"-9\"",
            "test.xml(3): pack: <packvariation> is missing",
            "test.xml(4): spwan: <wave> has no such element",
            "test.xml(4): max: <spawn> has it already",
            "test.xml(4): spawn: <creep> is missing",
        ], complaints);
        Assert.Empty(Parse("<waves><pack>"));
        Assert.StartsWith("test.xml(1): ", complaints[^1]);
    }

    [Fact]
    public void A_spawner_works_through_its_requests_one_after_the_other()
    {
        var first = Send("A", "B");
        spawner.Delay(2);
        var second = Send("C");
        GameLoop.RunSeconds(1);
        Assert.Equal([$"{first} begins", $"{second} begins", $"{first} A", $"{first} B", $"{first} ends"], heard);
        GameLoop.RunSeconds(2);
        Assert.Equal([$"{second - 1} ends", $"{second} C", $"{second} ends"], heard[5..]);
        Assert.False(spawner.IsSpawning());
        Assert.Equal(["A", "B", "C"], world.GetPlayerUnits(Players.PLAYER_1).Select(unit => unit.Object.Name));
    }

    [Fact]
    public void Whoever_comes_in_between_neither_ends_a_pack_nor_belongs_to_it()
    {
        var pack = new Pack("rows", [new PackVariation([new Wave(0, [new("A", 0, Utils.NO_SUBPATH), new("A", 0.5f, Utils.NO_SUBPATH)]),
            new Wave(0.5f, [new("B", 0, Utils.NO_SUBPATH)])])]);
        var (number, attack) = (spawner.StartPack(pack), new SpawningEnemyGroup());
        attack.AddSpawningPack(spawner, number);
        GameLoop.RunSeconds(0.2);
        var scouts = spawner.StartPackFirst(Pack("C"), "nowhere");
        GameLoop.RunSeconds(2);
        Assert.Equal(["A", "B"], attack.EnemiesAlive.Select(static enemy => enemy.Object.Name).Distinct());
        Assert.Equal([$"{number} A", $"{scouts} begins", $"{number} A", $"{scouts} C", $"{scouts} ends", $"{number} B", $"{number} ends"], heard[1..]);
    }

    [Fact]
    public void A_unit_that_does_not_exist_keeps_no_other_from_coming()
    {
        var errors = 0;
        Log.Written.Add(Count);
        Send("nobody", "nobody", "A");
        GameLoop.RunSeconds(1);
        Log.Written.Remove(Count);
        Assert.Equal((1, 1), (errors, world.GetPlayerUnits(Players.PLAYER_1).Count));

        void Count(LogEntry entry) => errors += entry.Level == LogLevel.Error ? 1 : 0;
    }

    [Fact]
    public void A_group_ends_with_its_last_unit_whatever_becomes_of_it()
    {
        var group = new SpawningEnemyGroup();
        group.AddSpawningPack(spawner, Send("A", "B"));
        group.AddSpawningPack(spawner, spawner.StartPack(Pack("A"), 0, Utils.NO_PATH, null, onlyPatrol: false, 0));
        Assert.True(group.IsAlive());
        GameLoop.RunSeconds(1);
        var units = world.GetPlayerUnits(Players.PLAYER_1).ToArray();
        units[0].health!.Kill();
        Assert.True(group.IsAlive());
        PoolManager.ReturnToPoolOrDestroy(units[1].Object);
        GameLoop.Run(1);
        Assert.False(group.IsAlive());

        group.AddSpawningPack(spawner, Send("A"));
        spawner.Stop();
        Assert.False(group.IsAlive());
    }

    [Fact]
    public void A_formation_comes_all_at_once()
    {
        var formations = new SquadDefinitionsJsonProvider("test.json",
            "{ \"Pair\": [[\"A\", []], [\"B\", [-25, 15]],\n[\"C\", [1]]] }", problem => complaints.Add(problem.ToString()));
        Assert.Equal(["test.json(2): Pair: a member is written as [\"unit\", [x, y]]"], complaints);
        var number = spawner.SpawnWave(new FormationWave(spawner, formations.GetSquadDefinition("Pair")!));
        GameLoop.RunSeconds(1);
        Assert.Equal([$"{number} begins", $"{number} A", $"{number} B", $"{number} ends"], heard);
    }

    private static Pack Pack(params string[] creeps) =>
        new("test", [new PackVariation([new Wave(0, [.. creeps.Select(creep => new WaveSpawn(creep, 0, Utils.NO_SUBPATH))])])]);

    private int Send(params string[] creeps) => spawner.StartPack(Pack(creeps));

    private List<Pack> Parse(string text) => new PacksXMLParser("test.xml", problem => complaints.Add(problem.ToString())).Parse(text);

    internal sealed class Barrack : UnitTemplateProviderAsset
    {
        private readonly Dictionary<string, Template> templates = [];

        public override Template? GetUnitTemplate(string unitName)
        {
            if (unitName == "nobody") return null;
            if (templates.TryGetValue(unitName, out var known)) return known;
            return templates[unitName] = Field.UnitTemplate(Players.PLAYER_1, fill: unit =>
            {
                unit.Object.Name = unitName;
                unit.Object.Add<PoolableBehaviour>();
            });
        }
    }
}
