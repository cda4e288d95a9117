using Quellmarch.Engine.Sound;
using Quellmarch.Workshop.Listening;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Listens to a battle with the combat music of all planets, in which someone speaks again and again.</summary>
public sealed class WarSoundTests : SceneTest
{
    private const int Seconds = 60, Pause = 2;
    private const int Rest = 0, Calls = 1; // tapes

    private static readonly string[] songs =
        ["Combat1", "HighCombat1", "HighCombat2", "Combat1Peripherals", "HighCombat1Peripherals", "Combat1Raads", "HighCombat1Raads"];

    [Fact]
    public void Every_call_is_heard_through_the_battle_and_nothing_crackles()
    {
        var (recorder, silence) = (new MixRecorder(tapes: 2), SoundMixer.Output);
        SoundMixer.Output = recorder;
        try
        {
            Play("war");
            GameLoop.RunSeconds(1);
            AudioLoader.LoadSoundsGroup("UnitsTauntsSounds");
            AudioLoader.LoadSoundsGroup("SoundGroupPlaylistController");
            Music.Start("IngamePlaylist");
            var calls = SoundMixer.Names.Where(name => name.Contains("_Move") || name.Contains("_Deployed") || name.EndsWith("Taunt", StringComparison.Ordinal))
                .Order().ToList();
            Assert.True(calls.Count >= 20);

            var drowned = new List<string>();
            var limiter = new Limiter();
            float loudest = 0;
            for (var i = 0; i < Seconds / Pause; i++)
            {
                recorder.Rewind();
                Music.PlaySong(songs[i * songs.Length * Pause / Seconds]);
                recorder.Tape = Calls;
                var name = calls[i * Pause * calls.Count / Seconds % calls.Count];
                Assert.NotNull(SoundMixer.Play(name));
                recorder.Tape = Rest;
                GameLoop.RunSeconds(Pause);
                var above = Above(recorder);
                if (above <= 0) drowned.Add($"{name} {above:0.0} dB over {Music.CurrentSong}");
                loudest = Math.Max(loudest, Loudest(recorder, limiter));
            }
            Assert.Empty(drowned);
            Assert.InRange(loudest, 0.3f, 0.95f);
        }
        finally
        {
            GameLoop.Reset();
            SoundMixer.Output = silence;
        }
    }

    /// <summary>How much louder a call is than everything else while it plays, in the frequency range of speech.</summary>
    private static double Above(MixRecorder recorder)
    {
        Filter low = default, high = default, otherLow = default, otherHigh = default;
        low.Set(3400, .7);
        otherLow.Set(3400, .7);
        high.Set(300, .7);
        otherHigh.Set(300, .7);
        double call = 0, rest = 0;
        for (var i = 0; i < recorder.Tapes[Calls].Count; i += 2)
        {
            double spoken = high.High(low.Low(recorder.Tapes[Calls][i] + recorder.Tapes[Calls][i + 1]));
            double other = otherHigh.High(otherLow.Low(recorder.Tapes[Rest][i] + recorder.Tapes[Rest][i + 1]));
            if (recorder.Tapes[Calls][i] == 0) continue;
            call += spoken * spoken;
            rest += other * other;
        }
        return 10 * Math.Log10(call / rest);
    }

    private static float Loudest(MixRecorder recorder, Limiter limiter)
    {
        var mix = recorder.Tapes[Calls].Zip(recorder.Tapes[Rest], static (call, rest) => call + rest).ToArray();
        limiter.Process(mix);
        return mix.Max(MathF.Abs);
    }
}
