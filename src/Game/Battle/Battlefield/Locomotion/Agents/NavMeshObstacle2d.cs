using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>A structure or barrier that units have to walk around. The hole in the ground follows its object.</summary>
public abstract class NavMeshObstacle2d : Component
{
    /// <summary>If false, units can walk through it.</summary>
    public bool carving = true;

    protected GroundObstacle Obstacle { get; private set; } = null!;

    /// <summary>Called when it is created and in every physics step.</summary>
    protected abstract void UpdateNavObstacleShape();

    protected override void OnCreate()
    {
        Obstacle = Object.AddComponentIfNotExist<GroundObstacle>();
        Obstacle.Enabled = false; // it stays so if this has been switched off before
        UpdateNavObstacleShape();
    }

    protected override void OnEnable() => Obstacle.Enabled = carving;

    protected override void OnDisable() => Obstacle.Enabled = false;

    protected override void OnPhysicsStep()
    {
        Obstacle.Enabled = carving;
        UpdateNavObstacleShape();
    }
}
