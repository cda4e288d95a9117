using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>The crowds that developers can try one by one: the cost of one more unit must not depend on how many there are.</summary>
internal static class LoadBenchmark
{
    private const int Few = 100, Many = 1000, Frames = 60;
    private const double Limit = 1.3;

    private static readonly long[] other = new long[1 << 23];

    public static void Run()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        TestScenes.Register();

        Compare("sprite", "many_sprites", 1, static count => BringSprites(count, tweens: 0));
        Compare("tween", "many_sprites", 1, static count => BringSprites(Few, count));
        Compare("weapon", "many_weapons", 8, static count => SceneObject.FindFirst<PerformanceParticleSpawnerScript>()!.SetWeapons(count));
        Compare("walking unit", "many_walkers", 1, static count =>
        {
            var walkers = SceneObject.FindFirst<PerformancePhysicsTestScript>()!;
            walkers.Bring(count);
            walkers.SendAll();
        });
        LookUp();
        GameLoop.Reset();
    }

    private static void BringSprites(int count, int tweens)
    {
        var sprites = SceneObject.FindFirst<PerformanceTestSceneScript>()!;
        (sprites.entitiesCount, sprites.runningTweens) = (count, tweens);
        sprites.Regenerate();
    }

    /// <summary>Alternates between the crowds, so that the machine's varying speed affects all of them.</summary>
    /// <param name="settling">Seconds until a crowd behaves steadily and nothing is left of the previous one.</param>
    private static void Compare(string what, string scene, float settling, Action<int> bring)
    {
        GameLoop.Reset();
        Scenes.Load("trials/measuring/" + scene);
        GameLoop.RunSeconds(1);
        int[] counts = [0, Few, Many];
        var turns = counts.Select(static _ => new List<double[]>()).ToArray();
        for (var turn = -Figures.Full(1, 0); turn < Figures.Full(9); turn++)
            for (var i = 0; i < counts.Length; i++)
            {
                bring(counts[i]);
                GameLoop.RunSeconds(settling);
                var times = Measure();
                if (turn >= 0) turns[i].Add(times); // in the first turn, code is still compiled
            }
        var (none, few, many) = (Typical(turns[0]), Typical(turns[1]), Typical(turns[2]));
        (few, many) = ((few - none) / Few, (many - none) / Many);
        Console.WriteLine(FormattableString.Invariant(
            $"A {what} among {Many}: {many:0.00} µs a frame; among {Few}: {few:0.00}; ratio {many / few:0.00}, {Figures.Judge($"A {what} among {Many}, compared with {Few}", many / few, Limit)}"));
    }

    /// <summary>The microseconds of each frame in one second.</summary>
    private static double[] Measure()
    {
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            DoOtherThings();
            var start = ThreadClock.Milliseconds;
            GameLoop.Run(1);
            times[i] = (ThreadClock.Milliseconds - start) * 1000;
        }
        return times;
    }

    /// <summary>
    /// The average of all frames, where each counts with its lowest time. So a volley that is
    /// fired once a second counts, but a hiccup doesn't.
    /// </summary>
    private static double Typical(List<double[]> turns) => Enumerable.Range(0, Frames).Average(i => turns.Min(turn => turn[i]));

    /// <summary>
    /// A small crowd would stay in the processor's caches from one frame to the next, and a large one wouldn't. So the caches are
    /// filled with something else for both.
    /// </summary>
    private static void DoOtherThings()
    {
        for (var i = 0; i < other.Length; i += 8) other[i]++;
    }

    private static void LookUp()
    {
        GameLoop.Reset();
        var o = new SceneObject("Sprite");
        o.Add<Sprite>();
        o.Add<ProfileGetComponentAllocationsBehaviour>();
        GameLoop.Run(60);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.Run(60);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"{ProfileGetComponentAllocationsBehaviour.Lookups} lookups of a component: {bytes} bytes, {Figures.Judge("Lookups of a component", bytes, 0, " bytes")}");
    }
}
