using System.Net.Http.Headers;
using System.Text;

namespace Quellmarch.Services;

/// <summary>What a server has sent, whole. Who asked decides whether it makes sense.</summary>
public sealed class ServerAnswer(byte[] content, HttpResponseHeaders headers)
{
    public byte[] Content => content;

    /// <summary>UTF-8, as all servers of the game write.</summary>
    public string Text => Encoding.UTF8.GetString(content);

    /// <summary>Null when it isn't there.</summary>
    public string? GetHeader(string name) => headers.TryGetValues(name, out var values) ? string.Join(',', values) : null;
}
