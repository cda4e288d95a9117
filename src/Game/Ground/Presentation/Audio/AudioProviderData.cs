using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>Provides sounds to components that refer to this asset.</summary>
public abstract class AudioProviderData : DataAsset
{
    /// <summary>Returns a new instance each time.</summary>
    public abstract IAudiable GetAudiable();
}

public sealed class SoundGroupProviderData : AudioProviderData
{
    [NameOf("sound")] public string soundName = "";

    public override IAudiable GetAudiable() => new AudioHandlerSoundGroup(soundName);
}
