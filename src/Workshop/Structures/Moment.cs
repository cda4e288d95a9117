namespace Quellmarch.Workshop.Structures;

/// <summary>A structure's state in one drawing. Every number except the angle runs from 0 to 1.</summary>
public readonly record struct Moment()
{
    /// <summary>The position in a loop.</summary>
    public float Time { get; init; }

    /// <summary>How much of it is built.</summary>
    public float Built { get; init; } = 1;

    /// <summary>Doors, hatches, mouths.</summary>
    public float Open { get; init; }

    /// <summary>The strength of whatever it does: a shot, a birth, an alarm.</summary>
    public float Act { get; init; }

    /// <summary>How far its destruction has progressed; 1 is the ruin that stays.</summary>
    public float Fall { get; init; }

    /// <summary>Where a gun points, in degrees: 0 is to the right, 90 up the screen.</summary>
    public float Aim { get; init; }

    /// <summary>Up and down once per loop, from -1 to 1.</summary>
    public float Sway => MathF.Sin(Time * MathF.Tau);
}
