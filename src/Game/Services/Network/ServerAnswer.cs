using System.Net.Http.Headers;
using System.Text;

namespace Quellmarch.Services;

/// <summary>A server's complete answer. The caller decides whether it makes sense.</summary>
public sealed class ServerAnswer(byte[] content, HttpResponseHeaders headers)
{
    public byte[] Content => content;

    /// <summary>Decoded as UTF-8, which all of the game's servers use.</summary>
    public string Text => Encoding.UTF8.GetString(content);

    /// <summary>Null if it is missing.</summary>
    public string? GetHeader(string name) => headers.TryGetValues(name, out var values) ? string.Join(',', values) : null;
}
