using Quellmarch.Engine.Storage;
using Quellmarch.Presentation;

namespace Quellmarch.Meta;

/// <summary>Uses the stored settings. All instances share the same data, so new ones can be created anywhere.</summary>
public sealed class UserSettingsPrefs : UserSettings
{
    private const string LocaleKey = "Quellmarch.languageId";
    private const string QualityKey = "Quellmarch.quality";
    private const string DifficultySelectedKey = "Quellmarch.difficultySelected";
    private const string NewsNotificationKey = "Quellmarch.showNewsButtonNotification";
    private const string SavegameBackupKey = "Quellmarch.usedSavegameBackupOnce";
    private const string PushNotificationsKey = "Quellmarch.PushNotificationsPermissionRequested";
    private const string TutorialNotificationsKey = "Quellmarch.tutorialNotificationsEnabled";
    private const string DoubleClickKey = "Quellmarch.ShowDoubleClickOpensSquadMenu";
    private const string HotkeyTooltipsKey = "Quellmarch.ShowHotkeyTooltips";
    private const string SmartCastKey = "Quellmarch.SmartCast";
    private const string NewsDateKey = "Quellmarch.lastNewsDate", NewsIdKey = "Quellmarch.lastNewsId";
    private const string CameraSpeedKey = "Quellmarch.MaxCameraSpeedMultiplierKey";
    private const string SocialAutoLoginKey = "Quellmarch.socialAutoLogin";
    private const string HotkeysKey = "Quellmarch.HotkeysKey";

    public Locale? Locale
    {
        get => StoredSettings.GetText(LocaleKey) is { Length: > 0 } code ? new Locale(code) : null;
        set => StoredSettings.SetText(LocaleKey, value?.GetLanguageCode() ?? "");
    }

    public bool SoundsMuted { get => AudioSettings.SoundsMuted; set => AudioSettings.SoundsMuted = value; }
    public bool MusicMuted { get => AudioSettings.MusicMuted; set => AudioSettings.MusicMuted = value; }
    public float SoundsVolume { get => AudioSettings.SoundsVolume; set => AudioSettings.SoundsVolume = value; }
    public float MusicVolume { get => AudioSettings.MusicVolume; set => AudioSettings.MusicVolume = value; }

    public GraphicsQuality GraphicsQuality
    {
        get
        {
            var stored = (GraphicsQuality)StoredSettings.GetInt(QualityKey, (int)GraphicsQuality.High);
            return Enum.IsDefined(stored) ? stored : GraphicsQuality.High;
        }
        set => StoredSettings.SetInt(QualityKey, (int)value);
    }

    public bool DifficultySelected { get => IsAboveZero(DifficultySelectedKey); set => SaveBoolValue(DifficultySelectedKey, value); }
    public bool ShowButtonNewsNotification { get => IsAboveZero(NewsNotificationKey); set => SaveBoolValue(NewsNotificationKey, value); }
    public bool UsedSavegameBackupOnce { get => IsAboveZero(SavegameBackupKey); set => SaveBoolValue(SavegameBackupKey, value); }
    public bool PushNotificationsPermissionRequested { get => IsAboveZero(PushNotificationsKey); set => SaveBoolValue(PushNotificationsKey, value); }

    public bool TutorialNotificationsEnabled { get => IsOne(TutorialNotificationsKey, true); set => SaveBoolValue(TutorialNotificationsKey, value); }
    public bool DoubleClickOpensSquadMenu { get => IsOne(DoubleClickKey, true); set => SaveBoolValue(DoubleClickKey, value); }
    public bool ShowHotkeyTooltips { get => IsOne(HotkeyTooltipsKey, true); set => SaveBoolValue(HotkeyTooltipsKey, value); }
    public bool SmartCast { get => IsOne(SmartCastKey, false); set => SaveBoolValue(SmartCastKey, value); }

    public bool SocialAutoLogin { get => StoredSettings.GetInt(SocialAutoLoginKey, 1) != 0; set => SaveBoolValue(SocialAutoLoginKey, value); }
    public bool IsSocialAutoLoginSet => HasKey(SocialAutoLoginKey);

    public string LastNewsDate { get => StoredSettings.GetText(NewsDateKey, "0"); set => StoredSettings.SetText(NewsDateKey, value); }
    public string LastNewsId { get => StoredSettings.GetText(NewsIdKey); set => StoredSettings.SetText(NewsIdKey, value); }

    public string? HotkeysConfiguration
    {
        get => HasKey(HotkeysKey) ? StoredSettings.GetText(HotkeysKey) : null;
        set
        {
            if (value == null) StoredSettings.Delete(HotkeysKey);
            else StoredSettings.SetText(HotkeysKey, value);
        }
    }

    public float MaxCameraSpeedMultiplier
    {
        get => StoredSettings.GetFloat(CameraSpeedKey, 1) is >= 0 and < float.PositiveInfinity and var stored ? stored : 1;
        set => StoredSettings.SetFloat(CameraSpeedKey, value);
    }

    public bool HasKey(string key) => StoredSettings.Has(key);

    public void SaveStringValue(string key, string value) => StoredSettings.SetText(key, value);

    public string LoadStringValue(string key, string defaultValue) => StoredSettings.GetText(key, defaultValue);

    public void SaveIntValue(string key, int value) => StoredSettings.SetInt(key, value);

    public int LoadIntValue(string key, int defaultValue) => StoredSettings.GetInt(key, defaultValue);

    public void SaveBoolValue(string key, bool value) => StoredSettings.SetFlag(key, value);

    public bool LoadBoolValue(string key, bool defaultValue) => StoredSettings.GetInt(key, defaultValue ? 1 : 0) > 0;

    /// <summary>Deletes everything that is stored, including the savegames. For developers.</summary>
    public void Clear() => StoredSettings.DeleteAll();

    private static bool IsAboveZero(string key) => StoredSettings.GetInt(key) > 0;

    private static bool IsOne(string key, bool defaultValue) => StoredSettings.GetInt(key, defaultValue ? 1 : 0) == 1;
}
