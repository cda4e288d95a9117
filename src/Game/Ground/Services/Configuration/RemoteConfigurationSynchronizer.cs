using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Fetches prices and rewards from the makers' server, even while the player changes scenes. Only one download runs at a time.</summary>
public sealed class RemoteConfigurationSynchronizer : Component
{
    private static SceneObject? synchronizerObject;

    public static void UpdateConfiguration(GameConfiguration configuration)
    {
        if (synchronizerObject != null) return;
        synchronizerObject = new SceneObject("~RemoteConfigurationSynchronizer");
        synchronizerObject.Add<RemoteConfigurationSynchronizer>().StartUpdatingConfiguration(configuration);
    }

    public void StartUpdatingConfiguration(GameConfiguration configuration) => Work.Start(this, Synchronize(configuration));

    private IEnumerator<Wait> Synchronize(GameConfiguration configuration)
    {
        Object.KeepAcrossScenes();
        yield return Wait.Frame;
        var update = new RemoteConfigurationKelvornServer(configuration).UpdateConfiguration();
        while (update.State == FutureState.Processing) yield return Wait.Frame;
        if (update.State == FutureState.Failure) EngineLog.Log("Failed to sync from configuration from kelvornServer");
        Object.Destroy();
    }
}
