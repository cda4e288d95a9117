using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Shows everything that F1 shows over a battle, and rebuilds the trees with smaller or larger nodes.</summary>
internal sealed class TreesTrial : Component
{
    private readonly List<QuadTreeTargetableDebugBehaviour> trees = [];
    private readonly bool linesBefore = DebugLines.Shown;

    protected override void OnStart()
    {
        DebugLines.Shown = true;
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the trees split from 2 units on", () => Rebuild(1));
        keys.Released(Key.Alpha2, "from 7 units on, as in battles", () => Rebuild(6));
    }

    protected override void OnDestroy() => DebugLines.Shown = linesBefore;

    private void Rebuild(int minSplitSize)
    {
        trees.Clear();
        SceneObject.FindAll(trees);
        foreach (var tree in trees)
        {
            tree.minSplitSize = minSplitSize;
            tree.ReloadQuadTree();
        }
    }
}
