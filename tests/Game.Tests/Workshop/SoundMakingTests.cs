using System.Text;
using Quellmarch.Workshop.Sounds;
using Quellmarch.Workshop.Sounds.Recipes;
using Quellmarch.Workshop.Sounds.Songs;
using Quellmarch.Workshop.Sounds.Synthesis;
using Part = Quellmarch.Workshop.Sounds.Songs.Part;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class SoundMakingTests
{
    private static readonly Dictionary<string, Recording> book = SoundBook.All.ToDictionary(recording => recording.Name);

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
        var sound = book[name].Make();
        Assert.InRange(Loudness.Measure(sound, loudestMoment: true), -17, -15);
        Assert.InRange(Loudness.TruePeak(sound), -30, -1);
    }

    [Theory]
    [InlineData("minigun")]
    [InlineData("flamethrower")]
    [InlineData("missile-flight")]
    public void A_loop_has_no_seam(string name)
    {
        var sound = book[name].Make();
        foreach (var channel in sound.Channels)
        {
            var steps = Enumerable.Range(0, channel.Length).Select(i => Math.Abs(channel[i] - channel[(i + channel.Length - 1) % channel.Length])).ToArray();
            var usual = steps.Order().ElementAt(steps.Length * 99 / 100);
            Assert.InRange(steps[0], 0, usual);
        }
    }

    /// <summary>A battle may last ten minutes, and its song repeats all the time. So does that of the map.</summary>
    [Fact]
    public void No_bar_is_heard_more_than_three_times_in_ten_minutes()
    {
        foreach (var song in SoundBook.Songs)
        {
            var bars = song.Parts.Sum(part => part.Bars);
            Assert.InRange(bars * song.BarSeconds, 201, 240);
            var loops = Math.Ceiling(600 / (bars * song.BarSeconds));
            var most = BarsOf(song).CountBy(notes => notes).MaxBy(bar => bar.Value);
            Assert.True(most.Value * loops <= 3, $"{song.Name} plays {most.Value} times in each turn: {most.Key}");
        }
    }

    /// <summary>All notes of each bar, as text.</summary>
    private static IEnumerable<string> BarsOf(Song song)
    {
        var chords = song.Parts.SelectMany(part => part.Harmony()).ToArray();
        var first = 0;
        foreach (var part in song.Parts)
        {
            var bars = Enumerable.Range(0, part.Bars).Select(_ => new StringBuilder()).ToArray();
            foreach (var line in part.Lines)
                foreach (var tone in new Reader(song, Instruments.All[line.Instrument], chords).Read(part, line, first))
                    bars[(int)(tone.At + 1e-6)].Append($" {line.Instrument} {tone.Key} at {tone.At % 1:0.00}");
            foreach (var bar in bars) yield return bar.ToString();
            first += part.Bars;
        }
    }

    [Fact]
    public void A_tune_that_misses_its_bars_is_named()
    {
        var song = new Song("test", Tempo: 120, Steps: 16, Hall: 1, Loops: true, new Part("C G", 1, 1, new Line("flute", "8C5 8E5 12G5")));
        Assert.Equal("The flute of test lasts 1.75 bars instead of 2: 8C5 8E5 12G5", Assert.Throws<InvalidOperationException>(() => Band.Play(song)).Message);
    }
}
