using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

public sealed class NavMeshObstacle2dCircle : NavMeshObstacle2d
{
    /// <summary>In mesh units.</summary>
    public float radius = 1;

    protected override void UpdateNavObstacleShape()
    {
        Obstacle.Form = ObstacleForm.Capsule;
        Obstacle.Radius = radius;
    }
}
