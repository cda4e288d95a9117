namespace Quellmarch.Engine.Sound;

/// <summary>Lets sounds and music go on in every frame.</summary>
internal sealed class SoundSystem : EngineSystem
{
    public override void Reset()
    {
        SoundMixer.Reset();
        Music.Reset();
    }

    public override void Settled()
    {
        Music.Advance();
        SoundMixer.Advance();
    }
}
