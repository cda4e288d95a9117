using System.Globalization;
using System.Security.Cryptography;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quellmarch.Engine.Storage;

/// <summary>
/// The text of a settings file: one JSON object whose last entry is a checksum of everything before it. A digit that changed on
/// the disk is still valid JSON, but the checksum reveals it. To edit the file by hand, remove that entry.
/// </summary>
internal sealed class SettingsText
{
    private const string SumKey = "~sum";

    private static readonly JsonWriterOptions readable = new() { Indented = true, NewLine = "\n", Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private SettingsText(string fault = "") => Fault = fault;

    public static SettingsText Empty => new();

    public Dictionary<string, object> Values { get; } = [];

    /// <summary>The checksum is there and correct.</summary>
    public bool IsWhole { get; private set; }

    /// <summary>Whole, or edited by hand: an older version would be no better.</summary>
    public bool IsTrusted { get; private set; }

    /// <summary>The mistake in the text; empty if there is none.</summary>
    public string Fault { get; private set; }

    public static byte[] Format(Dictionary<string, object> values)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values)
            {
                json.WritePropertyName(key);
                if (value is int whole) json.WriteNumberValue(whole);
                else if (value is float number) json.WriteRawValue(WithPoint(number));
                else json.WriteStringValue((string)value);
            }
            json.Flush();
            json.WriteString(SumKey, SumOf(stream.GetBuffer().AsSpan(0, (int)stream.Length)));
            json.WriteEndObject();
        }
        return stream.ToArray();
    }

    /// <summary>Our keys begin with the owner's name. A text without any such key belongs to someone else.</summary>
    public static SettingsText Parse(byte[] text, string owner)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            if (document.RootElement.ValueKind != JsonValueKind.Object) return new SettingsText("no JSON object");
            var read = new SettingsText();
            read.Take(document.RootElement);
            read.Judge(document.RootElement, text, owner);
            return read;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException) // half a surrogate pair is an invalid operation
        {
            return new SettingsText(e is JsonException fault ? fault.Place() : e.Message);
        }
    }

    private void Take(JsonElement root)
    {
        var unreadable = new List<string>();
        foreach (var entry in root.EnumerateObject())
        {
            if (entry.Name == SumKey) continue;
            if (ValueOf(entry.Value) is { } value) Values[entry.Name] = value;
            else unreadable.Add(entry.Name);
        }
        if (unreadable.Count > 0) Fault = "no number and no text: " + string.Join(", ", unreadable);
    }

    private void Judge(JsonElement root, byte[] text, string owner)
    {
        if (root.TryGetProperty(SumKey, out var sum))
        {
            IsWhole = IsTrusted = sum.ValueKind == JsonValueKind.String && sum.ValueEquals(SumOf(BeforeSum(text)));
            if (!IsWhole) Fault = "its sum is wrong";
        }
        else if (Values.Keys.Any(key => key.StartsWith(owner, StringComparison.Ordinal))) IsTrusted = true;
        else
        {
            Values.Clear();
            Fault = "nothing in it belongs to this game";
        }
    }

    // Quotes inside a text are escaped, so only the entry itself can look like this.
    private static ReadOnlySpan<byte> BeforeSum(byte[] text)
    {
        var end = text.AsSpan().LastIndexOf("\"~sum\""u8);
        if (end < 0) return text; // not written the way we write it
        while (end > 0 && text[end - 1] is (byte)' ' or (byte)'\n' or (byte)',') end--;
        return text.AsSpan(0, end);
    }

    private static string SumOf(ReadOnlySpan<byte> text) => Convert.ToHexString(SHA256.HashData(text).AsSpan(0, 8));

    // A decimal point tells a float from a whole number.
    private static object? ValueOf(JsonElement e) => e.ValueKind switch
    {
        JsonValueKind.String => e.GetString(),
        JsonValueKind.True => 1,
        JsonValueKind.False => 0,
        JsonValueKind.Number when e.TryGetInt32(out var whole) && !e.GetRawText().Contains('.') => whole,
        JsonValueKind.Number when e.TryGetSingle(out var number) && float.IsFinite(number) => number,
        _ => null,
    };

    private static string WithPoint(float number)
    {
        var text = number.ToString("R", CultureInfo.InvariantCulture);
        return text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0";
    }
}
