using System.Globalization;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>A line in a settings entry: either a value, or the title of a block, which has no text.</summary>
internal sealed record EntryValue(string Path, int Depth, string Text)
{
    public string Name => Path[(Path.LastIndexOf('.') + 1)..];

    public bool IsChanged { get; init; }

    public static List<EntryValue> Read(Configuration block)
    {
        var values = new List<EntryValue>();
        Read(block, "", 0, values);
        return values;
    }

    private static void Read(Configuration block, string path, int depth, List<EntryValue> values)
    {
        // Blocks come last, so that no value seems to belong to the block above it.
        foreach (var key in block.GetKeys()!.OrderBy(key => block.GetValueType(key) == ConfigurationValueType.Configuration))
        {
            if (block.GetValueType(key) != ConfigurationValueType.Configuration)
            {
                values.Add(new EntryValue(path + key, depth, TextOf(block, key)));
                continue;
            }
            values.Add(new EntryValue(path + key, depth, ""));
            Read(block.GetConfiguration(key), $"{path}{key}.", depth + 1, values);
        }
    }

    private static string TextOf(Configuration block, string key)
    {
        switch (block.GetValueType(key))
        {
            case ConfigurationValueType.Bool: return block.GetBool(key, false) ? "yes" : "no";
            case ConfigurationValueType.String: return $"\"{block.GetString(key)}\"";
            case ConfigurationValueType.Interval: return $"{Number(block.GetInterval(key).a)} to {Number(block.GetInterval(key).b)}";
            case ConfigurationValueType.StringArray: return Join<string>(block, key, i => block.GetStringFromArray(key, i));
            case ConfigurationValueType.IntArray: return Join<int>(block, key, i => Number(block.GetIntFromArray(key, i)));
            case ConfigurationValueType.FloatArray: return Join<float>(block, key, i => Number(block.GetFloatFromArray(key, i)));
            case ConfigurationValueType.BoolArray: return "yes/no list";
            default: return Number(block.GetFloat(key));
        }
    }

    private static string Join<T>(Configuration block, string key, Func<int, string> text) =>
        string.Join(", ", Enumerable.Range(0, block.GetItemsCount<T>(key)).Select(text));

    public static string Number(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);
}
