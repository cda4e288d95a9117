namespace Quellmarch.Effects;

/// <summary>A point moved by forces. Its position contains the point on the ground and the height above it.</summary>
public sealed class Particle3d
{
    /// <summary>Only affects the next tick.</summary>
    public Vector3 force;
    public Vector3 velocity;
    public float maxSpeed;
    public float maxForce;
    public Vector3 position;

    /// <summary>The position on the screen.</summary>
    public Vector2 GetPosition2d() => position.ProjectFrom3d();

    public void Tick(float delta) => Tick(delta, maxForce, maxSpeed, ref force, ref velocity, ref position);

    internal static void Tick(float delta, float maxForce, float maxSpeed, ref Vector3 force, ref Vector3 velocity, ref Vector3 position)
    {
        velocity = (velocity + force.Limited(maxForce) * delta).Limited(maxSpeed);
        position += velocity * delta;
        force = Vector3.Zero;
    }
}

/// <summary>The same as a component of an object, for missiles and flying debris.</summary>
public sealed class Particle3dBehaviour : Component
{
    [NotAuthored] public Vector3 force;
    [NotAuthored] public Vector3 velocity;
    public float maxSpeed;
    public float maxForce;
    [NotAuthored] public Vector3 position;

    public void Tick(float delta) => Particle3d.Tick(delta, maxForce, maxSpeed, ref force, ref velocity, ref position);
}
