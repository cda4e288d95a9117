using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Loads the same sounds several times. They must only exist once.</summary>
internal sealed class TestAudioLoaderMultipleTimes : Component
{
    public AudioConfigurationDataAsset[] audioConfigurationData = [];

    protected override void OnStart()
    {
        foreach (var sounds in audioConfigurationData) AudioLoader.LoadAudioConfigurationData(sounds.audioConfiguration);
    }
}
