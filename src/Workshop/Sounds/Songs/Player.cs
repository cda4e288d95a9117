using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Songs;

/// <summary>
/// Plays the lines of one instrument onto its track. Identical notes share a few alternating recordings, because a song has
/// thousands of notes.
/// </summary>
internal sealed class Player(Song song, Instrument instrument, Chord[][] chords, Samples track)
{
    private const int Takes = 3;
    private const double Long = .8; // seconds; for longer notes, nobody notices a repeated recording
    private const double Fade = 1.3; // relative to a decay or release: the time until it is inaudible

    private readonly Reader reader = new(song, instrument, chords);
    private readonly Dictionary<(int Key, double Seconds), Samples?[]> recorded = [];
    private uint played;

    /// <param name="first">The song's bar in which the part begins.</param>
    public void Play(Part part, Line line, int first)
    {
        var dice = new Dice((uint)(first * 131 + line.Text.Length * 7 + line.Instrument[0]));
        foreach (var tone in reader.Read(part, line, first))
        {
            // Nobody plays perfectly evenly.
            var loudness = tone.Loudness * line.Loudness * (part.From + (part.To - part.From) * tone.At / part.Bars) * (1 + .07 * dice.Next());
            var start = Math.Max(0, (first + tone.At) * song.BarSeconds + .004 * dice.Next());
            var isLast = !song.Loops && first + tone.At + tone.Length >= chords.Length - .2;
            var seconds = instrument.IsDrum ? 0 : tone.Length * song.BarSeconds * .95 + (isLast ? 1.2 : 0);
            track.Add(Recording(tone.Key, seconds), (int)(start * Samples.Rate), (float)loudness, song.Loops);
        }
    }

    private Samples Recording(int key, double seconds)
    {
        if (!recorded.TryGetValue((key, seconds), out var takes)) recorded[(key, seconds)] = takes = new Samples?[seconds > Long ? 1 : Takes];
        return takes[played++ % takes.Length] ??= Record(instrument.IsDrum ? 0 : 440 * Math.Pow(2, (key - 69) / 12.0), seconds);
    }

    private Samples Record(double pitch, double seconds)
    {
        var sound = Samples.OfSeconds(instrument.Layers.Max(layer =>
            seconds > 0 ? seconds + layer.Release * Fade : layer.Attack + layer.Hold + layer.Decay * Fade));
        var seed = played * 131;
        foreach (var layer in instrument.Layers) Synthesizer.Play(layer, sound, new Note(0, pitch, seconds, 1, instrument.Pan), seed += 77, 0);
        return sound;
    }
}
