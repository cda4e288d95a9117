using System.Numerics;

namespace Quellmarch.Engine.Ground;

public enum ObstacleForm { Box, Capsule }

/// <summary>Removes ground where its object is. All sizes are in mesh units. A box turns with its object.</summary>
public sealed class GroundObstacle : GroundPiece
{
    public ObstacleForm Form;

    /// <summary>The box's width and height.</summary>
    public Vector2 Size = Vector2.One;

    /// <summary>The capsule's radius.</summary>
    public float Radius = 1;

    private protected override int Area => AreaMask.NotWalkable;

    private protected override void Draw(GroundShape shape, Vector2 place)
    {
        if (Form == ObstacleForm.Box)
            shape.SetBox(place, Size, Transform.Angle);
        else
            shape.SetCapsule(place, Radius);
    }
}
