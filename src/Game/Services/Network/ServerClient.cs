using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Quellmarch.Services;

/// <summary>
/// Sends requests to a server. The server isn't trusted: except on this computer, only HTTPS is allowed, and the time
/// and size of the answer are limited. Redirects to other hosts aren't followed. Everything unexpected is an error.
/// </summary>
/// <param name="network">Replaces the real network.</param>
public sealed class ServerClient(HttpMessageHandler? network = null)
{
    public const int MostBytes = 1 << 20, MostPictureBytes = 16 << 20;

    private const int MostRedirections = 5;

    /// <summary>The limit for the complete answer, not only for its headers.</summary>
    public TimeSpan TimeLimit { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>The address can contain a secret, so it never appears in an error.</summary>
    /// <param name="content">The body of the request.</param>
    public async Task<ServerAnswer> Ask(string address, IEnumerable<(string Name, string Value)>? headers = null, HttpMethod? method = null,
        int mostBytes = MostBytes, byte[]? content = null)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var target)) throw new InvalidOperationException("there is no server to ask");
        using var client = new HttpClient(network ?? new HttpClientHandler { AllowAutoRedirect = false }, disposeHandler: network == null);
        client.Timeout = Timeout.InfiniteTimeSpan; // there is a separate limit below
        using var late = new CancellationTokenSource(TimeLimit);
        try
        {
            for (var i = 0; i <= MostRedirections; i++)
            {
                if (!IsSafe(target)) throw new IOException("the server must be asked over HTTPS");
                using var question = new HttpRequestMessage(method ?? HttpMethod.Get, target);
                if (content != null) question.Content = new ByteArrayContent(content);
                foreach (var (name, value) in headers ?? []) question.Headers.TryAddWithoutValidation(name, value);
                using var answer = await client.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, late.Token).ConfigureAwait(false);
                if (FindRedirection(answer) is { } next)
                {
                    next = new Uri(target, next);
                    if (next.Host != target.Host || next.Port != target.Port) throw new IOException("the server sends on to another one");
                    target = next;
                    continue;
                }
                if (!answer.IsSuccessStatusCode) throw new IOException($"the server answers {(int)answer.StatusCode}");
                return new ServerAnswer(await Read(answer.Content, mostBytes, late.Token).ConfigureAwait(false), answer.Headers);
            }
        }
        catch (OperationCanceledException)
        {
            throw new IOException("the server takes too long");
        }
        throw new IOException("the server sends on in a circle");
    }

    private static bool IsSafe(Uri target) => target.Scheme == Uri.UriSchemeHttps || target is { Scheme: "http", IsLoopback: true };

    private static Uri? FindRedirection(HttpResponseMessage answer) =>
        answer.StatusCode is HttpStatusCode.Moved or HttpStatusCode.Found or HttpStatusCode.SeeOther or HttpStatusCode.TemporaryRedirect
            or HttpStatusCode.PermanentRedirect ? answer.Headers.Location : null;

    // An answer that is too long is detected before all of it has arrived.
    private static async Task<byte[]> Read(HttpContent content, int mostBytes, CancellationToken late)
    {
        using var stream = await content.ReadAsStreamAsync(late).ConfigureAwait(false);
        using var all = new MemoryStream();
        var part = new byte[1 << 14];
        for (int read; (read = await stream.ReadAsync(part, late).ConfigureAwait(false)) > 0;)
        {
            if (all.Length + read > mostBytes) throw new IOException($"the server sends more than {mostBytes} bytes");
            all.Write(part, 0, read);
        }
        return all.ToArray();
    }
}
