namespace Quellmarch.Workshop.Sounds.Songs;

/// <summary>One note to play, in bars from the part's beginning.</summary>
internal readonly record struct Tone(double At, double Length, int Key, double Loudness);

/// <summary>Reads the notation of a <see cref="Line"/>.</summary>
internal sealed class Reader(Song song, Instrument instrument, Chord[][] chords)
{
    /// <param name="first">The song's bar in which the part begins.</param>
    public IEnumerable<Tone> Read(Part part, Line line, int first)
    {
        var words = line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var tones = line.IsTune ? Tune(part, line, words)
            : Enumerable.Range(0, part.Bars).SelectMany(bar => Pattern(line, first, bar, words[bar % words.Length]));
        return tones.Select(tone => tone with { Key = tone.Key + line.Shift });
    }

    private IEnumerable<Tone> Tune(Part part, Line line, string[] words)
    {
        var step = 0;
        foreach (var word in words)
        {
            var name = word.TrimStart("0123456789".ToCharArray());
            var length = int.Parse(word[..^name.Length]);
            if (name != "_")
            {
                var key = Chord.ReadKey(name, out var octave) + 12 * (octave[0] - '0' + 1) + part.Key;
                yield return new Tone(step / (double)song.Steps, length / (double)song.Steps, key, step % song.Steps == 0 ? 1 : step % 4 == 0 ? .93 : .85);
            }
            step += length;
        }
        if (step != part.Bars * song.Steps) throw Wrong(line, $"lasts {step / (double)song.Steps} bars instead of {part.Bars}");
    }

    private IEnumerable<Tone> Pattern(Line line, int first, int bar, string word)
    {
        if (song.Steps % word.Length != 0) throw Wrong(line, $"has a bar \"{word}\" that its {song.Steps} steps can't be shared out to");
        for (var i = 0; i < word.Length; i++)
        {
            if (word[i] is '.' or '-') continue;
            var held = 1;
            while (i + held < word.Length && word[i + held] == '-') held++;
            var loudness = char.IsUpper(word[i]) ? 1 : word[i] == ',' ? .4 : char.IsDigit(word[i]) ? i == 0 ? .95 : .75 : .75;
            foreach (var key in KeysOf(word[i], first + bar, i / (double)word.Length))
                yield return new Tone(bar + i / (double)word.Length, held / (double)word.Length, key, loudness);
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

    private InvalidOperationException Wrong(Line line, string what) => new($"The {line.Instrument} of {song.Name} {what}: {line.Text}");
}
