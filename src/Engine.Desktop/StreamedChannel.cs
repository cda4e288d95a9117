using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// A loop or a song, read from its file while it plays, so that a loop has no audible seam. The library stops one that doesn't loop as
/// soon as it has read the end, which is up to 1.5 seconds too early. So everything loops for the library, and we stop it at its end.
/// </summary>
internal sealed class StreamedChannel(Music music, bool loops) : SoundChannel
{
    private const float End = 0.03f; // in seconds; the device takes about so much at a time

    private readonly float length = Raylib.GetMusicTimeLength(music);
    private float played;

    public override void Play() => Raylib.PlayMusicStream(music);

    public override bool Continue()
    {
        if (Paused) return true;
        Raylib.UpdateMusicStream(music);
        if (!loops && HasEnded()) HoldStill();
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

    private bool HasEnded()
    {
        var before = played;
        played = Raylib.GetMusicTimePlayed(music);
        return played < before || played > length - End;
    }
}
