using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

// Control points with many units on them.
internal static partial class WarBenchmark
{
    private const int Points = 30, UnitsOnPoint = 20;

    private static void MeasurePoints() => TellOne("A control point with many units", Points, 0.5, static () =>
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
        Toggle(isOn => points.ForEach(point => point.SetActive(isOn)));
        points.ForEach(static point => point.SetActive(true));
        GameLoop.RunSeconds(1);
        Figures.Require(points.TrueForAll(static taken => taken.Get<CapturableScript>()!.IsCapturing()), "Nobody takes the points");
    });

    /// <summary>Compares the cost of a single thing with the budget of a single fighter.</summary>
    private static void TellOne(string what, int count, double most, Action play)
    {
        var (with, without) = BattleClock.Compare(play);
        var share = (with.Step - without.Step) / count * BareBattle.Fighters;
        Console.WriteLine(FormattableString.Invariant($"{what}: {share:0.00} of a fighter's budget, {Figures.Judge(what, share, most)}; ")
            + $"{(with.Bytes - without.Bytes) / measuredFrames} more bytes a frame");
    }
}
