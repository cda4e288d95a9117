using System.Globalization;
using System.IO;
using System.Text.Json;

namespace Quellmarch.Settings;

/// <summary>
/// Reads the text of a balance table. The notation of a number determines its type: 2 is an int, 2.0 a float, and a list contains
/// floats if any element has a decimal point. { "a": 1.0, "b": 2.0 } is an interval; any other braces are a block. An entry that
/// "extends" an earlier one is a copy of it with the given values changed.
/// </summary>
ref struct SettingsTableReader(string file, ReadOnlySpan<byte> text)
{
    private const string Extends = "extends";
    private const float Largest = 1e12f; // the largest sensible number in a game, except for float.MaxValue, which means "forever"

    private readonly ReadOnlySpan<byte> text = text;
    private Utf8JsonReader json = new(text, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });

    public ConfigurationDictionaryImpl Read()
    {
        var table = new ConfigurationDictionaryImpl();
        Next();
        if (json.TokenType != JsonTokenType.StartObject) throw Error("a table of settings is written in { }");
        while (NextKey(table) is { } key)
        {
            Next();
            if (json.TokenType != JsonTokenType.StartObject) throw Error($"\"{key}\" must be a block, like every entry of a table");
            var entry = ReadBlock();
            if (entry.GetValue<string>(Extends, null) is { } baseKey)
                Derive(table, key, baseKey, entry);
            else
                table.SetConfiguration(key, entry);
        }
        Next(); // anything after the table is an error
        return table;
    }

    private void Derive(ConfigurationDictionaryImpl table, string key, string baseKey, ConfigurationDictionaryImpl entry)
    {
        if (!table.HasValue(baseKey)) throw Error($"\"{key}\" extends \"{baseKey}\", which doesn't stand before it in this table");
        entry.Remove(Extends);
        try
        {
            table.SetConfiguration(key, baseKey, entry);
        }
        catch (InvalidCastException e)
        {
            throw Error($"\"{key}\" doesn't fit \"{baseKey}\", which it extends: {e.Message}");
        }
    }

    private ConfigurationDictionaryImpl ReadBlock()
    {
        var block = new ConfigurationDictionaryImpl();
        while (NextKey(block) is { } key)
        {
            Next();
            switch (json.TokenType)
            {
                case JsonTokenType.Number when IsFloat(): block.SetFloat(key, ReadFloat()); break;
                case JsonTokenType.Number: block.SetInt(key, ReadInt()); break;
                case JsonTokenType.True or JsonTokenType.False: block.SetBool(key, json.GetBoolean()); break;
                case JsonTokenType.String: block.SetString(key, json.GetString()); break;
                case JsonTokenType.StartArray: ReadList(block, key); break;
                case JsonTokenType.StartObject:
                    var child = ReadBlock();
                    if (child.GetKeys().Count == 2 && child.HasValue("a") && child.HasValue("b"))
                        block.SetInterval(key, child.GetFloat("a"), child.GetFloat("b"));
                    else
                        block.SetConfiguration(key, child);
                    break;
                default: throw Error($"\"{key}\" has no value that settings can hold");
            }
        }
        return block;
    }

    private void ReadList(ConfigurationDictionaryImpl block, string key)
    {
        List<float> floats = [];
        List<int> ints = [];
        List<string> texts = [];
        List<bool> switches = [];
        while (Next() && json.TokenType != JsonTokenType.EndArray)
        {
            switch (json.TokenType)
            {
                case JsonTokenType.Number:
                    floats.Add(ReadFloat());
                    if (!IsFloat()) ints.Add(ReadInt());
                    break;
                case JsonTokenType.String: texts.Add(json.GetString()!); break;
                case JsonTokenType.True or JsonTokenType.False: switches.Add(json.GetBoolean()); break;
                default: throw Error($"the list \"{key}\" may hold numbers, texts or switches only");
            }
        }

        if ((floats.Count > 0 ? 1 : 0) + (texts.Count > 0 ? 1 : 0) + (switches.Count > 0 ? 1 : 0) > 1)
            throw Error($"the list \"{key}\" mixes numbers, texts or switches");
        if (switches.Count > 0) block.SetBoolArray(key, [.. switches]);
        else if (floats.Count == 0) block.SetStringArray(key, [.. texts]);
        else if (ints.Count == floats.Count) block.SetIntArray(key, [.. ints]);
        else block.SetFloatArray(key, [.. floats]);
    }

    /// <summary>The next key of the block, or null at its end.</summary>
    private string? NextKey(ConfigurationDictionaryImpl block)
    {
        Next();
        if (json.TokenType == JsonTokenType.EndObject) return null;
        var key = json.GetString()!;
        return block.HasValue(key) ? throw Error($"\"{key}\" stands twice in the same block") : key;
    }

    private readonly bool IsFloat() => json.ValueSpan.IndexOfAny(".eE"u8) >= 0;

    private readonly float ReadFloat() => json.TryGetSingle(out var value)
        && (MathF.Abs(value) <= Largest || value == float.MaxValue) ? value : throw Error("this number is too large");

    private readonly int ReadInt() => json.TryGetInt32(out var value) ? value : throw Error("this whole number is too large");

    private bool Next()
    {
        try
        {
            return json.Read();
        }
        catch (JsonException e)
        {
            throw new InvalidDataException(string.Create(CultureInfo.InvariantCulture, $"{file}({e.LineNumber + 1}): {e.Message}"), e);
        }
    }

    private readonly InvalidDataException Error(string what) => new($"{file}({Line}): {what}");

    private readonly int Line => text[..(int)json.TokenStartIndex].Count((byte)'\n') + 1;
}
