namespace Quellmarch.Toolbox;

/// <summary>The makers' web pages. An edition that has some fills in their addresses, and gives the title and the settings a button for them.</summary>
public static class LinksProvider
{
    public static readonly string Facebook = "", Twitter = "";
    public static readonly string DefaultMoreGames = "", SteamMoreGames = "", MacAppStoreMoreGames = "", PlayStoreMoreGames = "", ItunesMoreGames = "";

    public static string GetFacebookLink() => Facebook;

    public static string GetTwitterLink() => Twitter;

    public static string GetMoreGamesLink() =>
        OperatingSystem.IsAndroid() ? PlayStoreMoreGames : OperatingSystem.IsIOS() ? ItunesMoreGames : DefaultMoreGames;
}
