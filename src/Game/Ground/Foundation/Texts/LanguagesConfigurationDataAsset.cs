namespace Quellmarch.Foundation;

/// <summary>The languages that players can choose, in display order.</summary>
public sealed class LanguagesConfigurationDataAsset : DataAsset
{
    public LanguageItemInfo[] languageSelectionItems = [];
}

public sealed class LanguageItemInfo
{
    /// <summary>The language code.</summary>
    public string id = "";

    /// <summary>The language's name in the language itself.</summary>
    public string name = "";

    /// <summary>Hides the language from players.</summary>
    public bool disabled;
}
