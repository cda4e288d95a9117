using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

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

    public SpriteHandle icon;

    /// <summary>Not offered to players.</summary>
    public bool disabled;
}
