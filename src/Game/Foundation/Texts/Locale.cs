namespace Quellmarch.Foundation;

/// <summary>A language with its code, such as "en_US" or "zh_HK".</summary>
public sealed class Locale(string language)
{
    public string GetLanguageCode() => language;
}
