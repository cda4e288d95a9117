using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>Hands out sounds to whoever names this asset.</summary>
public abstract class AudioProviderData : DataAsset
{
    /// <summary>A new one each time.</summary>
    public abstract IAudiable GetAudiable();
}

public sealed class SoundGroupProviderData : AudioProviderData
{
    [NameOf("sound")] public string soundName = "";

    public override IAudiable GetAudiable() => new AudioHandlerSoundGroup(soundName);
}
