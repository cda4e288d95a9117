using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// Where its beams are.
public sealed partial class PeripheralBarrierScript
{
    /// <summary>True while the posts are raised.</summary>
    public bool IsShut => state == SwitchState.TurnedOn;

    /// <summary>Whether its beams only hurt machines.</summary>
    public bool IsOurs => nodes.Exists(static node => node.team == Players.PLAYER_0);

    /// <summary>The center of the middle beam.</summary>
    public Vector2 Middle => Beam((nodes.Count + 1) / 2) is var (from, to) ? (from + to) / 2 : default;

    public bool IsCrossedBy(GroundPath way)
    {
        for (var corner = 1; corner < way.Count; corner++)
            if (IsCrossed(way[corner - 1], way[corner])) return true;
        return false;
    }

    public bool IsCrossed(Vector2 start, Vector2 end)
    {
        for (var i = 1; i < nodes.Count; i++)
            if (Beam(i) is var (from, to) && AreApart(start, end, from, to) && AreApart(from, to, start, end)) return true;
        return false;
    }

    /// <summary>The nearest point on the beams.</summary>
    public Vector2 FindNearest(Vector2 place)
    {
        var nearest = new Vector2(float.PositiveInfinity);
        for (var i = 1; i < nodes.Count; i++)
        {
            var (from, to) = Beam(i);
            var along = Math.Clamp(Vector2.Dot(place - from, to - from) / Vector2.DistanceSquared(from, to), 0, 1);
            var point = Vector2.Lerp(from, to, along);
            if (Vector2.Distance(place, point) < Vector2.Distance(place, nearest)) nearest = point;
        }
        return nearest;
    }

    private (Vector2 From, Vector2 To) Beam(int post) => (nodes[post - 1].Transform.Position.ToVector2(), nodes[post].Transform.Position.ToVector2());

    /// <summary>True if the first two points are on different sides of the line through the last two.</summary>
    private static bool AreApart(Vector2 one, Vector2 other, Vector2 from, Vector2 to) => SideOf(one, from, to) * SideOf(other, from, to) < 0;

    private static float SideOf(Vector2 place, Vector2 from, Vector2 to) =>
        (to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X);
}
