using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Counts how often its unit uses an attack.</summary>
internal abstract class AttackCounter : Component
{
    protected int uses;
    protected float time;

    public abstract ActionBehaviour Attack { get; }

    /// <summary>Uses per minute, according to the settings.</summary>
    public abstract float Meant { get; }

    /// <summary>Uses per minute since it was added.</summary>
    public float Measured => 60 * uses / time;

    /// <summary>The same without the time in which the unit was busy with something else.</summary>
    public virtual float Possible => Measured;

    protected override void OnPhysicsStep() => time += Time.Delta;
}
