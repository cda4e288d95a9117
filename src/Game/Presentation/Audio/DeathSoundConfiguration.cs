using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>The death sounds for small and large bodies.</summary>
public sealed class DeathSoundConfiguration
{
    [NameOf("sound")] public string soundSmall = "";
    [NameOf("sound")] public string soundBig = "";
}
