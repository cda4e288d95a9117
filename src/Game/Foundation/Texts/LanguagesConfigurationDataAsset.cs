using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>The languages that the player can choose, in their order.</summary>
public sealed class LanguagesConfigurationDataAsset : DataAsset
{
    public LanguageItemInfo[] languageSelectionItems = [];
}

public sealed class LanguageItemInfo
{
    /// <summary>Language code.</summary>
    public string id = "";

    /// <summary>As those call it who speak it.</summary>
    public string name = "";

    /// <summary>Not offered to players.</summary>
    public bool disabled;
}
