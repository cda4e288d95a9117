namespace Quellmarch.Workshop.Structures;

/// <summary>What a structure is doing in one drawing. Every number but the angle runs from 0 to 1.</summary>
public readonly record struct Moment()
{
    /// <summary>The place in a loop.</summary>
    public float Time { get; init; }

    /// <summary>How much of it stands.</summary>
    public float Built { get; init; } = 1;

    /// <summary>Doors, hatches, mouths.</summary>
    public float Open { get; init; }

    /// <summary>The strength of whatever it does: a shot, a birth, an alarm.</summary>
    public float Act { get; init; }

    /// <summary>How far its end has gone; 1 is the ruin that stays.</summary>
    public float Fall { get; init; }

    /// <summary>Where a gun points, in degrees: 0 to the right, 90 up the screen.</summary>
    public float Aim { get; init; }

    /// <summary>Up and down once a loop, from -1 to 1.</summary>
    public float Sway => MathF.Sin(Time * MathF.Tau);
}
