namespace Quellmarch.Foundation;

/// <summary>The codes of the languages that a system can be set to.</summary>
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

    /// <summary>Whatever the device speaks: where the edition names no language, it is the Chinese one.</summary>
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
