namespace Quellmarch.Services;

/// <summary>The makers' web pages. This build has none: all addresses are empty, and the buttons for them are hidden.</summary>
public static class LinksProvider
{
    public static readonly string Facebook = "", Twitter = "";
    public static readonly string DefaultMoreGames = "", SteamMoreGames = "", MacAppStoreMoreGames = "", PlayStoreMoreGames = "", ItunesMoreGames = "";

    public static string GetFacebookLink() => Facebook;

    public static string GetTwitterLink() => Twitter;

    public static string GetMoreGamesLink() =>
        OperatingSystem.IsAndroid() ? PlayStoreMoreGames : OperatingSystem.IsIOS() ? ItunesMoreGames : DefaultMoreGames;
}
