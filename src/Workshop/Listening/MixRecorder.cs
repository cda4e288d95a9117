using Quellmarch.Engine;
using Quellmarch.Engine.Sound;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Listening;

/// <summary>Mixes what a player would hear, faster than he could, on several tapes.</summary>
internal sealed class MixRecorder(int tapes) : ISoundOutput
{
    private readonly Dictionary<string, Samples> recordings = [];
    private readonly Dictionary<int, Channel> channels = [];
    private int last, mixed;
    private double time;

    /// <summary>Left and right in turn.</summary>
    public List<float>[] Tapes { get; } = [.. Enumerable.Range(0, tapes).Select(static _ => new List<float>())];

    /// <summary>The tape on which the next sounds are heard.</summary>
    public int Tape { get; set; }

    /// <summary>What started last.</summary>
    public Channel? Latest { get; private set; }

    /// <summary>A sound ended before its recording did.</summary>
    public Action<Channel>? CutOff { get; set; }

    public int Start(SoundClip clip, bool loops, float volume, float pitch, float pan)
    {
        if (!recordings.TryGetValue(clip.File, out var sound)) recordings[clip.File] = sound = SoundReader.Read(clip.File);
        channels[++last] = Latest = new Channel(clip, sound, loops) { Tape = Tape, Volume = volume, Pitch = pitch, Pan = pan };
        return last;
    }

    public void Change(int channel, float volume, float pitch, float pan)
    {
        if (channels.TryGetValue(channel, out var playing)) (playing.Volume, playing.Pitch, playing.Pan) = (volume, pitch, pan);
    }

    public void Pause(int channel, bool paused)
    {
        if (channels.TryGetValue(channel, out var playing)) playing.Paused = paused;
    }

    public void Stop(int channel)
    {
        if (channels.Remove(channel, out var playing) && !playing.IsOver) CutOff?.Invoke(playing);
    }

    public void Update()
    {
        time += Time.UnscaledDelta * Samples.Rate;
        var frames = (int)time - mixed;
        mixed += frames;
        var mixes = new float[Tapes.Length][];
        for (var i = 0; i < mixes.Length; i++) mixes[i] = new float[frames * 2];
        foreach (var channel in channels.Values)
            if (!channel.Paused) channel.Mix(mixes[channel.Tape]);
        for (var i = 0; i < mixes.Length; i++) Tapes[i].AddRange(mixes[i]);
    }

    /// <summary>New tapes.</summary>
    public void Rewind()
    {
        foreach (var tape in Tapes) tape.Clear();
    }

    internal sealed class Channel(SoundClip clip, Samples sound, bool loops)
    {
        private double at;

        public SoundClip Clip => clip;
        public Samples Sound => sound;
        public int Tape { get; set; }
        public float Volume { get; set; }
        public float Pitch { get; set; }
        public float Pan { get; set; }
        public bool Paused { get; set; }
        public bool Loops => loops;
        public bool IsOver => !loops && at >= sound.Length - 1;
        public double SecondsLeft => (sound.Length - at) / Samples.Rate;

        public void Mix(float[] mix)
        {
            float left = Side((1 - Pan) / 2), right = Side((1 + Pan) / 2);
            for (var i = 0; i < mix.Length; i += 2, at += Pitch)
            {
                if (at >= sound.Length - 1)
                {
                    if (!loops) return;
                    at -= sound.Length - 1;
                }
                mix[i] += sound.Left[(int)at] * left;
                mix[i + 1] += sound.Right[(int)at] * right;
            }
        }

        /// <summary>As the library of the real device shares a sound out.</summary>
        private float Side(float part) => Volume * 0.5f * part * (3 - part * part);
    }
}
