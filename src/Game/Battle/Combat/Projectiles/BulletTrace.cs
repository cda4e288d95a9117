namespace Quellmarch.Combat;

/// <summary>The visible path of a shot. Positions contain the point on the ground and the height above it.</summary>
public abstract class BulletTrace : Component
{
    public abstract void Trace(Vector3 origin, Vector3 destination);

    /// <summary>Ends the trace in its own way and returns it to its pool.</summary>
    public abstract void DestroyTrace();
}
