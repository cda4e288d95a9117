using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Benchmarks;

/// <summary>Copying a template of 3 objects and 30 components, compared with building the same by hand.</summary>
internal static class CopyBenchmark
{
    private const int Copies = 50;

    public static void Run()
    {
        GameLoop.Reset();
        var template = Template.Build("unit", root => Fill(root, new SceneObject("model", root), new SceneObject("shadow", root)));
        var (copied, built) = (new SceneObject[Copies], new SceneObject[Copies]);

        Figures.Compare(
            "Copying a template of 30 components", () =>
            {
                for (var i = 0; i < Copies; i++) copied[i] = template.Instantiate();
            },
            "building it by hand", () =>
            {
                for (var i = 0; i < Copies; i++)
                {
                    var root = built[i] = new SceneObject("unit");
                    Fill(root, new SceneObject("model", root), new SceneObject("shadow", root));
                }
            },
            tidy: () =>
            {
                foreach (var o in copied) o.DestroyNow();
                foreach (var o in built) o.DestroyNow();
                GameLoop.Frame(0);
            },
            Copies, limit: 2);
    }

    private static void Fill(params ReadOnlySpan<SceneObject> objects)
    {
        Part? last = null;
        foreach (var o in objects)
            for (var i = 0; i < 10; i++)
            {
                var part = o.Add<Part>();
                (part.speed, part.level, part.label, part.offset) = (3, 2, "soldier", new Vector3(1, 2, 3));
                (part.range.minRange, part.range.maxRange) = (4, 5);
                part.neighbour = last;
                last = part;
            }
    }
}
