using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Quellmarch.Settings;

/// <summary>
/// Settings that are read directly from a JSON document. Numbers have strict types: 2.0 isn't an int. Every child can be read as a
/// block; if it is a value, that block has no keys.
/// </summary>
public sealed class ConfigurationJSONImpl(JsonElement data) : ReadOnlyConfiguration, Configuration
{
    private readonly Dictionary<string, Configuration> subConfigurations = [];

    public bool HasValue(string name) => data.ValueKind == JsonValueKind.Object && data.TryGetProperty(name, out _);

    /// <summary>The type of the value, or of a list's elements: floats if any of them has a decimal point.</summary>
    public ConfigurationValueType GetValueType(string name)
    {
        if (!HasValue(name)) return ConfigurationValueType.Object;
        var node = data.GetProperty(name);
        if (node.ValueKind != JsonValueKind.Array) return KindOf(node);
        if (node.GetArrayLength() == 0) throw Wrong(name, "an empty list, which has no kind");
        var kind = KindOf(node[0]);
        if (kind != ConfigurationValueType.Int) return kind;
        foreach (var element in node.EnumerateArray())
            if (KindOf(element) == ConfigurationValueType.Float) return ConfigurationValueType.Float;
        return kind;
    }

    public int GetInt(string name, int defaultValue) => HasValue(name) ? GetInt(name) : defaultValue;
    public int GetInt(string name) => ToInt(name, Node(name));
    public float GetFloat(string name, float defaultValue) => HasValue(name) ? GetFloat(name) : defaultValue;
    public float GetFloat(string name) => ToFloat(name, Node(name));
    public bool GetBool(string name, bool defaultValue) => HasValue(name) ? GetBool(name) : defaultValue;
    public bool GetBool(string name) => ToBool(name, Node(name));

    public string GetString(string name) => (Node(name) is { ValueKind: JsonValueKind.String } node ? node.GetString() : null)!;
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetString(string name, string? defaultValue) => HasValue(name) ? GetString(name) : defaultValue;

    // A list returns exactly the requested element. Unlike elsewhere, a level past its end is an error.
    public int GetIntFromArray(string name, int index) => ToInt(name, Element(name, index));
    public float GetFloatFromArray(string name, int index) => ToFloat(name, Element(name, index));
    public string GetStringFromArray(string name, int index) => ToText(name, Element(name, index));

    public int GetItemsCount<T>(string name) => Node(name) is { ValueKind: JsonValueKind.Array } node ? node.GetArrayLength() : 1;

    public int GetIntArray(string name, int[] array) => CopyList(name, array, ToInt);
    public int GetFloatArray(string name, float[] array) => CopyList(name, array, ToFloat);
    public int GetBoolArray(string name, bool[] array) => CopyList(name, array, ToBool);
    public int GetStringArray(string name, string[] array) => CopyList(name, array, ToText);

    /// <summary>Written as [from, to].</summary>
    public Interval GetInterval(string key) => new() { a = GetFloatFromArray(key, 0), b = GetFloatFromArray(key, 1) };
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Interval? GetInterval(string key, Interval? defaultValue) => HasValue(key) ? GetInterval(key) : defaultValue;

    public Configuration GetConfiguration(string key)
    {
        if (!subConfigurations.TryGetValue(key, out var child))
            subConfigurations[key] = child = new ConfigurationJSONImpl(Node(key));
        return child;
    }

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Configuration? GetConfiguration(string key, Configuration? defaultValue) => HasValue(key) ? GetConfiguration(key) : defaultValue;
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Configuration? GetConfigurationFromPath(string path, Configuration? defaultValue) =>
        ConfigurationPath.Walk(this, path, defaultValue);

    /// <summary>Null if this is a value and not a block.</summary>
    public IReadOnlyCollection<string>? GetKeys() =>
        data.ValueKind == JsonValueKind.Object ? [.. data.EnumerateObject().Select(property => property.Name)] : null;

    public int GetKeyCount() => GetKeys()?.Count ?? 0;

    private JsonElement Node(string name) => HasValue(name) ? data.GetProperty(name)
        : throw new KeyNotFoundException($"\"{name}\" is missing in this document");

    private JsonElement Element(string name, int index) => Node(name) is { ValueKind: JsonValueKind.Array } list ? list[index] : Node(name);

    private int CopyList<T>(string name, T[] array, Func<string, JsonElement, T> read)
    {
        if (!HasValue(name)) return 0;
        var node = data.GetProperty(name);
        if (node.ValueKind != JsonValueKind.Array) throw Wrong(name, "no list");
        if (node.GetArrayLength() > array.Length) throw Wrong(name, $"a list of more than {array.Length} values");
        var count = 0;
        foreach (var element in node.EnumerateArray()) array[count++] = read(name, element);
        return count;
    }

    private static ConfigurationValueType KindOf(JsonElement node) => node.ValueKind switch
    {
        JsonValueKind.True or JsonValueKind.False => ConfigurationValueType.Bool,
        JsonValueKind.String => ConfigurationValueType.String,
        JsonValueKind.Number when HasPoint(node) => ConfigurationValueType.Float,
        JsonValueKind.Number when node.TryGetInt32(out _) => ConfigurationValueType.Int,
        _ => ConfigurationValueType.Object,
    };

    private static bool HasPoint(JsonElement number) => number.GetRawText().AsSpan().IndexOfAny('.', 'e', 'E') >= 0;

    private static int ToInt(string name, JsonElement node) =>
        KindOf(node) == ConfigurationValueType.Int ? node.GetInt32() : throw Wrong(name, "no whole number");

    private static float ToFloat(string name, JsonElement node) =>
        KindOf(node) is ConfigurationValueType.Int or ConfigurationValueType.Float ? (float)node.GetDouble() : throw Wrong(name, "no number");

    private static bool ToBool(string name, JsonElement node) =>
        KindOf(node) == ConfigurationValueType.Bool ? node.GetBoolean() : throw Wrong(name, "no switch");

    private static string ToText(string name, JsonElement node) =>
        node.ValueKind == JsonValueKind.String ? node.GetString()! : throw Wrong(name, "no text");

    private static InvalidCastException Wrong(string name, string what) => new($"\"{name}\" is {what}");
}
