using System.Diagnostics.CodeAnalysis;
using Quellmarch.Services;

namespace Quellmarch.Foundation;

/// <summary>All texts of the game by key, in the player's language. If a key has no text, the key itself is returned.</summary>
public static class Localization
{
    private static LocalizationProvider? localizationProvider;
    private static Locale? defaultLocale, currentLocale;

    static Localization() => GameLoop.OnReset(static () => currentLocale = null);

    /// <summary>The default language of this edition.</summary>
    public static Locale DefaultLocale => defaultLocale ??= new Locale(
        BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor.language is { Length: > 0 } language ? language : SystemLocale.GetSystemLocaleName());

    /// <summary>True in every edition. The game uses it to choose regional pictures.</summary>
    public static bool IsChineseDeviceOrLanguage() => true;

    /// <summary>Reads the texts of a language. Visible texts don't change; see <see cref="SwitchLanguage"/>.</summary>
    [MemberNotNull(nameof(localizationProvider), nameof(currentLocale))]
    public static void ConfigureLocale(Locale locale)
    {
        currentLocale = locale;
        localizationProvider = new LocalizationProviderImpl(locale);
    }

    /// <summary>Reads the texts of a language and updates all visible texts immediately.</summary>
    public static void SwitchLanguage(string languageCode)
    {
        ConfigureLocale(new Locale(languageCode));
        LocalizationMonitor.NotifyLocalizationChanged();
    }

    public static Locale GetConfiguredLocale()
    {
        InternalInit();
        return currentLocale;
    }

    public static string GetLocalizedString(string key)
    {
        InternalInit();
        return localizationProvider.GetLocalizedString(key, key);
    }

    /// <summary>Returns the default value if the key has no text.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetLocalizedString(string key, string? defaultValue)
    {
        InternalInit();
        return localizationProvider.GetLocalizedString(key, defaultValue);
    }

    [MemberNotNull(nameof(localizationProvider), nameof(currentLocale))]
    private static void InternalInit()
    {
        if (localizationProvider == null || currentLocale == null) ConfigureLocale(DefaultLocale);
    }
}
