using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Songs;

/// <summary>Plays the lines of one instrument from the score onto its track.</summary>
internal sealed class Player(Song song, Instrument instrument, Chord[][] chords, Samples track)
{
    private Dice dice;
    private uint seed;

    /// <param name="first">The song's bar with which the part begins.</param>
    public void Play(Part part, Line line, int first)
    {
        seed = (uint)(first * 131 + line.Text.Length * 7 + line.Instrument[0]);
        dice = new Dice(seed);
        var words = line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (line.IsTune) PlayTune(part, line, first, words);
        else
            for (var bar = 0; bar < part.Bars; bar++) PlayPattern(part, line, first, bar, words[bar % words.Length]);
    }

    private void PlayTune(Part part, Line line, int first, string[] words)
    {
        var step = 0;
        foreach (var word in words)
        {
            var name = word.TrimStart("0123456789".ToCharArray());
            var length = int.Parse(word[..^name.Length]);
            if (name != "_")
            {
                var key = Chord.ReadKey(name, out var octave) + 12 * (octave[0] - '0' + 1) + part.Key;
                Sound(part, line, first, step / (double)song.Steps, length / (double)song.Steps, key, step % song.Steps == 0 ? 1 : step % 4 == 0 ? .93 : .85);
            }
            step += length;
        }
        if (step != part.Bars * song.Steps) throw Wrong(line, $"lasts {step / (double)song.Steps} bars instead of {part.Bars}");
    }

    private void PlayPattern(Part part, Line line, int first, int bar, string word)
    {
        if (song.Steps % word.Length != 0) throw Wrong(line, $"has a bar \"{word}\" that its {song.Steps} steps can't be shared out to");
        for (var i = 0; i < word.Length; i++)
        {
            if (word[i] is '.' or '-') continue;
            var held = 1;
            while (i + held < word.Length && word[i + held] == '-') held++;
            var loudness = char.IsUpper(word[i]) ? 1 : word[i] == ',' ? .4 : char.IsDigit(word[i]) ? i == 0 ? .95 : .75 : .75;
            foreach (var key in KeysOf(word[i], first + bar, i / (double)word.Length))
                Sound(part, line, first, bar + i / (double)word.Length, held / (double)word.Length, key, loudness);
        }
    }

    private IEnumerable<int> KeysOf(char sign, int bar, double within)
    {
        if (instrument.IsDrum) return [0];
        var chord = chords[bar][(int)(within * chords[bar].Length)];
        var keys = chord.Notes.Select(note => Chord.Near(chord.Root + note, instrument.Centre));
        var bass = Chord.Near(chord.Bass, instrument.Centre);
        switch (char.ToLowerInvariant(sign))
        {
            case 'x' or ',': return keys;
            case 'r': return [bass];
            case 'o': return [bass + 12];
            case 't': return [Chord.Near(chord.Root + chord.Notes[1], instrument.Centre + 6)];
            case 'f': return [Chord.Near(chord.Root + chord.Notes[2], instrument.Centre + 6)];
            case '>':
                var next = Chord.Near(chords[(bar + 1) % chords.Length][0].Bass, instrument.Centre);
                return [next + (next > bass ? -1 : next < bass ? 2 : -5)];
            default:
                var upwards = keys.Order().ToArray();
                var number = sign - '0';
                return [upwards[number % upwards.Length] + 12 * (number / upwards.Length)];
        }
    }

    /// <summary>Start and length are in bars. Nobody plays quite even.</summary>
    private void Sound(Part part, Line line, int first, double at, double length, int key, double loudness)
    {
        loudness *= line.Loudness * (part.From + (part.To - part.From) * at / part.Bars) * (1 + .07 * dice.Next());
        var start = Math.Max(0, (first + at) * song.BarSeconds + .004 * dice.Next());
        var isLast = !song.Loops && first + at + length >= chords.Length - .2;
        var note = instrument.IsDrum ? new Note(start, Loudness: loudness, Pan: instrument.Pan)
            : new Note(start, 440 * Math.Pow(2, (key + line.Shift - 69) / 12.0), length * song.BarSeconds * .95 + (isLast ? 1.2 : 0), loudness, instrument.Pan);
        foreach (var layer in instrument.Layers) Synthesizer.Play(layer, track, note, seed += 77, song.Loops ? track.Seconds : 0);
    }

    private InvalidOperationException Wrong(Line line, string what) => new($"The {line.Instrument} of {song.Name} {what}: {line.Text}");
}
