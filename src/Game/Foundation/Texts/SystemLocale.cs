namespace Quellmarch.Foundation;

/// <summary>The language codes that a system can be set to.</summary>
public static class SystemLocale
{
    public static IReadOnlyDictionary<SystemLanguage, string> languageMap { get; } = new Dictionary<SystemLanguage, string>
    {
        [SystemLanguage.English] = "en_US",
        [SystemLanguage.Spanish] = "es",
        [SystemLanguage.Korean] = "ko",
        [SystemLanguage.Portuguese] = "pt",
        [SystemLanguage.Japanese] = "ja",
        [SystemLanguage.German] = "de",
        [SystemLanguage.Russian] = "ru",
        [SystemLanguage.Italian] = "it",
        [SystemLanguage.French] = "fr",
        [SystemLanguage.Indonesian] = "id",
        [SystemLanguage.Chinese] = "zh",
        [SystemLanguage.ChineseSimplified] = "zh",
        [SystemLanguage.ChineseTraditional] = "zh_HK",
    };

    /// <summary>Ignores the device's language: if the edition doesn't name a language, it is Chinese.</summary>
    public static string GetSystemLocaleName() => languageMap[SystemLanguage.Chinese];
}

public enum SystemLanguage
{
    English,
    Spanish,
    Korean,
    Portuguese,
    Japanese,
    German,
    Russian,
    Italian,
    French,
    Indonesian,
    Chinese,
    ChineseSimplified,
    ChineseTraditional,
}
