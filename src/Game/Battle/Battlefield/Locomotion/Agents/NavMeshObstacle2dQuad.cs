using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>A rectangle that rotates with its object.</summary>
public sealed class NavMeshObstacle2dQuad : NavMeshObstacle2d
{
    /// <summary>Width and height in mesh units.</summary>
    public Vector2 size = Vector2.One;

    /// <summary>Sets the size as it appears on the screen.</summary>
    public void SetGameSize(float x, float y) => size = NavMesh2dUtils.ConvertTo3d(new Vector2(x, y));

    protected override void UpdateNavObstacleShape()
    {
        Obstacle.Form = ObstacleForm.Box;
        Obstacle.Size = size;
    }
}
