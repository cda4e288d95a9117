using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>The sounds of a death, for small and for big bodies.</summary>
public sealed class DeathSoundConfiguration
{
    [NameOf("sound")] public string soundSmall = "";
    [NameOf("sound")] public string soundBig = "";
}
