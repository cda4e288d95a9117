using System.Buffers.Binary;
using Quellmarch.Engine;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Mixes what a player would hear, faster than real time: calls on one tape, everything else on the other.</summary>
internal sealed class MixRecorder : ISoundOutput
{
    public const int Rate = 44100;

    private readonly Dictionary<string, float[][]> recordings = [];
    private readonly Dictionary<int, Channel> channels = [];
    private int last, mixed;
    private double time;

    /// <summary>Left and right alternate.</summary>
    public List<float> Calls { get; } = [];

    public List<float> Rest { get; } = [];

    /// <summary>While this is set, sounds that start go on the tape of the calls.</summary>
    public bool IsCalling { get; set; }

    public int Start(SoundClip clip, bool loops, float volume, float pitch, float pan)
    {
        if (!recordings.TryGetValue(clip.File, out var sound)) recordings[clip.File] = sound = Read(clip.File);
        channels[++last] = new Channel(sound, loops, IsCalling) { Volume = volume, Pitch = pitch, Pan = pan };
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

    public void Stop(int channel) => channels.Remove(channel);

    public void Update()
    {
        time += Time.UnscaledDelta * Rate;
        var frames = (int)time - mixed;
        mixed += frames;
        float[] calls = new float[frames * 2], rest = new float[frames * 2];
        foreach (var channel in channels.Values)
            if (!channel.Paused) channel.Mix(channel.IsCall ? calls : rest);
        Calls.AddRange(calls);
        Rest.AddRange(rest);
    }

    /// <summary>Starts new tapes.</summary>
    public void Rewind()
    {
        Calls.Clear();
        Rest.Clear();
    }

    /// <summary>The counterpart of <see cref="SoundFile.Write"/>.</summary>
    private static float[][] Read(string path)
    {
        ReadOnlySpan<byte> file = File.ReadAllBytes(path);
        var length = BinaryPrimitives.ReadInt32BigEndian(file[4..]);
        var sound = new float[file[8]][];
        for (var c = 0; c < sound.Length; c++) sound[c] = new float[length];
        Span<int> history = stackalloc int[4 * sound.Length], weights = stackalloc int[4 * sound.Length];
        var rest = file[8..];
        for (var start = 0; start < length;)
        {
            var count = BinaryPrimitives.ReadUInt16BigEndian(rest[4..]);
            rest = rest[8..];
            for (var c = 0; c < sound.Length; c++, rest = rest[16..])
                for (var i = 0; i < 4; i++)
                {
                    history[c * 4 + i] = BinaryPrimitives.ReadInt16BigEndian(rest[(i * 2)..]);
                    weights[c * 4 + i] = BinaryPrimitives.ReadInt16BigEndian(rest[(8 + i * 2)..]);
                }
            for (var at = start; at < start + count; at += 20)
                for (var c = 0; c < sound.Length; c++, rest = rest[8..])
                    Decode(BinaryPrimitives.ReadUInt64BigEndian(rest),
                        sound[c].AsSpan(at, Math.Min(20, start + count - at)), history.Slice(c * 4, 4), weights.Slice(c * 4, 4));
            start += count;
        }
        return sound;
    }

    private static void Decode(ulong slice, Span<float> samples, Span<int> history, Span<int> weights)
    {
        ReadOnlySpan<double> levels = [.75, -.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var scale = Math.Round(Math.Pow((slice >> 60) + 1, 2.75));
        for (var i = 0; i < samples.Length; i++)
        {
            var change = (int)Math.Round(scale * levels[(int)(slice >> (57 - i * 3) & 7)], MidpointRounding.AwayFromZero);
            var foretold = 0;
            for (var k = 0; k < 4; k++) foretold += history[k] * weights[k];
            var heard = Math.Clamp((foretold >> 13) + change, short.MinValue, short.MaxValue);
            for (var k = 0; k < 4; k++) weights[k] += history[k] < 0 ? -(change >> 4) : change >> 4;
            history[1..].CopyTo(history);
            history[3] = heard;
            samples[i] = heard / 32768f;
        }
    }

    private sealed class Channel(float[][] sound, bool loops, bool isCall)
    {
        private double at;

        public bool IsCall => isCall;
        public float Volume { get; set; }
        public float Pitch { get; set; }
        public float Pan { get; set; }
        public bool Paused { get; set; }

        public void Mix(float[] mix)
        {
            float left = Side((1 - Pan) / 2), right = Side((1 + Pan) / 2);
            var (first, second) = (sound[0], sound[^1]);
            for (var i = 0; i < mix.Length; i += 2, at += Pitch)
            {
                if (at >= first.Length - 1)
                {
                    if (!loops) return;
                    at -= first.Length - 1;
                }
                mix[i] += first[(int)at] * left;
                mix[i + 1] += second[(int)at] * right;
            }
        }

        /// <summary>Distributes a sound between the sides as the real device's library does.</summary>
        private float Side(float part) => Volume * 0.5f * part * (3 - part * part);
    }
}
