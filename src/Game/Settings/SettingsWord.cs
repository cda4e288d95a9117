using System.IO;

namespace Quellmarch.Settings;

/// <summary>The words of one enum in the settings. Pooled objects read theirs each time they are taken, so the results are cached.</summary>
internal static class SettingsWord<T> where T : struct, Enum
{
    private static readonly Dictionary<string, T> values = [];

    public static T Read(string name, string word)
    {
        if (values.TryGetValue(word, out var value)) return value;
        if (word.Length == 0 || !char.IsLetter(word[0]) || !Enum.TryParse(word, out value))
            throw new InvalidDataException($"\"{name}\" can't be \"{word}\": it is one of {string.Join(", ", Enum.GetNames<T>())}");
        return values[word] = value;
    }
}
