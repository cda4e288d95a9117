using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Quellmarch.Engine.Sound;
using Raylib_cs;

namespace Quellmarch.Engine.Desktop;

/// <summary>Plays sounds on the computer's audio device. Without one, everything is silent.</summary>
internal sealed unsafe class SoundDevice : ISoundOutput, IDisposable
{
    /// <summary>In seconds. Longer sounds are read from their file while they play.</summary>
    private const double LongestSample = 3;

    private static readonly Limiter limiter = new(); // static, because the library calls it from its own thread

    private readonly Dictionary<string, Raylib_cs.Sound> samples = []; // by file
    private readonly Queue<SoundClip> expected = [];
    private readonly Dictionary<int, SoundChannel> channels = [];
    private readonly List<int> over = [];
    private readonly List<SoundChannel> leaving = [];
    private readonly bool works;
    private bool isHeld;
    private int lastNumber;

    public SoundDevice()
    {
        AlsaSilence.Begin();
        Raylib.SetAudioStreamBufferSizeDefault(32768); // 1.5 seconds, so that music doesn't stutter while a scene loads
        Raylib.InitAudioDevice();
        works = Raylib.IsAudioDeviceReady();
        if (works) Raylib.AttachAudioMixedProcessor(&Limit);
    }

    public void Prepare(SoundClip clip)
    {
        if (works && clip.Seconds <= LongestSample && !samples.ContainsKey(clip.File)) expected.Enqueue(clip);
    }

    public int Start(SoundClip clip, bool loops, float volume, float pitch, float pan)
    {
        if (!works) return 0;
        if (Open(clip, loops) is not { } channel) return 0;
        channel.Change(volume, pitch, pan);
        channel.Play();
        channels[++lastNumber] = channel;
        return lastNumber;
    }

    public void Change(int channel, float volume, float pitch, float pan)
    {
        if (channels.TryGetValue(channel, out var playing)) playing.Change(volume, pitch, pan);
    }

    public void Pause(int channel, bool paused)
    {
        if (channels.TryGetValue(channel, out var playing)) playing.Paused = paused;
    }

    /// <summary>Takes a few frames to fade out, because a wave that is cut off clicks.</summary>
    public void Stop(int channel)
    {
        if (channels.Remove(channel, out var playing)) leaving.Add(playing);
    }

    public void Update()
    {
        if (isHeld) return; // the library says of held sounds that they are over
        for (var i = leaving.Count - 1; i >= 0; i--)
        {
            if (leaving[i].Fade()) continue;
            leaving[i].Dispose();
            leaving.RemoveAt(i);
        }
        if (expected.TryDequeue(out var clip)) SampleOf(clip); // one per frame, because reading takes up to 4 ms
        foreach (var (number, channel) in channels)
            if (!channel.Continue())
                over.Add(number);
        foreach (var number in over) Stop(number);
        over.Clear();
    }

    /// <summary>While the window is minimized, nothing is heard and no sound moves on.</summary>
    public void Hold(bool held)
    {
        isHeld = held;
        foreach (var channel in channels.Values) channel.Hold(held);
    }

    public void Dispose()
    {
        foreach (var channel in channels.Values.Concat(leaving)) channel.Dispose();
        channels.Clear();
        leaving.Clear();
        foreach (var sound in samples.Values) Raylib.UnloadSound(sound);
        samples.Clear();
        if (!works) return;
        Raylib.DetachAudioMixedProcessor(&Limit);
        Raylib.CloseAudioDevice();
    }

    /// <summary>The library mixes two channels.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Limit(void* mix, uint frames) => limiter.Process(new Span<float>(mix, (int)frames * 2));

    private SoundChannel? Open(SoundClip clip, bool loops)
    {
        if (loops || clip.Seconds > LongestSample)
        {
            var music = Read(clip.File, Raylib.LoadMusicStream);
            music.Looping = true;
            if (Raylib.IsMusicValid(music)) return new StreamedChannel(music, loops);
        }
        else
        {
            var sound = SampleOf(clip);
            if (Raylib.IsSoundValid(sound)) return new SampleChannel(Raylib.LoadSoundAlias(sound));
        }

        Log.Warning($"Sound \"{clip.Name}\" can't be played: {clip.File}");
        return null;
    }

    private Raylib_cs.Sound SampleOf(SoundClip clip)
    {
        if (!samples.TryGetValue(clip.File, out var sound)) samples[clip.File] = sound = Read(clip.File, Raylib.LoadSound);
        return sound;
    }

    /// <summary>On Windows, the library can't open a path with letters of another alphabet than the system's, but a name in the working folder.</summary>
    private static T Read<T>(string file, Func<string, T> load) =>
        OperatingSystem.IsWindows() && !Ascii.IsValid(file) ? ReadByName(file, load) : load(file);

    internal static T ReadByName<T>(string file, Func<string, T> load)
    {
        var before = Environment.CurrentDirectory;
        var sound = load(TryWorkIn(Path.GetDirectoryName(file)!) ? Path.GetFileName(file) : file);
        TryWorkIn(before);
        return sound;
    }

    /// <summary>False for a folder with a very long path, or one that is gone: that costs a sound at most, and the game goes on.</summary>
    private static bool TryWorkIn(string folder)
    {
        try
        {
            Environment.CurrentDirectory = folder;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
