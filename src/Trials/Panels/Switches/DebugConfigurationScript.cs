using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>Names a scene's own tools. They are made by <see cref="DeveloperTools"/>, which needs none of these.</summary>
public sealed class DebugConfigurationScript : Component
{
    public Template? debugPanelTemplate, fastDebugPanelTemplate, replaySystemTemplate;
}
