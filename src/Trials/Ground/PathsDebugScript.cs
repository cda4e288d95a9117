using Quellmarch.Battlefield;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>Marks the points of a path in the developers' view. The black ones are inside an obstacle.</summary>
internal sealed class PathsDebugScript : Component
{
    private const float Size = 2;

    private Path path = null!;

    public void SetPath(Path path) => this.path = path;

    protected override void OnFrame()
    {
        if (!DebugLines.Shown || UniqueGameObjects.GetWorldCamera() is not { View: var view }) return;
        for (var lane = 0; lane < path.SubpathCount; lane++)
            foreach (var point in path.GetSubpath(lane).Points)
                if (view.Contains(point))
                    DebugLines.Box(Rect.Around(point, new Vector2(Size)), Colliders.OverlapPoint(point) == null ? Color.FromHex(0xff0000) : Color.Black);
    }
}
