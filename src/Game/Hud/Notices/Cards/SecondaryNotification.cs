using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>Something new that the player is told of once, such as a kind of enemy.</summary>
public readonly record struct SecondaryNotification(string id, SecondaryNotificationConfigurationData configuration);

/// <summary>An entry of settings/SecondaryNotificationSettings.json.</summary>
public readonly record struct SecondaryNotificationConfigurationData
{
    /// <summary>Its texts begin with this.</summary>
    public string localizationKey { get; init; }

    /// <summary>One of <see cref="PauseNotificationTypes"/>.</summary>
    public string type { get; init; }

    /// <summary>The explanation opens by itself, without a card.</summary>
    public bool showImmediately { get; init; }

    /// <summary>On the card, and in the explanation.</summary>
    public SpriteHandle icon { get; init; }
    public SpriteHandle bigIcon { get; init; }

    /// <summary>Also to a player who knows it.</summary>
    public bool alwaysShow { get; init; }

    public bool IsTutorialNotification => type == PauseNotificationTypes.Tutorial;
    public bool IsUnitNotification => type == PauseNotificationTypes.Unit;
    public bool IsTowerNotification => type == PauseNotificationTypes.Tower;
    public bool IsEnemyNotification => type is PauseNotificationTypes.Enemy or PauseNotificationTypes.EnemySpecial;
}
