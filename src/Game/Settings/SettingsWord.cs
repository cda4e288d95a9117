using System.IO;

namespace Quellmarch.Settings;

/// <summary>The words of one enum as settings write them. Pooled objects read theirs at every take, so each is parsed once.</summary>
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
