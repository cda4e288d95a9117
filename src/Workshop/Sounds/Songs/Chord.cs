namespace Quellmarch.Workshop.Sounds.Songs;

/// <summary>A chord such as "Am7" or "C/D". The root and the bass are keys counted from C at 0, the notes are semitones above the root.</summary>
internal readonly record struct Chord(int Root, int Bass, int[] Notes)
{
    private static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["add9"] = [0, 4, 7, 14], ["m9"] = [0, 3, 7, 14], ["dim"] = [0, 3, 6],
    };

    public static Chord Read(string text)
    {
        var halves = text.Split('/');
        var root = ReadKey(halves[0], out var rest);
        return new Chord(root, halves.Length > 1 ? ReadKey(halves[1], out _) : root, kinds[rest]);
    }

    public Chord Move(int semitones) => this with { Root = Root + semitones, Bass = Bass + semitones };

    /// <summary>Reads a key such as "F#" or "Bb", and returns the text that follows it.</summary>
    public static int ReadKey(string text, out string rest)
    {
        var key = "C D EF G A B".IndexOf(text[0]);
        var i = 1;
        for (; i < text.Length && text[i] is '#' or 'b'; i++) key += text[i] == '#' ? 1 : -1;
        rest = text[i..];
        return key;
    }

    /// <summary>The key with that name within half an octave of the center.</summary>
    public static int Near(int key, int centre) => centre - 6 + ((key - centre + 6) % 12 + 12) % 12;
}
