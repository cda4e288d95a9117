namespace Quellmarch.Engine.Sound;

/// <summary>Updates sounds and music in every frame.</summary>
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
