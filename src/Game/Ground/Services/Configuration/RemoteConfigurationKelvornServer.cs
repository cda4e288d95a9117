using System.Net.Http;
using System.Threading.Tasks;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Downloads one document from the makers' server, if this build has one. Every start of the game uses this source.</summary>
/// <param name="address">The server's address; empty if there is none.</param>
public sealed class RemoteConfigurationKelvornServer(GameConfiguration configuration, string address, HttpMessageHandler? network = null)
    : RemoteConfigurationSource(configuration, "~RemoteConfigurationKelvornServer")
{
    public RemoteConfigurationKelvornServer(GameConfiguration configuration) : this(configuration, AddressOfBuild()) { }

    protected override async Task<RemoteValues> Fetch() =>
        new RemoteDocument((await new ServerClient(network) { TimeLimit = TimeLimit }.Ask(address).ConfigureAwait(false)).Text.ToObject());

    private static string AddressOfBuild()
    {
        var build = BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;
        return build.configurationServer.Length == 0 ? "" : $"{build.configurationServer}/qm/rc_{build.packageId}.json";
    }
}
