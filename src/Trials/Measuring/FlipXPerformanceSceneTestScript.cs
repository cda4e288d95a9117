using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Loads the sounds that every battle has.</summary>
internal sealed class FlipXPerformanceSceneTestScript : Component
{
    protected override void OnStart() => AudioLoader.LoadCommonSounds();
}
