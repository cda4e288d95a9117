namespace Quellmarch.Engine.Desktop;

/// <summary>One sound that is being played.</summary>
internal abstract class SoundChannel : IDisposable
{
    private const float FadeStep = 0.2f;

    private float volume, pitch, pan, faded;
    private bool paused;

    public bool Paused
    {
        get => paused;
        set
        {
            paused = value;
            Hold(value);
        }
    }

    /// <summary>Pan runs from -1 (left) to 1 (right).</summary>
    public void Change(float volume, float pitch, float pan)
    {
        (this.volume, this.pitch, this.pan) = (volume, pitch, pan);
        Apply(volume, pitch, pan);
    }

    /// <summary>Holds the sound without forgetting whether the game had paused it.</summary>
    public void Hold(bool held)
    {
        if (held) HoldStill();
        else if (!paused) GoOn();
    }

    /// <summary>Fades one step, once a frame. False when nothing is left to hear.</summary>
    public bool Fade()
    {
        faded += FadeStep;
        if (faded >= 1 || paused || volume <= 0) return false;
        Apply(volume * (1 - faded), pitch, pan);
        return Continue();
    }

    public abstract void Play();

    /// <summary>False when the sound is over.</summary>
    public abstract bool Continue();

    public abstract void Dispose();

    /// <summary>The library counts from 0 (right) to 1 (left).</summary>
    protected static float Balance(float pan) => (1 - pan) / 2;

    protected abstract void Apply(float volume, float pitch, float pan);
    protected abstract void HoldStill();
    protected abstract void GoOn();
}
