using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

/// <summary>Taking an object of 3 objects and 30 components from its pool and returning it, beside copying its template.</summary>
internal static class PoolBenchmark
{
    private const int Copies = 500;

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

        var (instantiate, _) = Figures.Measure(1, () =>
        {
            for (var i = 0; i < Copies; i++) copies[i] = template.Instantiate();
        });
        Clear(copies);

        var (reuse, bytes) = Figures.Measure(1, () =>
        {
            for (var i = 0; i < Copies; i++) copies[i] = PoolManager.Spawn(template)!;
            for (var i = 0; i < Copies; i++) PoolManager.ReturnToPoolOrDestroy(copies[i]);
            GameLoop.Frame(0);
        });
        Figures.Print("take and return", reuse / Copies, "Instantiate", instantiate / Copies, 0.3);
        Console.WriteLine($"bytes allocated by taking and returning: {bytes / Copies:0}");
    }

    private static void Clear(SceneObject[] copies)
    {
        foreach (var copy in copies) copy.DestroyNow();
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
