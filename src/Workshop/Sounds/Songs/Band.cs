using Quellmarch.Workshop.Sounds.Recipes;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Songs;

/// <summary>Plays a song. Each instrument has its own track, which goes to the mix and to the hall.</summary>
internal static class Band
{
    private const double Ringing = 3; // seconds after the last bar of a song that ends
    private const float Air = 1.5f;

    public static Samples Play(Song song)
    {
        var chords = song.Parts.SelectMany(part => part.Harmony()).ToArray();
        var seconds = chords.Length * song.BarSeconds;
        var mix = Samples.OfSeconds(seconds + (song.Loops ? 0 : Ringing));
        var (hall, track) = (new Samples(mix.Length), new Samples(mix.Length));
        foreach (var name in song.Parts.SelectMany(part => part.Lines).Select(line => line.Instrument).Distinct())
        {
            var instrument = Instruments.All[name];
            var player = new Player(song, instrument, chords, track);
            var bar = 0;
            foreach (var part in song.Parts)
            {
                foreach (var line in part.Lines)
                    if (line.Instrument == name) player.Play(part, line, bar);
                bar += part.Bars;
            }
            Empty(track, mix, hall, (float)instrument.Hall);
        }

        Echo.Add(hall, song.BarSeconds * 3 / song.Steps, .3, 2, song.Loops);
        new Room(song.Hall, 1.3, .45).Add(hall, mix, .5, song.Loops);
        foreach (var channel in mix.Channels) Brighten(channel, song.Loops);
        if (!song.Loops) RingOut(mix, seconds + 2, 2 + song.BarSeconds * .4);
        return mix;
    }

    /// <summary>Adds a track to the mix and, with a gain, to the hall, and clears it for the next instrument.</summary>
    private static void Empty(Samples track, Samples mix, Samples hall, float gain)
    {
        for (var side = 0; side < 2; side++)
        {
            Samples.Mix(track.Channels[side], mix.Channels[side], 1);
            Samples.Mix(track.Channels[side], hall.Channels[side], gain);
            Array.Clear(track.Channels[side]);
        }
    }

    /// <summary>Adds air above 3 kHz. In a loop, the end continues into the start.</summary>
    private static void Brighten(float[] channel, bool loops)
    {
        var low = loops ? channel[^1] : 0;
        for (var i = 0; i < channel.Length; i++)
        {
            low += (channel[i] - low) * .38f;
            channel[i] += (channel[i] - low) * Air;
        }
    }

    private static void RingOut(Samples sound, double end, double seconds)
    {
        foreach (var channel in sound.Channels)
            for (var i = 0; i < channel.Length; i++)
                channel[i] *= (float)Math.Pow(Math.Clamp((end - i / (double)Samples.Rate) / seconds, 0, 1), 2);
    }
}
