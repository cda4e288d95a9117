using System.Numerics;

namespace Quellmarch.Engine.Ground;

public enum ObstacleForm { Box, Capsule }

/// <summary>Takes ground away where its object stands; all sizes are mesh units, the box turns with the object.</summary>
public sealed class GroundObstacle : GroundPiece
{
    public ObstacleForm Form;

    /// <summary>Of the box: across and up.</summary>
    public Vector2 Size = Vector2.One;

    /// <summary>Of the capsule.</summary>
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
