using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>A short sound that plays once from memory.</summary>
internal sealed class SampleChannel(Raylib_cs.Sound sound) : SoundChannel
{
    public override void Play() => Raylib.PlaySound(sound);

    public override bool Continue() => Paused || Raylib.IsSoundPlaying(sound);

    public override void Dispose() => Raylib.UnloadSoundAlias(sound);

    protected override void Apply(float volume, float pitch, float pan)
    {
        Raylib.SetSoundVolume(sound, volume);
        Raylib.SetSoundPitch(sound, pitch);
        Raylib.SetSoundPan(sound, Balance(pan));
    }

    protected override void HoldStill() => Raylib.PauseSound(sound);

    protected override void GoOn() => Raylib.ResumeSound(sound);
}
