using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>A loop or a song, read from its file while it plays, so that a loop has no audible seam.</summary>
internal sealed class StreamedChannel(Music music) : SoundChannel
{
    public override void Play() => Raylib.PlayMusicStream(music);

    public override bool Continue()
    {
        if (Paused) return true;
        Raylib.UpdateMusicStream(music);
        return Raylib.IsMusicStreamPlaying(music);
    }

    public override void Dispose() => Raylib.UnloadMusicStream(music);

    protected override void Apply(float volume, float pitch, float pan)
    {
        Raylib.SetMusicVolume(music, volume);
        Raylib.SetMusicPitch(music, pitch);
        Raylib.SetMusicPan(music, Balance(pan));
    }

    protected override void HoldStill() => Raylib.PauseMusicStream(music);

    protected override void GoOn() => Raylib.ResumeMusicStream(music);
}
