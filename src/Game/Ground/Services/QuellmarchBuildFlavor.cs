namespace Quellmarch.Services;

/// <summary>The settings that differ between editions of the game.</summary>
public sealed class QuellmarchBuildFlavor : BuildFlavor
{
    /// <summary>The code of the initial language, used until the player chooses a different one.</summary>
    public string language = "";

    /// <summary>
    /// The address at which the makers can change prices and rewards of released games; it starts with https. Without one, no server
    /// is contacted.
    /// </summary>
    public string configurationServer = "";

    /// <summary>The server that restores the content of a link.</summary>
    public string restoreServer = "";

    /// <summary>The server that knows the age of adults in the player's country, and the key for it.</summary>
    public string consentServer = "", consentKey = "";

    /// <summary>The page with the privacy policy; it starts with https. Without one, there is no button for it.</summary>
    public string privacyPolicy = "";

    /// <summary>The same for the terms of service.</summary>
    public string termOfService = "";

    /// <summary>
    /// The page in the store where players can rate this edition; it starts with https. Without one, nobody is asked for a rating.
    /// </summary>
    public string ratingPage = "";

    /// <summary>The name that the server uses for this edition.</summary>
    public string packageId = "";
}
