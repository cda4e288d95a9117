using System.Diagnostics.CodeAnalysis;
using Quellmarch.Engine;
using Quellmarch.Services;

namespace Quellmarch.Foundation;

/// <summary>Every text that the game shows, by key, in the player's language. A key without a text comes back as it is.</summary>
public static class Localization
{
    private static LocalizationProvider? localizationProvider;
    private static Locale? defaultLocale, currentLocale;

    static Localization() => GameLoop.OnReset(static () => currentLocale = null);

    /// <summary>The edition's language.</summary>
    public static Locale DefaultLocale => defaultLocale ??= new Locale(
        BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor.language is { Length: > 0 } language ? language : SystemLocale.GetSystemLocaleName());

    /// <summary>True in every edition: others ask it to choose their regional pictures.</summary>
    public static bool IsChineseDeviceOrLanguage() => true;

    /// <summary>Reads the texts of a language. What is already shown stays as it is; see <see cref="SwitchLanguage"/>.</summary>
    [MemberNotNull(nameof(localizationProvider), nameof(currentLocale))]
    public static void ConfigureLocale(Locale locale)
    {
        currentLocale = locale;
        localizationProvider = new LocalizationProviderImpl(locale);
    }

    /// <summary>Reads the texts of a language and shows them at once.</summary>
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

    /// <summary>The default value when the key has no text.</summary>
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
