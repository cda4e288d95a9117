using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>The crowds that developers can try one by one: what one more of them costs must not depend on how many there are.</summary>
internal static class LoadBenchmark
{
    private const int Few = 100, Many = 1000, WarmUpSeconds = 5, Frames = 600;
    private const double Limit = 1.3;

    public static void Run()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        TestScenes.Register();

        Compare("sprite", "many_sprites", static count => BringSprites(count, tweens: 0));
        Compare("tween", "many_sprites", static count => BringSprites(Many, count));
        Compare("weapon", "many_weapons", static count =>
        {
            var weapons = SceneObject.FindFirst<PerformanceParticleSpawnerScript>()!;
            for (var i = 0; i < count; i++) weapons.AddWeapon();
        });
        Compare("walking unit", "many_walkers", static count =>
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

    private static void Compare(string what, string scene, Action<int> bring)
    {
        MeasureFrame(scene, bring, Many); // the first to be measured would pay for code that isn't compiled to the end
        var none = MeasureFrame(scene, bring, 0);
        var (few, many) = (CostOfOne(Few), CostOfOne(Many));
        Console.WriteLine(FormattableString.Invariant(
            $"A {what} among {Many}: {many:0.00} µs a frame; among {Few}: {few:0.00}; ratio {many / few:0.00}, {Figures.Verdict(many <= Limit * few)} {Limit}"));

        double CostOfOne(int count) => (MeasureFrame(scene, bring, count) - none) * 1000 / count;
    }

    private static double MeasureFrame(string scene, Action<int> bring, int count)
    {
        GameLoop.Reset();
        Scenes.Load("trials/measuring/" + scene);
        GameLoop.RunSeconds(1);
        bring(count);
        GameLoop.RunSeconds(WarmUpSeconds);
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = ThreadClock.Milliseconds;
            GameLoop.Run(1);
            times[i] = ThreadClock.Milliseconds - start;
        }
        return times.Average();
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
        Console.WriteLine($"{ProfileGetComponentAllocationsBehaviour.Lookups} lookups of a component: {bytes} bytes, {Figures.Verdict(bytes == 0)} 0");
    }
}
