using Quellmarch.Engine.Sound;

namespace Quellmarch.Game.Tests.Presentation.Audio;

/// <summary>A world with sound in which "shot" lasts half a second and "hum" never ends.</summary>
public abstract class AudioTest : IDisposable
{
    protected readonly List<string> Complaints = [];

    protected AudioTest()
    {
        GameLoop.Reset();
        Log.Written.Add(Hear);
        AudioSystem.Instance.Init();
        SoundMixer.Add(new SoundGroup { Name = "shot", Takes = [new SoundClip("shot", "", 0.5)] });
        SoundMixer.Add(new SoundGroup { Name = "hum", Takes = [new SoundClip("hum", "", 0.5)], Loops = true });
    }

    public void Dispose()
    {
        Log.Written.Remove(Hear);
        GameLoop.Reset();
    }

    /// <summary>The names of the playing sounds.</summary>
    protected static string Heard => string.Join(' ', SoundMixer.Playing.Where(voice => voice.IsPlaying).Select(voice => voice.Group!.Name));

    private void Hear(LogEntry entry)
    {
        if (entry.Level != LogLevel.Info) Complaints.Add(entry.Message);
    }
}
