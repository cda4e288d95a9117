using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Shows the area of a search, and the units that the world's register returns for it.</summary>
internal sealed class QuadTreeTargetableTeamSearchDebug : Component
{
    private const float Mark = 10;

    /// <summary>Used if no range is given.</summary>
    public Bounds bounds;
    public float range;
    [NameOf("player")] public string team = Players.PLAYER_1;

    private World world = null!;

    protected override void OnStart() => world = UniqueGameObjects.GetWorld()!;

    protected override void OnLateFrame()
    {
        if (!DebugLines.Shown) return;
        var centre = Transform.Position.ToVector2();
        var area = range > 0 ? Utils.BoundsFromRange(centre, range) : new Bounds(centre.ToVector3(), bounds.Size);
        DebugLines.Box(Rect.Between(area.Min.ToVector2(), area.Max.ToVector2()), Color.White);
        foreach (var found in world.GetQuadTree(team).Enumerator(area)) DebugLines.Ellipse(found.GetPosition(), new Vector2(Mark), Color.White);
    }
}
