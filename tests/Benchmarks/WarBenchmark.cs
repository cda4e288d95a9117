using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Developer;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Program;
using Quellmarch.Settings;
using Quellmarch.Units;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>Units of both armies that fight endlessly, a hundred on each field of the same size.</summary>
internal static partial class WarBenchmark
{
    private const int UnitsPerArena = 100, FewUnits = 30;
    private const double MostForDrawing = 3;

    private static readonly int warmUpSeconds = Figures.Full(30, 5), secondsToFillPools = Figures.Full(300), measuredFrames = Figures.Full(600, 60);

    /// <summary>By the names under which <c>./bench</c> runs them alone.</summary>
    public static readonly (string Name, Action Run)[] Parts =
    [
        ("sight", MeasureSight),
        ("factions", MeasureOthers),
        ("sizes", MeasureSizes),
        ("upgrades", MeasureUpgrades),
        ("squads", MeasureSquads),
        ("hud", MeasureHud),
        ("hands", MeasureHands),
        ("events", MeasureEvents),
        ("points", MeasurePoints),
        ("towers", MeasureTowers),
        ("powers", MeasurePowers),
        ("tools", MeasureTools),
        ("drawing", Draw),
        ("drawing", DrawFog),
        ("heroes", MeasureHeroes),
        ("bosses", MeasureBosses),
    ];

    private static bool isPrepared;

    public static void Run(Action part)
    {
        if (!isPrepared) Prepare();
        isPrepared = true;
        part();
        GameLoop.Reset();
    }

    private static void Prepare()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        SpriteNames.Register();
        if (Figures.IsRehearsal) return;
        CompilingAhead.CompileAll(); // as in the game, where it happens at the title
        Begin(4);
        Figures.WarmUp(static () => GameLoop.RunSeconds(10));
    }

    /// <summary>Prints how much of a physics step's budget something costs in a battle, and judges it.</summary>
    /// <param name="play">See <see cref="BattleClock.Compare"/>.</param>
    private static (Cost With, Cost Without) Tell(string what, double most, Action play)
    {
        var (with, without) = BattleClock.Compare(play);
        Console.WriteLine(FormattableString.Invariant($"{what}: a physics step takes {with.Step:0.00} of its budget, otherwise {without.Step:0.00}; the difference is ")
            + FormattableString.Invariant($"{with.Step - without.Step:0.00}, {Figures.Judge(what, with.Step - without.Step, most)}; {(with.Bytes - without.Bytes) / measuredFrames} more bytes a frame"));
        return (with, without);
    }

    private static void Fight(bool withFog = false, string[]? soldiers = null, bool upgraded = false, Others? others = null)
    {
        Begin(4, withFog, soldiers, upgraded, others);
        GameLoop.RunSeconds(warmUpSeconds);
    }

    /// <summary>Measures the same battle in turns with something switched on and off.</summary>
    /// <param name="seconds">Until the battle has got used to the change.</param>
    private static void Toggle(Action<bool> change, double seconds = 1)
    {
        for (var slice = 0; slice < Figures.Full(6, 2); slice++)
        {
            var isOn = slice % 2 == 0;
            change(isOn);
            GameLoop.RunSeconds(seconds);
            if (isOn) BattleClock.With(measuredFrames);
            else BattleClock.Without(measuredFrames);
        }
    }

    private static void MeasureSight()
    {
        var (_, usual) = Tell("Sight and fog", 0.25, static () =>
        {
            Fight(withFog: true);
            BattleClock.With(measuredFrames);
            Fight();
            BattleClock.Without(measuredFrames);
        });
        Console.WriteLine(FormattableString.Invariant($"{4 * UnitsPerArena} fighting units: a physics step takes {usual.Step:0.00} of its budget, ")
            + $"{Figures.Judge($"{4 * UnitsPerArena} fighting units", usual.Step, 1)}; {usual.Bytes / measuredFrames} bytes a frame");
    }

    private static void MeasureOthers()
    {
        MeasureOthers("machine_war", "machines", PlayerRace.Peripheroid);
        MeasureOthers("raad_war", "Raad", PlayerRace.Raad);
    }

    /// <summary>Enemies of other factions instead of insects. Now and then a pool still grows; all other frames must allocate nothing.</summary>
    private static void MeasureOthers(string war, string name, PlayerRace race)
    {
        Scenes.Load(war);
        GameLoop.Run(1);
        var others = new Others(SceneObject.Find("Invaders")!.Get<WarArmy>()!.kinds, race);
        Tell($"Fighting {name} instead of insects", 0.5, () =>
        {
            Fight(others: others);
            BattleClock.With(measuredFrames);
            Fight();
            BattleClock.Without(measuredFrames);
        });
        Begin(4, others: others);
        GameLoop.RunSeconds(secondsToFillPools);
        Console.WriteLine($"  {CountAllocating(measuredFrames)} of {measuredFrames} frames allocate");
    }

    private static int CountAllocating(int frames)
    {
        var allocating = 0;
        for (var i = 0; i < frames; i++)
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Run(1);
            if (GC.GetAllocatedBytesForCurrentThread() != bytes) allocating++;
        }
        return allocating;
    }

    /// <summary>
    /// The cost of one fighter must not depend on how many there are, up to the size of real battles. Larger ones outgrow the
    /// processor's caches. What the battle costs without any isn't theirs. On a machine that others use too, the same game shows 1.0 to 1.5; if
    /// everybody looked at everybody, it would be 4.
    /// </summary>
    private static void MeasureSizes()
    {
        var ratio = CostOfOne(4) / CostOfOne(1);
        Console.WriteLine(FormattableString.Invariant($"A fighter among {4 * FewUnits}, compared with one among {FewUnits}: {ratio:0.00}, ")
            + Figures.Judge($"A fighter among {4 * FewUnits}, compared with {FewUnits}", ratio, 1.8));

        static double CostOfOne(int fields)
        {
            var (with, without) = BattleClock.Compare(() =>
            {
                Begin(4, units: FewUnits);
                var arenas = new List<Arena>();
                SceneObject.FindAll(arenas);
                Toggle(isOn =>
                {
                    for (var i = 0; i < arenas.Count; i++) arenas[i].SetOn(isOn && i < fields);
                }, seconds: 20);
            });
            return (with.Step - without.Step) / fields;
        }
    }

    /// <summary>The HUD and a bar over every unit.</summary>
    private static void MeasureHud()
    {
        var wounded = 0;
        var (with, without) = BattleClock.Compare(() =>
        {
            Fight();
            var hud = Assets.LoadTemplate("hud/GameCanvas")!.Instantiate();
            var units = UniqueGameObjects.GetWorld()!.GetAllUnits().Where(unit => unit.IsAlive()).ToList();
            foreach (var unit in units) unit.health!.SetFactor(0.5f);
            GameLoop.RunSeconds(0.5);
            wounded = units.Count;
            Time.Scale = 0; // then a frame consists only of what follows other things
            Toggle(isOn =>
            {
                hud.SetActive(isOn);
                foreach (var unit in units) unit.Get<HealthBarOwnerScript>()!.Enabled = isOn;
            });
        });
        TellFrame($"HUD and bars of {wounded} wounded", "HUD and health bars", with, without, 0.2);
    }

    private static void TellFrame(string sentence, string what, Cost with, Cost without, double most)
    {
        var more = with.Frame - without.Frame;
        Console.WriteLine(FormattableString.Invariant($"{sentence}: a frame takes {more:0.00} of a step's budget more than {without.Frame:0.00}, ")
            + $"{Figures.Judge(what, more, most)}; {(with.Bytes - without.Bytes) / measuredFrames} more bytes a frame");
    }

    /// <summary>The battle in a window, and the same sprites drawn with bare calls.</summary>
    private static void Draw()
    {
        using var window = new GameWindow("War", 1280, 800) { FixedFrames = true };
        Begin(4);
        Watch();
        GameLoop.RunSeconds(20);
        var sprites = new List<Sprite>();
        SceneObject.FindAll(sprites);
        sprites.RemoveAll(s => !s.Visible || s.Definition == null);

        var ratios = new List<double>();
        var loop = new BareDrawing(sprites);
        for (var i = 0; i < Figures.Full(200); i++)
        {
            var start = ThreadClock.Milliseconds;
            Picture.Build();
            window.Show();
            var ours = ThreadClock.Milliseconds - start;
            Raylib_cs.Raylib.EndDrawing();
            start = ThreadClock.Milliseconds;
            loop.Draw(); // the battle stands still too
            ratios.Add(ours / (ThreadClock.Milliseconds - start));
            Raylib_cs.Raylib.EndDrawing();
        }
        var ratio = Figures.Median(ratios);
        Console.WriteLine(FormattableString.Invariant($"Drawing {sprites.Count} sprites of that battle, compared with bare calls: {ratio:0.00}, ")
            + Figures.Judge("Drawing a battle, compared with bare calls", ratio, MostForDrawing));
    }

    /// <summary>The same moment of a battle, alternately with and without its fog.</summary>
    private static void DrawFog()
    {
        using var window = new GameWindow("Fog", 1280, 800) { FixedFrames = true };
        Begin(4, withFog: true);
        Watch();
        GameLoop.RunSeconds(20);
        var fog = FogOfWarTextureScript.Instance!;
        var (with, without) = (new List<double>(), new List<double>());
        for (var i = 0; i < Figures.Full(400, 2); i++)
        {
            fog.fogCamera.Enabled = fog.exploredCamera.Enabled = fog.TextureVisible = i % 2 == 0;
            var start = ThreadClock.Milliseconds;
            Picture.Build();
            window.Show();
            (i % 2 == 0 ? with : without).Add(ThreadClock.Milliseconds - start);
            Raylib_cs.Raylib.EndDrawing();
        }
        Console.WriteLine(FormattableString.Invariant($"Drawing a battle with fog, compared with one without: {Figures.Median(with) / Figures.Median(without):0.00}"));
    }

    private static void Watch()
    {
        var camera = new SceneObject(UniqueGameObjects.WORLD_CAMERA_ID).Add<Camera>();
        camera.Size = 2 * Arena.Height;
        camera.Transform.Position = new Vector3(Arena.Width / 2, Arena.Height / 2, 0);
    }

    /// <summary>The ground of four battles, without any units on it.</summary>
    private static void BeginEmpty()
    {
        Begin(4);
        var arenas = new List<Arena>();
        SceneObject.FindAll(arenas);
        arenas.ForEach(static arena => arena.Object.Destroy());
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetAllUnits()) PoolManager.ReturnToPoolOrDestroy(unit.Object);
    }

    private static void Begin(
        int arenas, bool withFog = false, string[]? soldiers = null, bool upgraded = false, Others? others = null, int units = UnitsPerArena)
    {
        GameLoop.Reset();
        GameQuality.GameDifficulty = GameDifficulty.Normal;
        var rows = (int)Math.Sqrt(arenas);
        Scenes.Register("arenas", () => Build(rows, withFog, soldiers, upgraded, others, Figures.Full(units, 10)));
        Scenes.Load("arenas");
        GameLoop.Run(1);
    }

    private static void Build(int rows, bool withFog, string[]? soldiers, bool upgraded, Others? others, int units)
    {
        ModifiersPoolSingleton.Init(); // as in every stage
        if (upgraded) new SceneObject("Upgrades").Add<EverythingBought>();
        new SceneObject("Settings").Add<ForceStageConfigurationScript>();
        var sprites = new SceneObject("Sprites");
        sprites.Add<SpriteSheetDataBehaviour>().spritesheetListPlist = "sheets/all";
        sprites.Add<AnimationsDataBehaviour>().animationsPlists = ["clips/all"];
        sprites.Add<SpriteResourceManager>();
        Assets.LoadTemplate("effects/EffectsController")!.Instantiate();
        var world = new SceneObject("World");
        world.Add<World>();
        if (others is { Race: PlayerRace.Peripheroid }) world.Add<PeripheralsDeadBodiesManager>();
        world.Add<ArenaBounds>().size = new Vector2(Arena.Width, Arena.Height) * rows;
        var (right, top) = (Arena.Width * (rows - .5f), Arena.Height * (rows - .5f));
        new SceneObject("Ground", world).Add<GroundArea>().Points.AddRange(
            [new(-Arena.Width / 2, -Arena.Height / 2), new(right, -Arena.Height / 2), new(right, top), new(-Arena.Width / 2, top)]);
        new SceneObject("Player").Add<ArmyPlayerController>().playerName = "Soldiers";
        var enemies = new SceneObject("Enemies").Add<PlayerControllerBase>();
        (enemies.playerName, enemies.race) = ("Enemies", others?.Race ?? PlayerRace.Fell);
        if (others is { Race: PlayerRace.Raad }) // some come through portals
            new SceneObject(UniqueGameObjects.CREEP_SPAWNER_ID).Add<CreepSpawnerBehaviour>().unitTemplateProvider =
                new UnitTemplateProviderFromResourcesAsset();
        if (withFog) Assets.LoadTemplate("fog/FogOfWar")!.Instantiate();
        for (var i = 0; i < rows * rows; i++)
        {
            var arena = new SceneObject("Arena").Add<Arena>();
            arena.Transform.Position = new Vector3(i % rows * Arena.Width, i / rows * Arena.Height, 0);
            arena.count = units / 2;
            if (soldiers != null) arena.soldierKinds = soldiers;
            (arena.others, arena.mostOthers) = (others?.Kinds, rows * rows * arena.count);
        }
    }

    /// <summary>The enemies that fight instead of insects.</summary>
    private sealed record Others(Template[] Kinds, PlayerRace Race);
}

public sealed class ArenaBounds : Component, WorldBoundsProvider
{
    public Vector2 size;

    public Bounds GetWorldBounds() => new(new Vector3((size - new Vector2(Arena.Width, Arena.Height)) / 2, 0), new Vector3(size, 0));
}

/// <summary>
/// Keeps two small armies fighting on a separate field. Fallen units are replaced behind their line. All of them walk to the
/// other line and back, because armies that stood still would soon be out of each other's reach and cost next to nothing.
/// </summary>
public sealed class Arena : Component
{
    public const float Width = 1200, Height = 800;
    private const float Line = 90, Depth = 50, Lanes = 6;

    private static readonly string[] insectTemplates =
        ["fellwright/vilerunner", "fellwright/spitterbug", "fellwright/vilerunner", "fellwright/fellplague", "fellwright/grimcrusher"];

    public int count;
    public Template[]? others; // instead of insects
    public int mostOthers; // on all fields together
    public string[] soldierKinds = ["army/recruit", "army/ranger", "army/recruit", "army/gunner", "army/sniper"];

    private readonly List<SceneObject?> soldiers = [], insects = [];
    private readonly List<SubpathNavigator> east = [], west = []; // one for each place in an army, so that only the game's own objects come and go
    private Template[] ours = [], theirs = [];

    protected override void OnStart()
    {
        ours = Array.ConvertAll(soldierKinds, name => Assets.LoadTemplate(name)!);
        theirs = others ?? Array.ConvertAll(insectTemplates, name => Assets.LoadTemplate(name)!);
        for (var i = 0; i < count; i++)
        {
            var middle = Transform.Position.ToVector2() + new Vector2(0, (i % Lanes + 0.5f) / Lanes * 600 - 300);
            var (left, right) = (middle - new Vector2(Line, 0), middle + new Vector2(Line, 0));
            east.Add(new SubpathNavigator(Loop(left, right), -1));
            west.Add(new SubpathNavigator(Loop(right, left), -1));
            soldiers.Add(null);
            insects.Add(null);
        }
    }

    protected override void OnPhysicsStep()
    {
        Fill(soldiers, ours, -Line, east);
        Fill(insects, theirs, Line - Depth, west, others == null ? int.MaxValue : mostOthers);
    }

    /// <summary>Its units leave with it. New ones come as soon as it is on again.</summary>
    public void SetOn(bool isOn)
    {
        Object.SetActive(isOn);
        if (isOn) return;
        foreach (var unit in soldiers.Concat(insects))
            if (unit != null) PoolManager.ReturnToPoolOrDestroy(unit);
    }

    private static Subpath Loop(Vector2 from, Vector2 to)
    {
        var lane = new Subpath([from, to]);
        lane.SetLoop(true);
        return lane;
    }

    /// <summary>Some units don't die but turn into another one, which continues the fight. Then one fewer has to be added.</summary>
    private static bool IsFull(int most)
    {
        if (most == int.MaxValue) return false;
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1))
            if (unit.IsAlive()) most--;
        return most <= 0;
    }

    private void Fill(List<SceneObject?> army, Template[] kinds, float line, List<SubpathNavigator> lanes, int most = int.MaxValue)
    {
        for (var i = 0; i < army.Count; i++)
        {
            if (army[i] != null && army[i]!.ActiveSelf) continue;
            if (IsFull(most)) return;
            var unit = army[i] = PoolManager.Spawn(kinds[i % kinds.Length]);
            unit!.Transform.Place(Transform.Position + new Vector3(line + Rng.Range(0f, Depth), Rng.Range(-300f, 300f), 0));
            GetFollowPath(unit).SetNavigator(lanes[i]);
        }
    }

    /// <summary>Soldiers wait for orders, so this lets them walk on their own.</summary>
    private static FollowPathBehaviour GetFollowPath(SceneObject unit)
    {
        var follow = unit.Get<FollowPathBehaviour>();
        if (follow != null) return follow;
        follow = unit.Add<FollowPathBehaviour>();
        unit.Get<ActionsBehaviour>()!.ReloadActions();
        return follow;
    }
}
