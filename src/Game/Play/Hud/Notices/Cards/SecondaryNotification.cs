using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>Something new that the player is told about once, such as a kind of enemy.</summary>
public readonly record struct SecondaryNotification(string id, SecondaryNotificationConfigurationData configuration);

/// <summary>An entry in settings/SecondaryNotificationSettings.json.</summary>
public readonly record struct SecondaryNotificationConfigurationData
{
    /// <summary>The beginning of its texts' keys.</summary>
    public string localizationKey { get; init; }

    /// <summary>One of <see cref="PauseNotificationTypes"/>.</summary>
    public string type { get; init; }

    /// <summary>If true, the explanation opens immediately, without a card.</summary>
    public bool showImmediately { get; init; }

    /// <summary>Shown on the card, and in the explanation.</summary>
    public SpriteHandle icon { get; init; }
    public SpriteHandle bigIcon { get; init; }

    /// <summary>If true, it is even shown to players who have already seen it.</summary>
    public bool alwaysShow { get; init; }

    public bool IsTutorialNotification => type == PauseNotificationTypes.Tutorial;
    public bool IsUnitNotification => type == PauseNotificationTypes.Unit;
    public bool IsTowerNotification => type == PauseNotificationTypes.Tower;
    public bool IsEnemyNotification => type is PauseNotificationTypes.Enemy or PauseNotificationTypes.EnemySpecial;
}
