using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>What a banner says, in the player's language. How long it is shown makes it no other one.</summary>
public readonly record struct Notification(string title, string description)
{
    public NotificationType notificationType { get; init; }

    /// <summary>The goal of which it tells, if it does.</summary>
    public Objective? objective { get; init; }

    /// <summary>Seconds; the largest number keeps it until it is removed.</summary>
    public float duration { get; init; }

    public bool Equals(Notification other) =>
        notificationType == other.notificationType && description == other.description && title == other.title;

    public override int GetHashCode() => HashCode.Combine(notificationType, description, title);
}
