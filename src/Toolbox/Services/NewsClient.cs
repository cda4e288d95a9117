using System.Globalization;
using System.Net.Http;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>When the news last changed (in seconds since 1970), its number, and whether everyone has to see it.</summary>
public record struct NewsMetaData(bool isForceShow, int newsDate, string? newsId);

/// <summary>A page as sent by the server. It must only be displayed as plain text.</summary>
public record struct NewsData(string htmlString);

public interface INews
{
    IFuture<NewsMetaData> GetNewsMetaData();
    IFuture<NewsData> GetNews();
}

/// <summary>Fetches the game's news. Only one request of each kind runs at a time.</summary>
/// <param name="serverUrl">The name of the edition is appended directly.</param>
/// <param name="storeOverride">The name of the store, if it can't be derived from the edition.</param>
/// <param name="network">Replaces the real network.</param>
public sealed class NewsImpl(string serverUrl, string storeOverride, HttpMessageHandler? network = null) : INews
{
    private const string
        REQUEST_PLATFORM_HEADER = "kv_platform", REQUEST_VERSION_HEADER = "kv_appversion", REQUEST_STORE_HEADER = "kv_store",
        REQUEST_BUNDLE_HEADER = "kv_bundle", REQUEST_TIME_HEADER = "kv_localtime", REQUEST_LANGUAGE_HEADER = "Accept-Language",
        REQUEST_APPID_HEADER = "kv_appid";

    private const string
        RESPONSE_FORCESHOW_HEADER = "KV_force_show", RESPONSE_LAST_UPDATED_UNIX_HEADER = "KV_last_updated_unixtime", RESPONSE_LAST_ID_HEADER = "KV_refresh_id";

    private const string AppId = "quellmarch-appstore-iphone"; // the server uses this id for the game on every system

    private static readonly string[] stores = ["appstore", "googleplay", "steam"];

    private Future<NewsMetaData>? newsMetaDataFuture;
    private Future<NewsData>? currentNewsFuture;

    public IFuture<NewsMetaData> GetNewsMetaData()
    {
        if (newsMetaDataFuture is not { state: FutureState.Processing })
            newsMetaDataFuture = Send(HttpMethod.Head, ReadMetaData, "Request News Metadata Failed");
        return newsMetaDataFuture;
    }

    public IFuture<NewsData> GetNews()
    {
        if (currentNewsFuture is not { state: FutureState.Processing })
            currentNewsFuture = Send(HttpMethod.Get, static answer => new NewsData(answer.Text), "Request get news Failed");
        return currentNewsFuture;
    }

    private static NewsMetaData ReadMetaData(ServerAnswer answer)
    {
        string Header(string name) => answer.GetHeader(name) ?? throw new FormatException($"The answer has no {name}");

        return new(
            bool.Parse(Header(RESPONSE_FORCESHOW_HEADER)),
            int.Parse(Header(RESPONSE_LAST_UPDATED_UNIX_HEADER), CultureInfo.InvariantCulture),
            Header(RESPONSE_LAST_ID_HEADER));
    }

    private Future<T> Send<T>(HttpMethod method, Func<ServerAnswer, T> read, string failure)
    {
        var home = new SceneObject("~News");
        home.KeepAcrossScenes();
        return ServerRequests.Send(home.Add<ServiceBehaviour>(),
            () => new ServerClient(network).Ask(serverUrl.Length == 0 ? "" : serverUrl + AppId, Headers(), method),
            answer =>
            {
                var news = read(answer);
                home.Destroy();
                return news;
            },
            reason =>
            {
                Log.Warning($"{failure} {reason}");
                home.Destroy();
            });
    }

    private IEnumerable<(string Name, string Value)> Headers()
    {
        var build = BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;
        var language = new UserSettingsPrefs().Locale ?? Localization.DefaultLocale;
        return
        [
            (REQUEST_PLATFORM_HEADER, Environment.OSVersion.Platform.ToString()),
            (REQUEST_VERSION_HEADER, typeof(NewsImpl).Assembly.GetName().Version?.ToString() ?? ""),
            (REQUEST_STORE_HEADER, storeOverride.Length > 0 ? storeOverride : Array.Find(stores, AppId.Contains) ?? "nostore"),
            (REQUEST_BUNDLE_HEADER, build.packageId),
            (REQUEST_TIME_HEADER, DateTime.Now.ToString("yyyy-MM-ddTHH:mm:ssK", CultureInfo.InvariantCulture)),
            (REQUEST_LANGUAGE_HEADER, language.GetLanguageCode()),
            (REQUEST_APPID_HEADER, AppId),
        ];
    }
}
