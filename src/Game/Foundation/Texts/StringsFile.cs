using System.Text.RegularExpressions;

namespace Quellmarch.Foundation;

/// <summary>
/// The lines of a strings file: "KEY" = "Text" // a note. \n in a text is a line break. Quotes need no escaping. Only a note can
/// follow the last quote.
/// </summary>
public static partial class StringsFile
{
    private const string Note = "//";

    /// <summary>Null if the line isn't an entry.</summary>
    public static (string Key, string Text)? ReadLine(string line)
    {
        var note = line.IndexOf(Note, StringComparison.Ordinal);
        if (note < 0) return ReadEntry(line);
        // Quotes in a text don't have to come in pairs. So quoted parts are only considered if the text before the first // isn't a complete entry.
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
