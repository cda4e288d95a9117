using Quellmarch.Engine.Sound;
using Raylib_cs;

namespace Quellmarch.Engine.Tests.Sound;

/// <summary>The files are read by the library that plays them.</summary>
public sealed unsafe class SoundFileTests : IDisposable
{
    private const int Rate = 44100;

    private readonly string file = System.IO.Path.Combine(System.IO.Path.GetTempPath(), System.IO.Path.GetRandomFileName() + SoundFile.Extension);

    public SoundFileTests() => Raylib.SetTraceLogLevel(TraceLogLevel.None);

    public void Dispose() => File.Delete(file);

    [Fact]
    public void What_is_written_is_heard()
    {
        float[] low = Tone(11000, 200, 0.7f), high = Tone(11000, 3000, 0.2f);
        SoundFile.Write(file, Rate, loops: false, low, high);

        Assert.Equal(11000.0 / Rate, SoundFile.ReadClip(file).Seconds, 6);
        var heard = Read();
        Assert.InRange(Noise(low, heard[0]), 0, 0.01);
        Assert.InRange(Noise(high, heard[1]), 0, 0.02);
    }

    [Fact]
    public void A_loop_begins_as_clean_as_it_goes_on()
    {
        var tone = Tone(Rate / 2, 300, 0.5f);
        SoundFile.Write(file, Rate, loops: true, tone);
        var heard = Assert.Single(Read());
        Assert.InRange(Noise(tone[..100], heard[..100]), 0, 2 * Noise(tone, heard));
    }

    [Fact]
    public void Another_file_is_refused()
    {
        File.WriteAllText(file, "not a sound at all");
        Assert.Contains(file, Assert.Throws<InvalidDataException>(() => SoundFile.ReadClip(file)).Message);
    }

    private static float[] Tone(int length, double pitch, float loudness) =>
        [.. Enumerable.Range(0, length).Select(i => loudness * (float)Math.Sin(i * pitch * Math.Tau / Rate))];

    /// <summary>The share of errors in it, by power.</summary>
    private static double Noise(float[] meant, float[] heard) =>
        Math.Sqrt(meant.Zip(heard, (a, b) => (a - b) * (a - b)).Sum() / meant.Sum(a => a * a));

    private float[][] Read()
    {
        var wave = Raylib.LoadWave(file);
        var channels = new float[wave.Channels][];
        for (var c = 0; c < channels.Length; c++)
        {
            channels[c] = new float[wave.SampleCount];
            for (var i = 0; i < channels[c].Length; i++) channels[c][i] = ((short*)wave.Data)[i * channels.Length + c] / 32767f;
        }
        Raylib.UnloadWave(wave);
        return channels;
    }
}
