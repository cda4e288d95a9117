namespace Quellmarch.Hud;

/// <summary>The subject of a banner, which decides its sign.</summary>
public enum NotificationType
{
    /// <summary>A goal, or anything that isn't listed here.</summary>
    None = 0,
    SquadLost,
    BaseLost,
    Energy,
}
