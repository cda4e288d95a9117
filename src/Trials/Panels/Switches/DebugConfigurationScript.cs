
namespace Quellmarch.Developer;

/// <summary>Names a scene's own tools. The actual tools are created by <see cref="DeveloperTools"/>, which doesn't need any of these.</summary>
public sealed class DebugConfigurationScript : Component
{
    public Template? debugPanelTemplate, fastDebugPanelTemplate, replaySystemTemplate;
}
