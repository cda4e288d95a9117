using Quellmarch.Workshop.Sounds;
using Quellmarch.Workshop.Sounds.Songs;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class SoundMakingTests
{
    private static readonly Dictionary<string, Recording> Book = SoundBook.All.ToDictionary(recording => recording.Name);

    /// <summary>The standard's own example.</summary>
    [Fact]
    public void A_full_tone_of_997_Hz_on_one_side_is_3_below_zero()
    {
        var tone = Samples.OfSeconds(2);
        for (var i = 0; i < tone.Length; i++) tone.Left[i] = (float)Math.Sin(i * 997 * Math.Tau / Samples.Rate);
        Assert.Equal(-3.01, Loudness.Measure(tone), 0.05);
    }

    [Theory]
    [InlineData("button-over")]
    [InlineData("explosion-medium-2")]
    [InlineData("heal")]
    [InlineData("brawler-moving-1")]
    [InlineData("transition-combat")]
    public void Sounds_of_all_kinds_are_equally_loud_and_never_too_high(string name)
    {
        var sound = Book[name].Make();
        Assert.InRange(Loudness.Measure(sound, loudestMoment: true), -17, -15);
        Assert.InRange(Loudness.TruePeak(sound), -30, -1);
    }

    [Theory]
    [InlineData("minigun")]
    [InlineData("dropship-engine")]
    [InlineData("missile-flight")]
    public void A_loop_has_no_seam(string name)
    {
        var sound = Book[name].Make();
        foreach (var channel in sound.Channels)
        {
            var steps = Enumerable.Range(0, channel.Length).Select(i => Math.Abs(channel[i] - channel[(i + channel.Length - 1) % channel.Length])).ToArray();
            var usual = steps.Order().ElementAt(steps.Length * 99 / 100);
            Assert.InRange(steps[0], 0, usual);
        }
    }

    [Fact]
    public void A_tune_that_misses_its_bars_is_named()
    {
        var song = new Song("test", Tempo: 120, Steps: 16, Hall: 1, Loops: true, new Part("C G", 1, 1, new Line("flute", "8C5 8E5 12G5")));
        Assert.Equal("The flute of test lasts 1.75 bars instead of 2: 8C5 8E5 12G5", Assert.Throws<InvalidOperationException>(() => Band.Play(song)).Message);
    }
}
