using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Benchmarks;

/// <summary>Taking an object of 3 objects and 30 components from its pool and returning it, compared with copying its template.</summary>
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
        var (taken, copies) = (new SceneObject[Copies], new SceneObject[Copies]);

        Figures.Compare(
            "Taking from the pool and returning", () =>
            {
                for (var i = 0; i < Copies; i++) taken[i] = PoolManager.Spawn(template)!;
                foreach (var o in taken) PoolManager.ReturnToPoolOrDestroy(o);
                GameLoop.Frame(0);
            },
            "Instantiate", () =>
            {
                for (var i = 0; i < Copies; i++) copies[i] = template.Instantiate();
            },
            tidy: () =>
            {
                foreach (var copy in copies) copy.DestroyNow();
                GameLoop.Frame(0);
            },
            Copies, limit: 0.3);
    }
}

/// <summary>A typical component of the game: some settings, a record, a reference, steps.</summary>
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
