namespace Quellmarch.Workshop.Sounds.Songs;

/// <summary>A piece of music.</summary>
/// <param name="Tempo">Beats per minute; a beat is four steps.</param>
/// <param name="Steps">Sixteenths per bar.</param>
/// <param name="Hall">How many seconds the hall keeps ringing.</param>
internal sealed record Song(string Name, double Tempo, int Steps, double Hall, bool Loops, params Part[] Parts)
{
    public double BarSeconds => 15 / Tempo * Steps;
}

/// <summary>A part of a song, which swells from one loudness to the other.</summary>
/// <param name="Chords">One word per bar; "C,D" share a bar.</param>
internal sealed record Part(string Chords, double From, double To, params Line[] Lines)
{
    /// <summary>Transposes the whole part by this many semitones: a theme can return in a different key.</summary>
    public int Key { get; init; }

    public int Bars => Chords.Count(letter => letter == ' ') + 1;

    /// <summary>The chords of each bar, in the part's key.</summary>
    public IEnumerable<Chord[]> Harmony() => Chords.Split(' ').Select(bar => bar.Split(',').Select(name => Chord.Read(name).Move(Key)).ToArray());

    /// <summary>The same part with more players, or with different lines for instruments that it already has.</summary>
    public Part With(params Line[] players) =>
        this with { Lines = [.. Lines.Where(line => players.All(player => player.Instrument != line.Instrument)), .. players] };

    public Part Without(params string[] instruments) => this with { Lines = [.. Lines.Where(line => !instruments.Contains(line.Instrument))] };
}

/// <summary>
/// The notes of one instrument in a part. Either a melody: "6D4 2A4 8_" are lengths in steps with notes and rests. Or a pattern
/// that repeats: one word per bar with even steps, in which x is the chord, 0 to 9 are its notes from the bottom, r root, t third,
/// f fifth, o octave, > leads to the next root, - holds, . rests, capitals are louder and a comma is a soft hit.
/// </summary>
/// <param name="Shift">In semitones.</param>
internal sealed record Line(string Instrument, string Text, double Loudness = 1, int Shift = 0)
{
    public bool IsTune
    {
        get
        {
            var letters = Text.TrimStart("0123456789".ToCharArray());
            return letters.Length < Text.Length && letters.Length > 0 && letters[0] is >= 'A' and <= 'G' or '_';
        }
    }
}
