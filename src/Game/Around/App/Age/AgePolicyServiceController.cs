using Quellmarch.Engine.Storage;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>Asks for the legal age of adults in the player's country, once, when its scene starts. Without a server, nothing is requested.</summary>
public sealed class AgePolicyServiceController : Component
{
    private const string DeviceKey = "Quellmarch.deviceId";
    private const int LeastAge = 1; // an answer without an age must not turn everyone into an adult

    /// <summary>If this is empty, the edition's server is used.</summary>
    public string serverUrl = "";

    private IAgePolicyRemoteService? service;

    public void SetService(IAgePolicyRemoteService other) => service = other;

    protected override void OnStart()
    {
        var build = BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor;
        var server = serverUrl.Length > 0 ? serverUrl : build.consentServer;
        if (service == null && server.Length == 0) return;
        service ??= new AgePolicyRemoteService(Object.Add<ServiceBehaviour>(), server, build.consentKey, build.packageId, GetDeviceId());
        Work.Start(this, AskForAge(service));
    }

    /// <summary>Uses a random number instead of the computer's own, because it reveals nothing about the computer.</summary>
    private static string GetDeviceId()
    {
        if (!StoredSettings.Has(DeviceKey)) StoredSettings.SetText(DeviceKey, Guid.NewGuid().ToString());
        return StoredSettings.GetText(DeviceKey);
    }

    private static IEnumerator<Wait> AskForAge(IAgePolicyRemoteService service)
    {
        yield return Wait.Frame;
        var request = service.GetAgePolicyService();
        while (request.State == FutureState.Processing) yield return Wait.Frame;
        if (request.State == FutureState.Success && request.GetResult() is { age: >= LeastAge } answer)
            GameManager.GetInstance().UserSettings.SaveIntValue(AgePolicyService.adultAgeByCountry, answer.age);
        else EngineLog.Log("Failed service age policy error: no sound answer");
    }
}
