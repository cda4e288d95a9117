using System.IO;
using System.Net.Http;
using System.Threading.Tasks;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Downloads one document from the makers' server, if this build has one. This is the source that every start uses.</summary>
/// <param name="address">Of the server; empty is none.</param>
public sealed class RemoteConfigurationKelvornServer(GameConfiguration configuration, string address, HttpMessageHandler? network = null)
    : RemoteConfigurationSource(configuration, "~RemoteConfigurationKelvornServer")
{
    private const int MostBytes = 1 << 20;

    public RemoteConfigurationKelvornServer(GameConfiguration configuration) : this(configuration, AddressOfBuild()) { }

    protected override async Task<RemoteValues> Fetch()
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps)
            throw new InvalidOperationException("this build has no configuration server");
        // A redirection that leaves HTTPS isn't followed: its answer then counts as an error.
        using var client = new HttpClient(network ?? new HttpClientHandler(), disposeHandler: network == null);
        (client.Timeout, client.MaxResponseContentBufferSize) = (TimeLimit, MostBytes);
        using var answer = await client.GetAsync(uri).ConfigureAwait(false);
        if (!answer.IsSuccessStatusCode) throw new IOException($"the server answers {(int)answer.StatusCode}");
        return new RemoteDocument((await answer.Content.ReadAsStringAsync().ConfigureAwait(false)).ToObject());
    }

    private static string AddressOfBuild()
    {
        var build = BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;
        return build.configurationServer.Length == 0 ? "" : $"{build.configurationServer}/qm/rc_{build.packageId}.json";
    }
}
