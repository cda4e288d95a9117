namespace Quellmarch.Hud;

/// <summary>What a banner is about. It decides about its sign.</summary>
public enum NotificationType
{
    /// <summary>A goal, or anything else.</summary>
    None = 0,
    SquadLost,
    BaseLost,
    Energy,
}
