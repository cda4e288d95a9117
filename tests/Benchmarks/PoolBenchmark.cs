using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

/// <summary>Taking an object of 3 objects and 30 components from its pool and returning it, beside copying its template.</summary>
internal static class PoolBenchmark
{
    private const int Copies = 50;

    public static void Run()
    {
        GameLoop.Reset();
        var template = Template.Build("unit", root =>
        {
            root.Add<PoolableBehaviour>();
            foreach (var o in (SceneObject[])[root, new("model", root), new("shadow", root)])
                while (o.Components.Count < 10) o.Add<Part>();
        });
        var copies = new SceneObject[Copies];

        var (instantiate, _) = Figures.Measure(
            () => { for (var i = 0; i < Copies; i++) copies[i] = template.Instantiate(); },
            () => { foreach (var copy in copies) copy.DestroyNow(); });

        var (reuse, bytes) = Figures.Measure(() =>
        {
            for (var i = 0; i < Copies; i++) copies[i] = PoolManager.Spawn(template)!;
            for (var i = 0; i < Copies; i++) PoolManager.ReturnToPoolOrDestroy(copies[i]);
            GameLoop.Frame(0);
        });
        var (spawn, _) = Figures.Measure(() =>
        {
            for (var i = 0; i < Copies; i++) copies[i] = PoolManager.Spawn(template)!;
        }, () =>
        {
            for (var i = 0; i < Copies; i++) PoolManager.ReturnToPoolOrDestroy(copies[i]);
            GameLoop.Frame(0);
        });
        var (ret, _) = Figures.Measure(() =>
        {
            for (var i = 0; i < Copies; i++) PoolManager.ReturnToPoolOrDestroy(copies[i]);
        }, () =>
        {
            GameLoop.Frame(0);
            for (var i = 0; i < Copies; i++) copies[i] = PoolManager.Spawn(template)!;
        });
        var list = new List<Poolable>();
        var (find, _) = Figures.Measure(() => { for (var i = 0; i < Copies; i++) { list.Clear(); copies[i].GetAllInChildren(list); } });
        var (off, _) = Figures.Measure(() => { for (var i = 0; i < Copies; i++) copies[i].SetActive(false); }, () => { for (var i = 0; i < Copies; i++) copies[i].SetActive(true); GameLoop.Frame(0); });
        var (on, _) = Figures.Measure(() => { for (var i = 0; i < Copies; i++) copies[i].SetActive(true); }, () => { GameLoop.Frame(0); for (var i = 0; i < Copies; i++) copies[i].SetActive(false); GameLoop.Frame(0); });
        var (restore, _) = Figures.Measure(() => { for (var i = 0; i < Copies; i++) Recycling.RestoreMarked(copies[i]); });
        Console.WriteLine($"find {find/Copies:0.000} on {on/Copies:0.000} off {off/Copies:0.000} restore {restore/Copies:0.000}");
        Console.WriteLine($"spawn {spawn/Copies} return {ret/Copies}");
        Figures.Print("take and return", reuse / Copies, "Instantiate", instantiate / Copies, 0.3);
        Console.WriteLine($"bytes allocated by taking and returning: {bytes / Copies:0}");
    }
}

/// <summary>A component as the game has hundreds of: some settings, a record, a reference, steps.</summary>
public sealed class Part : Component
{
    public float speed = 5;
    public int level;
    public string label = "unit";
    public Vector3 offset;
    public Foundation.Range range = new();
    public List<float> damage = [1, 2, 3];
    public Part? neighbour;

    protected override void OnFrame() => level++;
}
