using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>One sound that is being played.</summary>
internal interface ISoundChannel : IDisposable
{
    bool Paused { set; }

    void Play();

    /// <summary>Pan runs from -1, left, to 1.</summary>
    void Change(float volume, float pitch, float pan);

    /// <summary>Stands still without forgetting whether the game paused it.</summary>
    void Hold(bool held);

    /// <summary>False when the sound is over.</summary>
    bool Continue();
}

/// <summary>A short sound that plays once from memory.</summary>
internal sealed class SampleChannel(Raylib_cs.Sound sound) : ISoundChannel
{
    private bool paused;

    public bool Paused
    {
        set
        {
            paused = value;
            Hold(value);
        }
    }

    public void Play() => Raylib.PlaySound(sound);

    public void Change(float volume, float pitch, float pan)
    {
        Raylib.SetSoundVolume(sound, volume);
        Raylib.SetSoundPitch(sound, pitch);
        Raylib.SetSoundPan(sound, (1 + pan) / 2);
    }

    public void Hold(bool held)
    {
        if (held) Raylib.PauseSound(sound);
        else if (!paused) Raylib.ResumeSound(sound);
    }

    public bool Continue() => paused || Raylib.IsSoundPlaying(sound);

    public void Dispose() => Raylib.UnloadSoundAlias(sound);
}

/// <summary>A loop or a song, read from its file while it plays: so a loop has no seam.</summary>
internal sealed class StreamedChannel(Music music) : ISoundChannel
{
    private bool paused;

    public bool Paused
    {
        set
        {
            paused = value;
            Hold(value);
        }
    }

    public void Play() => Raylib.PlayMusicStream(music);

    public void Change(float volume, float pitch, float pan)
    {
        Raylib.SetMusicVolume(music, volume);
        Raylib.SetMusicPitch(music, pitch);
        Raylib.SetMusicPan(music, (1 + pan) / 2);
    }

    public void Hold(bool held)
    {
        if (held) Raylib.PauseMusicStream(music);
        else if (!paused) Raylib.ResumeMusicStream(music);
    }

    public bool Continue()
    {
        if (paused) return true;
        Raylib.UpdateMusicStream(music);
        return Raylib.IsMusicStreamPlaying(music);
    }

    public void Dispose() => Raylib.UnloadMusicStream(music);
}
