namespace Quellmarch.Engine.Sound;

/// <summary>What becomes of a sound that somebody wants to play.</summary>
public enum SoundAnswer
{
    Plays,

    /// <summary>No group has that name now.</summary>
    Unknown,

    Muted,

    /// <summary>All voices of its group are playing.</summary>
    TooMany,

    /// <summary>The same sound has just started.</summary>
    TooSoon,
}
