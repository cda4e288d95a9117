using System.Globalization;

namespace Quellmarch.Toolbox;

public static class DictionaryExtensions
{
    /// <summary>
    /// Stores the text of a value under a dotted path, creating the nested dictionaries on the way.
    /// A dictionary of texts can't nest, so there only keys without a dot are valid.
    /// </summary>
    public static void SetValue<T>(this Dictionary<string, T> dictionary, string key, object value)
    {
        var dot = key.IndexOf('.');
        if (dot < 0)
        {
            dictionary[key] = (T)(object)Convert.ToString(value, CultureInfo.InvariantCulture)!;
            return;
        }

        var first = key[..dot];
        if (!dictionary.TryGetValue(first, out var nested))
        {
            if (new Dictionary<string, T>() is not T created)
                throw new InvalidOperationException($"\"{key}\" is a path, but this dictionary holds only {typeof(T).Name} values");
            dictionary[first] = nested = created;
        }
        if (nested is not Dictionary<string, T> child) throw new InvalidOperationException($"\"{first}\" of \"{key}\" already holds a value");
        child.SetValue(key[(dot + 1)..], value);
    }
}
