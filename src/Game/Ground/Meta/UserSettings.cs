namespace Quellmarch.Meta;

/// <summary>The player's settings on this computer. They are independent of the savegames and stay when one is deleted.</summary>
public interface UserSettings
{
    bool TutorialNotificationsEnabled { get; set; }
    bool SoundsMuted { get; set; }
    bool MusicMuted { get; set; }

    /// <summary>The latest news that the player has seen; "0" and an empty id before the first.</summary>
    string LastNewsDate { get; set; }
    string LastNewsId { get; set; }
    bool ShowButtonNewsNotification { get; set; }
    GraphicsQuality GraphicsQuality { get; set; }

    // Settings that other rooms own. Flags are stored as the numbers 1 and 0.
    bool HasKey(string key);
    void SaveStringValue(string key, string value);
    string LoadStringValue(string key, string defaultValue);
    void SaveIntValue(string key, int value);
    int LoadIntValue(string key, int defaultValue);
    void SaveBoolValue(string key, bool value);
    bool LoadBoolValue(string key, bool defaultValue);

    /// <summary>Null until the player chooses a language.</summary>
    Locale? Locale { get; set; }
    bool SocialAutoLogin { get; set; }

    /// <summary>False until the player has been asked.</summary>
    bool IsSocialAutoLoginSet { get; }
    bool UsedSavegameBackupOnce { get; set; }
    bool PushNotificationsPermissionRequested { get; set; }
    float SoundsVolume { get; set; }
    float MusicVolume { get; set; }

    /// <summary>Null until the player changes a key.</summary>
    string? HotkeysConfiguration { get; set; }
    bool DoubleClickOpensSquadMenu { get; set; }
    bool ShowHotkeyTooltips { get; set; }
    bool SmartCast { get; set; }
    float MaxCameraSpeedMultiplier { get; set; }
}
