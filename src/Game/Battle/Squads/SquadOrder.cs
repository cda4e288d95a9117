namespace Quellmarch.Squads;

/// <summary>
/// What a squad was told to do. It is the same object until the next order, also while the squad waits, makes a detour, steps aside or changes its
/// armor. So whoever remembers it can see whether the squad still follows it.
/// </summary>
public sealed class SquadOrder
{
    /// <summary>The player stopped the squad. It doesn't leave its place to help others.</summary>
    public bool IsToStay { get; init; }

    /// <summary>Null unless something is in its way. The squad's destination is then in front of that.</summary>
    public Delay? Delay { get; internal set; }

    internal double LastMoved { get; set; } = Time.Now; // or was told to; only during a delay
}

/// <summary>Why a squad can't go where it was sent.</summary>
/// <param name="Goal">Where it goes afterward.</param>
/// <param name="Gate">Lets it go on. Null if there is no way yet.</param>
public readonly record struct Delay(Vector2 Goal, Component? Gate);
