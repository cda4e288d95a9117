namespace Quellmarch.Engine.Sound;

/// <summary>The audio device. A channel is a number that the output returns; 0 means that it could not play the sound.</summary>
public interface ISoundOutput
{
    /// <summary>This clip may be played soon, and should then start without a delay.</summary>
    void Prepare(SoundClip clip) { }

    int Start(SoundClip clip, bool loops, float volume, float pitch, float pan);

    void Change(int channel, float volume, float pitch, float pan);

    void Pause(int channel, bool paused);

    void Stop(int channel);

    /// <summary>Called once a frame, for outputs that stream.</summary>
    void Update();
}

/// <summary>Used when there is no device or no window: everything happens as usual, but nothing is heard.</summary>
internal sealed class SilentOutput : ISoundOutput
{
    public int Start(SoundClip clip, bool loops, float volume, float pitch, float pan) => 0;
    public void Change(int channel, float volume, float pitch, float pan) { }
    public void Pause(int channel, bool paused) { }
    public void Stop(int channel) { }
    public void Update() { }
}
