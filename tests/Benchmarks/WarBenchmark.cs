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
using Quellmarch.Settings;
using Quellmarch.Units;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>Units of both armies that fight endlessly, a hundred on each field of the same size.</summary>
internal static partial class WarBenchmark
{
    private const int UnitsPerArena = 100, FewUnits = 30;
    private const double MostForDrawing = 3;

    private static readonly int WarmUpSeconds = Figures.Full(60, 5), SecondsToFillPools = Figures.Full(300), Frames = Figures.Full(600, 60);

    public static void Run()
    {
        Prepare();
        var (bytes, seeingBytes) = (0L, 0L);
        var (middle, seeing) = Figures.InTurns(() =>
        {
            (var blind, bytes) = Measure(4);
            (var sighted, seeingBytes) = Measure(4, withFog: true);
            return (blind, sighted);
        });
        Console.WriteLine(FormattableString.Invariant(
            $"{4 * UnitsPerArena} fighting units: median physics step {middle:0.00} ms, {BareBattle.Judge($"{4 * UnitsPerArena} fighting units", middle, 1)}; {bytes / Frames} bytes a frame"));
        Console.WriteLine(FormattableString.Invariant(
            $"The same with sight and fog: {seeing:0.00} ms; the difference is {BareBattle.Judge("Sight and fog", seeing - middle, 0.25)}; {seeingBytes / Frames} bytes a frame"));
        MeasureOthers("machine_war", "machines", PlayerRace.Peripheroid);
        MeasureOthers("raad_war", "Raad", PlayerRace.Raad);
        MeasureSizes();
        MeasureUpgrades();
        MeasureSquads();
        MeasureHud();
        MeasureHands();
        MeasureEvents();
        MeasurePoints();
        MeasureTowers();
        MeasurePowers();
        MeasureTools();
        Draw();
        DrawFog();
        GameLoop.Reset();
    }

    /// <summary>
    /// The cost of one fighter must not depend on how many there are, up to the size of real battles. Larger ones outgrow the
    /// processor's caches.
    /// </summary>
    private static void MeasureSizes()
    {
        var (few, usual) = Figures.InTurns(static () => (CostOfOne(1, FewUnits), CostOfOne(4, FewUnits)));
        Console.WriteLine(FormattableString.Invariant(
            $"A fighter among {4 * FewUnits}: {usual:0.00} µs a physics step; among {FewUnits}: {few:0.00}; ratio {usual / few:0.00}, {Figures.Judge($"A fighter among {4 * FewUnits}, compared with {FewUnits}", usual / few, 1.3)}")
            + FormattableString.Invariant($"; among {4 * UnitsPerArena}: {CostOfOne(4, UnitsPerArena):0.00}; among {16 * UnitsPerArena}: {CostOfOne(16, UnitsPerArena):0.00}"));

        static double CostOfOne(int arenas, int units) => Measure(arenas, units: units).Step * 1000 / (arenas * units);
    }

    public static void RunBosses()
    {
        Prepare();
        Measure(4); // the first measurement would include code that isn't fully compiled yet
        MeasureBosses();
        GameLoop.Reset();
    }

    public static void RunHeroes()
    {
        Prepare();
        MeasureHeroes();
        GameLoop.Reset();
    }

    private static void Prepare()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        SpriteNames.Register();
    }

    private static (double Step, long Bytes) Measure(
        int arenas, bool withFog = false, string[]? soldiers = null, bool upgraded = false, Others? others = null, int units = UnitsPerArena)
    {
        Begin(arenas, withFog, soldiers, upgraded, others, units);
        GameLoop.RunSeconds(WarmUpSeconds);
        var clock = StepClock.Instance;
        clock.Steps.Clear();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.Run(Frames);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        clock.Steps.Sort();
        return (clock.Steps[clock.Steps.Count / 2], bytes);
    }

    /// <summary>Enemies of other factions instead of insects. Now and then a pool still grows; all other frames must allocate nothing.</summary>
    private static void MeasureOthers(string war, string name, PlayerRace race)
    {
        Scenes.Load(war);
        GameLoop.Run(1);
        var others = new Others(SceneObject.Find("Invaders")!.Get<WarArmy>()!.kinds, race);
        var (insects, step) = Figures.InTurns(() => (Measure(4).Step, Measure(4, others: others).Step));
        GameLoop.RunSeconds(SecondsToFillPools);
        var allocating = 0;
        for (var i = 0; i < Frames; i++)
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Run(1);
            if (GC.GetAllocatedBytesForCurrentThread() != bytes) allocating++;
        }
        Console.WriteLine(FormattableString.Invariant(
            $"Against {name}: {step:0.00} ms, against insects {insects:0.00}; the difference is {BareBattle.Judge($"Fighting {name} instead of insects", step - insects, 0.5)}; {allocating} of {Frames} frames allocate"));
    }

    /// <summary>The HUD and a bar over every unit, compared with a physics step of the same battle.</summary>
    private static void MeasureHud()
    {
        var (bytes, wounded) = (0L, 0);
        var (with, without) = Figures.InTurns(() => MeasureHud(out bytes, out wounded));
        Console.WriteLine(FormattableString.Invariant(
            $"HUD and bars of {wounded} wounded: {with - without:0.00} ms a frame, {BareBattle.Judge("HUD and health bars", with - without, 0.2)}; {bytes} bytes a frame"));
    }

    private static (double With, double Without) MeasureHud(out long bytes, out int wounded)
    {
        Begin(4);
        var hud = Assets.LoadTemplate("hud/GameCanvas")!.Instantiate();
        GameLoop.RunSeconds(WarmUpSeconds);
        var units = UniqueGameObjects.GetWorld()!.GetAllUnits().Where(unit => unit.IsAlive()).ToList();
        foreach (var unit in units) unit.health!.SetFactor(0.5f);
        GameLoop.RunSeconds(0.5);

        Time.Scale = 0; // then a frame consists only of what follows other things
        (var with, bytes) = MeasureFrame();
        hud.DestroyNow();
        foreach (var unit in units) unit.Get<HealthBarOwnerScript>()!.Enabled = false;
        var (without, _) = MeasureFrame();
        wounded = units.Count;
        return (with, without);
    }

    private static (double Milliseconds, long Bytes) MeasureFrame(Action<int>? before = null)
    {
        GameLoop.Run(60);
        var times = new List<double>(Frames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
        {
            before?.Invoke(i);
            var start = ThreadClock.Milliseconds;
            GameLoop.Run(1);
            times.Add(ThreadClock.Milliseconds - start);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        times.Sort();
        return (times[Frames / 2], bytes / Frames);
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

        var (ours, bare) = (new List<double>(), new List<double>());
        var loop = new BareDrawing(sprites);
        for (var i = 0; i < Figures.Full(200); i++)
        {
            var start = ThreadClock.Milliseconds;
            Picture.Build();
            window.Show();
            ours.Add(ThreadClock.Milliseconds - start);
            Raylib_cs.Raylib.EndDrawing();
            start = ThreadClock.Milliseconds;
            loop.Draw(); // the battle stands still too
            bare.Add(ThreadClock.Milliseconds - start);
            Raylib_cs.Raylib.EndDrawing();
        }
        var (own, others) = (ours.Min(), bare.Min());
        Console.WriteLine(FormattableString.Invariant(
            $"Drawing {sprites.Count} sprites of that battle: {own:0.00} ms until submitted; by bare calls: {others:0.00} ms; ratio {own / others:0.00}, {Figures.Judge("Drawing a battle, compared with bare calls", own / others, MostForDrawing)}"));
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
        Console.WriteLine(FormattableString.Invariant(
            $"Drawing a battle with fog: {with.Min():0.00} ms until submitted; without: {without.Min():0.00} ms; ratio {with.Min() / without.Min():0.00}"));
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
        StepClock.Instance.Join();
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

    /// <summary>Measures each physics step: it is the last system to hear that the frame has begun and that the step is over.</summary>
    private sealed class StepClock : EngineSystem
    {
        public static readonly StepClock Instance = new();
        public readonly List<double> Steps = new(4096);
        private double start;
        private bool joined;

        public void Join()
        {
            if (!joined) EngineSystems.Add(this);
            joined = true;
        }

        public override void BeginFrame() => start = ThreadClock.Milliseconds;

        public override void AfterPhysicsStep()
        {
            if (Steps.Count < Steps.Capacity) Steps.Add(ThreadClock.Milliseconds - start);
        }
    }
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

    private static readonly string[] Insects =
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
        theirs = others ?? Array.ConvertAll(Insects, name => Assets.LoadTemplate(name)!);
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
