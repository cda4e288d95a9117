using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The text of a banner in the player's language. Banners that only differ in their duration count as equal.</summary>
public readonly record struct Notification(string title, string description)
{
    public NotificationType notificationType { get; init; }

    /// <summary>The goal that the banner is about, if any.</summary>
    public Objective? objective { get; init; }

    /// <summary>What a click on the banner shows and selects, if anything. For a goal, its marker is found without this.</summary>
    public SceneObject? place { get; init; }

    /// <summary>Finds the place anew at each look, in case a different one is better by then. Takes the place of <see cref="place"/>.</summary>
    public Func<SceneObject?>? findPlace { get; init; }

    /// <summary>It doesn't wait for other banners.</summary>
    public bool isUrgent { get; init; }

    /// <summary>In seconds. With the largest number, it stays until it is removed.</summary>
    public float duration { get; init; }

    public bool Equals(Notification other) =>
        notificationType == other.notificationType && description == other.description && title == other.title;

    public override int GetHashCode() => HashCode.Combine(notificationType, description, title);
}
