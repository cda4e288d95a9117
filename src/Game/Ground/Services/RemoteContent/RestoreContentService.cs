using System.Net.Http;
using System.Text.Json;

namespace Quellmarch.Services;

public interface IRestoreContentService
{
    /// <summary>While a request is running, further calls return the same one, even if their token is different.</summary>
    IFuture<RestoreContent> GetRemoteContent(string token);
}

/// <summary>Asks the makers' server for the content of a token. Neither the token nor the player's number appears in a log.</summary>
/// <param name="urlFormat">{0} is the server, {1} the token.</param>
/// <param name="network">Replaces the real network.</param>
public sealed class RestoreContentService(Component runner, string serverUrl, string urlFormat, string consumerId, HttpMessageHandler? network = null)
    : IRestoreContentService
{
    private const string REQUEST_CONSUMER_HEADER = "KV_CONSUMERID";

    private Future<RestoreContent>? remoteContentFuture;

    public IFuture<RestoreContent> GetRemoteContent(string token)
    {
        if (remoteContentFuture is { state: FutureState.Processing })
        {
            EngineLog.Log("Already processing a remote content.");
            return remoteContentFuture;
        }

        var escaped = Uri.EscapeDataString(Uri.UnescapeDataString(token)); // in links on web pages and in mails it is escaped already
        var address = serverUrl.Length == 0 ? "" : string.Format(urlFormat, serverUrl, escaped);
        return remoteContentFuture = ServerRequests.Send(runner,
            () => new ServerClient(network).Ask(address, [(REQUEST_CONSUMER_HEADER, consumerId)]),
            answer => Read(answer, token),
            static reason => EngineLog.Log($"Failed to process remote content: {reason}"));
    }

    private static RestoreContent Read(ServerAnswer answer, string token)
    {
        if (answer.Text.ToObject().ValueKind != JsonValueKind.Object) throw new JsonException("the answer is no record");
        var content = answer.Text.ToObject<RestoreContent>()!;
        content.heroes ??= [];
        content.Token = token;
        return content;
    }
}
