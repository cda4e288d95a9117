using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>A component that shapes the ground of its scene while it is switched on, and follows its object.</summary>
public abstract class GroundPiece : Component
{
    /// <summary>How far the object may move, in game units, before the ground is rebuilt.</summary>
    private const float Slack = 1;

    private GroundShape? shape, former;
    private Vector2 place;

    private protected abstract int Area { get; }

    internal override void WentLive()
    {
        shape = SceneGround.Add(this, Area, former);
        place = new Vector2(float.NaN);
    }

    internal override void WentDown()
    {
        if (shape is not null)
            SceneGround.Remove(this, shape);
        (former, shape) = (shape, null);
    }

    /// <summary>Moves the shape to where the object is now.</summary>
    internal void Follow()
    {
        if (shape is null) return;
        var position = Transform.Position;
        var place = new Vector2(position.X, position.Y);
        if (!(Vector2.DistanceSquared(place, this.place) <= Slack * Slack))
            this.place = place;
        Draw(shape, this.place);
    }

    private protected abstract void Draw(GroundShape shape, Vector2 place);
}
