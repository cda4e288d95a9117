using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>A component that shapes the ground of its scene while it is switched on, and follows its object.</summary>
public abstract class GroundPiece : Component
{
    /// <summary>Game units that the object may move before the ground is built anew.</summary>
    private const float Slack = 1;

    private GroundShape? _shape;
    private Vector2 _place;

    private protected abstract int Area { get; }

    internal override void WentLive()
    {
        _shape = SceneGround.Add(this, Area);
        _place = new Vector2(float.NaN);
    }

    internal override void WentDown()
    {
        if (_shape is not null)
            SceneGround.Remove(this, _shape);
        _shape = null;
    }

    /// <summary>Brings the shape to where the object is now.</summary>
    internal void Follow()
    {
        if (_shape is null)
            return;
        var position = Transform.Position;
        var place = new Vector2(position.X, position.Y);
        if (!(Vector2.DistanceSquared(place, _place) <= Slack * Slack))
            _place = place;
        Draw(_shape, _place);
    }

    private protected abstract void Draw(GroundShape shape, Vector2 place);
}
