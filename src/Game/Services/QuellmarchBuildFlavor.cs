using Quellmarch.Foundation;

namespace Quellmarch.Services;

/// <summary>For whom this build is made.</summary>
public sealed class QuellmarchBuildFlavor : BuildFlavor
{
    /// <summary>The code of the language in which the game starts until the player chooses another.</summary>
    public string language = "";

    /// <summary>Where the makers change prices and rewards of released games, beginning with https. Without one nobody is asked.</summary>
    public string configurationServer = "";

    /// <summary>Who gives back what a link stands for.</summary>
    public string restoreServer = "";

    /// <summary>Who knows at what age one is an adult in the player's country, and the key to him.</summary>
    public string consentServer = "", consentKey = "";

    /// <summary>The page with the rules of privacy, beginning with https. Without one no button leads there.</summary>
    public string privacyPolicy = "";

    /// <summary>The name of this edition there.</summary>
    public string packageId = "";
}
