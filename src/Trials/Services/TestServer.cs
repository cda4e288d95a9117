/*
 * Runs an HTTP server on this computer to show how a client copes with good and bad answers. The
 * constructor finds a port, starts the listener and launches Serve, which accepts requests until
 * Dispose closes the listener. Each request gets its own Answer, which picks a text, alters it or
 * its delivery according to Answers, and sends it with the common headers. The properties can be
 * changed between requests.
 */
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Quellmarch.Developer;

/// <summary>A local server whose answers can be chosen, including incorrect ones.</summary>
public sealed class TestServer : IDisposable
{
    /// <summary>
    /// 4 × 1,048,576 = 4,194,304 spaces, each one byte in UTF-8, sent ahead of the actual text.
    /// </summary>
    private const int FarTooMuch = 4 << 20; // bytes

    private readonly HttpListener listener = new();

    public TestServer()
    {
        // The slash at the end is required, because HttpListener rejects prefixes without it.
        Address = $"http://127.0.0.1:{FindPort()}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Serve();
    }

    public enum Manner
    {
        Well,
        Late,
        CutOff,
        TooMuch,
        OtherType,
        Error,
        Elsewhere,
    }

    public string Address { get; }

    public Manner Answers { get; set; }

    /// <summary>The text of its normal answer.</summary>
    public string Text { get; set; } = "{}";

    /// <summary>Different answers for requests whose address contains a certain text. They have to be set before the first request.</summary>
    public Dictionary<string, string> Texts { get; } = [];

    public Dictionary<string, string> Headers { get; } = [];

    public int Requests { get; private set; }

    /// <summary>The last request that was answered: its address and its content.</summary>
    public string LastQuestion { get; private set; } = "";

    public TimeSpan Delay { get; set; } = TimeSpan.FromSeconds(12);

    public void Dispose() => listener.Close();

    private static int FindPort()
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        // Port 0 lets the system choose a free one. The socket is disposed on return, which
        // releases the port for the listener.
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)socket.LocalEndPoint!).Port;
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var question = await listener.GetContextAsync().ConfigureAwait(false);
                Requests++;
                // Not awaited, so that a late answer doesn't hold up the requests after it.
                _ = Answer(question.Request, question.Response);
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
            // The server was closed.
        }
    }

    private async Task Answer(HttpListenerRequest question, HttpListenerResponse answer)
    {
        try
        {
            using (var sent = new StreamReader(question.InputStream))
                LastQuestion = $"{question.HttpMethod} {question.RawUrl}\n{await sent.ReadToEndAsync().ConfigureAwait(false)}";
            // Without a matching key the default entry has a null value, and Text is used instead.
            var text = Texts.FirstOrDefault(entry => question.RawUrl?.Contains(entry.Key) == true).Value ?? Text;
            var content = Encoding.UTF8.GetBytes(Answers switch
            {
                Manner.TooMuch => new string(' ', FarTooMuch) + text,
                Manner.OtherType => "<html>Welcome to this hotel</html>",
                _ => text,
            });
            if (Answers == Manner.Late) await Task.Delay(Delay).ConfigureAwait(false);
            if (Answers == Manner.Error) answer.StatusCode = 500;
            if (Answers == Manner.Elsewhere) answer.Redirect("https://example.org/");
            foreach (var (name, value) in Headers) answer.AddHeader(name, value);
            // Announces the full length even if less follows. When cut off, a text of 100 bytes is
            // announced as 100, but only 50 are sent before the connection is aborted. HEAD gets
            // the length without content.
            answer.ContentLength64 = content.Length;
            var length = question.HttpMethod == "HEAD" ? 0 : Answers == Manner.CutOff ? content.Length / 2 : content.Length;
            await answer.OutputStream.WriteAsync(content.AsMemory(0, length)).ConfigureAwait(false);
            if (Answers == Manner.CutOff) answer.Abort();
            else answer.Close();
        }
        catch (Exception e) when (e is HttpListenerException or IOException or ObjectDisposedException or InvalidOperationException)
        {
            // The client didn't wait for the whole answer.
        }
    }
}
