namespace Quellmarch.Services;

/// <summary>
/// The makers' pages. This build has none: every address is empty, and what would open it isn't shown.
/// </summary>
public static class LinksProvider
{
    public static readonly string Facebook = "", Twitter = "";
    public static readonly string DefaultMoreGames = "", SteamMoreGames = "", MacAppStoreMoreGames = "", PlayStoreMoreGames = "", ItunesMoreGames = "";

    public static string GetFacebookLink() => Facebook;

    public static string GetTwitterLink() => Twitter;

    public static string GetMoreGamesLink() =>
        OperatingSystem.IsAndroid() ? PlayStoreMoreGames : OperatingSystem.IsIOS() ? ItunesMoreGames : DefaultMoreGames;
}
