using System.Net.Http;
using System.Text.Json;

namespace Quellmarch.Services;

/// <summary>The answer of the consent server, with its field names.</summary>
public sealed class AgePolicyServiceContent
{
    public string bundleId = "", deviceId = "", country = "", errorMessage = "";

    /// <summary>The age at which people there are adults.</summary>
    public int age;

    /// <summary>0 means success.</summary>
    public int statusCode;
    public int errorCode;
    public List<string> errors = [];
}

public interface IAgePolicyRemoteService
{
    /// <summary>While a request is running, further calls return the same one.</summary>
    IFuture<AgePolicyServiceContent> GetAgePolicyService();
}

/// <summary>Asks for the legal age of adults at this computer's location. The key and the computer's number never appear in a log.</summary>
/// <param name="network">Replaces the real network.</param>
public sealed class AgePolicyRemoteService(
    Component runner, string serverUrl, string apiKey, string bundleId, string deviceId, HttpMessageHandler? network = null) : IAgePolicyRemoteService
{
    private const string AUTHORIZATION_HEADER = "x-functions-key";

    private Future<AgePolicyServiceContent>? agePolicyContentFuture;

    public IFuture<AgePolicyServiceContent> GetAgePolicyService()
    {
        if (agePolicyContentFuture is { state: FutureState.Processing })
        {
            EngineLog.Log("Already processing age policy service.");
            return agePolicyContentFuture;
        }

        var address = serverUrl.Length == 0 ? "" : $"{serverUrl}/{Uri.EscapeDataString(bundleId)}/{Uri.EscapeDataString(deviceId)}";
        return agePolicyContentFuture = ServerRequests.Send(runner,
            () => new ServerClient(network).Ask(address, [(AUTHORIZATION_HEADER, apiKey)]), Read,
            static reason => EngineLog.Log($"Failed to process age policy service: {reason}"));
    }

    private static AgePolicyServiceContent Read(ServerAnswer answer)
    {
        if (answer.Text.ToObject().ValueKind != JsonValueKind.Object) throw new JsonException("the answer is no record");
        var content = answer.Text.ToObject<AgePolicyServiceContent>()!;
        return content.statusCode == 0 ? content : throw new InvalidOperationException($"the server's status is {content.statusCode}");
    }
}
