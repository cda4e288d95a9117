using Quellmarch.Engine.Storage;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Meta;

/// <summary>What the player has set on this machine. All instances read and write the same.</summary>
public sealed class UserSettingsPrefs
{
    private const string LanguageKey = "Quellmarch.languageId";

    /// <summary>Null until the player chooses a language.</summary>
    public Locale? Locale
    {
        get => StoredSettings.GetText(LanguageKey) is { Length: > 0 } code ? new Locale(code) : null;
        set => StoredSettings.SetText(LanguageKey, value?.GetLanguageCode() ?? "");
    }

    public bool SoundsMuted { get => AudioSettings.SoundsMuted; set => AudioSettings.SoundsMuted = value; }
    public bool MusicMuted { get => AudioSettings.MusicMuted; set => AudioSettings.MusicMuted = value; }
    public float SoundsVolume { get => AudioSettings.SoundsVolume; set => AudioSettings.SoundsVolume = value; }
    public float MusicVolume { get => AudioSettings.MusicVolume; set => AudioSettings.MusicVolume = value; }
}
