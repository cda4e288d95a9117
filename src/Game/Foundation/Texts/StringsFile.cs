using System.Text.RegularExpressions;

namespace Quellmarch.Foundation;

/// <summary>
/// The lines of a strings file: "KEY" = "Text" // a note. \n in a text breaks the line; quotes need no escaping; nothing
/// but a note may follow the last one.
/// </summary>
public static partial class StringsFile
{
    private const string Note = "//";

    /// <summary>Null for everything that is no entry.</summary>
    public static (string Key, string Text)? ReadLine(string line)
    {
        var note = line.IndexOf(Note, StringComparison.Ordinal);
        if (note < 0) return ReadEntry(line);
        // Quotes inside a text can stand alone, so what is quoted is only asked when the first // ends no entry.
        return ReadEntry(line[..note]) ?? ReadEntry(line[..StartOfNote(line)]);
    }

    private static (string, string)? ReadEntry(string line) =>
        Entry().Match(line) is { Success: true } match ? (match.Groups[1].Value, match.Groups[2].Value.Replace("\\n", "\n")) : null;

    private static int StartOfNote(string line)
    {
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (line[i] == '"') quoted = !quoted;
            else if (!quoted && line.AsSpan(i).StartsWith(Note)) return i;
        }
        return line.Length;
    }

    [GeneratedRegex("""\s*"(.*)"\s*=\s*"(.*)"\s*$""")]
    private static partial Regex Entry();
}
