using Quellmarch.Battlefield;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Program;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>The busiest minutes of some stages, up to the film at the end. A scripted player has to get there first.</summary>
internal static class ClimaxBenchmark
{
    private const int LongestWay = 30 * 60; // seconds
    private const int FramesToSink = 120, FramesOfTurn = 180;
    private const double MostForTentacles = 1.2;

    private static readonly (string Stage, string What, Func<bool> HasBegun)[] fights =
    [
        ("Stage4", "The cannon charges", static () => ((TriggerLogicStage4)TriggerLogic.Current!).IsCharging),
        ("Stage5", "The button is taken", static () => SceneObject.Find("ArmySwitchFinal")!.Get<CapturableScript>()!.IsCapturing()),
        ("Stage9", "The eye's last minute", static () =>
            SceneObject.Find("FinalTrigger")!.Get<TimeTrigger>() is { Enabled: true } clock && clock.cooldown.total - clock.cooldown.current <= 60),
        ("Minigame4", "The last group is attacked from all sides", static () =>
            TriggerLogic.Current!.Get<StageWaves>()!.GetAttack("AreaTriggerMinigameFinalestart") != null),
        ("Minigame13", "The first valley's last wave, grown", static () => TriggerLogic.Current!.Get<StageWaves>()!.GetAttack("Base 3 at half") != null),
        ("Stage20", "The last ones come in the dark", static () => SceneObject.Find("Timetable")!.Get<DriversTimetable>()!.HasEnded),
    ];

    public static void Run()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        StoryFile.Register();
        TestScenes.Register();
        if (!Figures.IsRehearsal) CompilingAhead.CompileAll(); // as in the game, where it happens at the title
        foreach (var (stage, what, hasBegun) in fights)
        {
            PlayUntil(stage, hasBegun);
            Measure(what);
        }
        MeasureTentacles();
        GameLoop.Reset();
    }

    private static bool IsOn => !TriggerLogic.Current!.InCinematicMode && !GenericLogic.IsGameFinished;

    private static void PlayUntil(string stage, Func<bool> hasBegun)
    {
        GameLoop.Reset(1);
        GameQuality.GameDifficulty = GameDifficulty.Normal;
        Scenes.Load(stage);
        GameLoop.Run(1);
        StagePlayers.JoinWinner(stage);
        for (var second = 0; !hasBegun() && !Figures.IsRehearsal; second++)
        {
            if (second == LongestWay || GenericLogic.IsGameFinished) throw new InvalidOperationException($"{stage}: nobody gets there");
            GameLoop.RunSeconds(1);
        }
    }

    private static void Measure(string what)
    {
        var (times, bytes) = (new List<double>(), new List<long>());
        GC.Collect(); // a window does this before the battle
        do RunFrame(times, bytes);
        while (IsOn && !Figures.IsRehearsal);
        times.Sort();
        bytes.Sort();
        var (middle, slowest) = (times[times.Count / 2], times[^1]);
        Console.WriteLine(FormattableString.Invariant($"{what}, {times.Count} frames: median {middle:0.00} ms, slowest {slowest:0.0} ms, ")
            + FormattableString.Invariant($"{Figures.Judge($"Slowest frame: {what}", slowest / BareBattle.Slowness, StageBenchmark.Unfelt, " ms")}; ")
            + $"a steady frame allocates {bytes[bytes.Count / 2]} bytes");
    }

    /// <summary>
    /// While Vestral stirs, all the creatures in the water wake and sleep in turns, so that both measurements meet the same
    /// fight. There is a limit for what they add to a frame of the rules.
    /// </summary>
    private static void MeasureTentacles()
    {
        PlayUntil("Stage13", static () => ((TriggerLogicStage13)TriggerLogic.Current!).IsVestralStirring());
        var tentacles = new List<PeripheralTentacleMonsterController>();
        SceneObject.FindAll(tentacles);
        var (awake, asleep, bytes) = (new List<double>(), new List<double>(), new List<long>());
        for (var turn = 0; Figures.IsRehearsal ? turn < 2 : IsOn; turn++)
        {
            var areAwake = turn % 2 == 0;
            foreach (var tentacle in tentacles)
                if (areAwake) tentacle.Activate();
                else tentacle.Deactivate();
            GameLoop.Run(FramesToSink);
            for (var frame = 0; frame < FramesOfTurn && (IsOn || Figures.IsRehearsal); frame++)
                RunFrame(areAwake ? awake : asleep, areAwake ? bytes : []);
        }
        awake.Sort();
        asleep.Sort();
        bytes.Sort();
        var (with, without) = (awake[awake.Count / 2], asleep[asleep.Count / 2]);
        var verdict = Figures.Judge("Tentacles awake, compared with asleep", with / without, MostForTentacles);
        Console.WriteLine(FormattableString.Invariant($"{tentacles.Count} tentacles, {awake.Count} frames: median {with:0.00} ms, ")
            + FormattableString.Invariant($"asleep {without:0.00} ms; ratio {with / without:0.00}, {verdict}; ")
            + $"a steady frame allocates {bytes[bytes.Count / 2]} bytes");
    }

    private static void RunFrame(List<double> times, List<long> bytes)
    {
        var (start, before) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
        GameLoop.Run(1);
        var (time, allocated) = (ThreadClock.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - before);
        times.Add(time);
        bytes.Add(allocated);
    }
}
