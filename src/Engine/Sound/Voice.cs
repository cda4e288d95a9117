using System.Numerics;

namespace Quellmarch.Engine.Sound;

/// <summary>
/// One playing sound. It keeps its own time, so that the game gets the same answers with and without a device. Voices are reused
/// once they have ended, so code that keeps one must also remember its <see cref="Life"/>.
/// </summary>
public sealed class Voice
{
    private double left;            // seconds until the recording ends, at pitch 1
    private float fade, fadeTo, fadePerSecond;
    private float heard, heardPitch, heardPan;
    private bool held, endsSilent;

    internal Voice(SoundGroup? group, SoundClip clip, float volume, float pitch, bool loops, Vector2? place)
    {
        Clip = clip;
        Begin(group, clip, volume, pitch, loops, place);
    }

    /// <summary>Counts the sounds that this voice has played.</summary>
    public int Life { get; private set; }

    /// <summary>Null for a song.</summary>
    public SoundGroup? Group { get; private set; }

    public SoundClip Clip { get; internal set; }
    public bool Loops { get; private set; }

    /// <summary>True until it ends or is stopped, and false while it is paused.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>False while the game's pause holds it.</summary>
    internal bool IsHeard => IsPlaying && !held;

    public float Volume { get; set; }
    public float Pitch { get; set; }

    /// <summary>The pitch it was started with.</summary>
    public float ConfiguredPitch { get; private set; }

    /// <summary>The sound's place in the world; without one it is heard everywhere.</summary>
    public Vector2? Place { get; set; }

    /// <summary>How much the place affects the sound: 0 not at all, 1 fully.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Continues while the game is paused.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>Fades away and ends.</summary>
    public void FadeOut(float seconds)
    {
        if (IsPaused) Stop();
        FadeTo(0, seconds);
        endsSilent = true;
    }

    internal bool HasEnded { get; private set; }
    internal int Channel { get; set; }

    internal void Begin(SoundGroup? group, SoundClip clip, float volume, float pitch, bool loops, Vector2? place)
    {
        Life++;
        (Group, Clip, Volume, Pitch, ConfiguredPitch, Loops, Place) = (group, clip, volume, pitch, pitch, loops, place);
        (left, fade, fadeTo, fadePerSecond, SpatialBlend) = (clip.Seconds, 1, 1, 0, 1);
        (heard, heardPitch, heardPan) = (-1, 0, 0);
        (held, endsSilent, HasEnded, IsPaused, IgnoresPause, IsPlaying) = (false, false, false, false, false, true);
    }

    public void Pause()
    {
        if (HasEnded || IsPaused) return;
        IsPaused = true;
        IsPlaying = false;
        SoundMixer.Output.Pause(Channel, true);
    }

    public void Resume()
    {
        if (HasEnded || !IsPaused) return;
        IsPaused = false;
        IsPlaying = true;
        if (!held) SoundMixer.Output.Pause(Channel, false);
    }

    public void Stop()
    {
        if (HasEnded) return;
        HasEnded = true;
        IsPlaying = IsPaused = false;
        SoundMixer.Output.Stop(Channel);
    }

    /// <summary>Fades to this share of its volume over that many seconds.</summary>
    public void FadeTo(float volume, float seconds)
    {
        fadeTo = volume;
        if (seconds <= 0) fade = volume;
        else fadePerSecond = MathF.Abs(volume - fade) / seconds;
    }

    /// <summary>Held because the game is paused, regardless of its own pause.</summary>
    internal void Hold(bool hold)
    {
        if (held == hold || HasEnded || hold && IgnoresPause) return;
        held = hold;
        if (!IsPaused) SoundMixer.Output.Pause(Channel, hold);
    }

    internal void Advance(float seconds, float loudness)
    {
        if (HasEnded || IsPaused || held) return;
        fade = fade < fadeTo ? Math.Min(fadeTo, fade + fadePerSecond * seconds) : Math.Max(fadeTo, fade - fadePerSecond * seconds);
        if (endsSilent && fade <= 0)
        {
            Stop();
            return;
        }
        left -= seconds * Pitch;
        if (left <= 0)
        {
            if (!Loops)
            {
                Stop();
                return;
            }
            left += Math.Max(Clip.Seconds, 0.01);
        }
        var (placed, pan) = SoundMixer.Hear(this);
        var volume = Volume * fade * loudness * placed;
        if (volume == heard && Pitch == heardPitch && pan == heardPan) return;
        (heard, heardPitch, heardPan) = (volume, Pitch, pan);
        SoundMixer.Output.Change(Channel, volume, Pitch, pan);
    }
}
