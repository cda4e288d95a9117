using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Structures;

namespace Quellmarch.Benchmarks;

// Control points with many units on them.
internal static partial class WarBenchmark
{
    private const int Points = 30, UnitsOnPoint = 20;

    private static void MeasurePoints()
    {
        var bytes = 0L;
        var (with, without) = Figures.InTurns(() => MeasurePoints(out bytes));
        var cost = (with - without) / Points;
        Console.WriteLine(FormattableString.Invariant(
            $"A control point with {UnitsOnPoint} units: {cost * 1000:0.0} µs a physics step, ")
            + FormattableString.Invariant($"{BareBattle.JudgeOne("A control point with many units", cost, 0.5)}; {bytes / Frames} bytes a frame"));
    }

    /// <summary>The same units are there when the points are switched off.</summary>
    private static (double With, double Without) MeasurePoints(out long bytes)
    {
        BeginEmpty();

        var (point, soldier) = (Assets.LoadTemplate("structures/checkpoint")!, Assets.LoadTemplate("army/ranger")!);
        var points = new List<SceneObject>();
        for (var i = 0; i < Points; i++)
        {
            var place = new Vector3(-400 + i % 6 * 350, -200 + i / 6 * 280, 0);
            points.Add(point.Instantiate());
            points[i].Transform.Place(place);
            for (var j = 0; j < UnitsOnPoint; j++) PoolManager.Spawn(soldier)!.Transform.Place(place + new Vector3(j % 5 * 30 - 60, j / 5 * 25 - 40, 0));
        }
        GameLoop.Run(2);
        points.ForEach(static taken => taken.Get<CapturableScript>()!.SetCaptureCooldown(1000)); // for a long time
        GameLoop.RunSeconds(10);
        (var with, bytes) = MeasureSteps();
        Figures.Require(points.TrueForAll(static taken => taken.Get<CapturableScript>()!.IsCapturing()), "Nobody takes the points");
        points.ForEach(static taken => taken.SetActive(false));
        GameLoop.RunSeconds(1);
        return (with, MeasureSteps().Step);
    }

    /// <summary>The average, because a point only looks around now and then.</summary>
    private static (double Step, long Bytes) MeasureSteps()
    {
        var steps = StepClock.Instance.Steps;
        steps.Clear();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.Run(Frames);
        return (steps.Average(), GC.GetAllocatedBytesForCurrentThread() - bytes);
    }
}
