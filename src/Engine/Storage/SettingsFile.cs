using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quellmarch.Engine.Storage;

/// <summary>
/// Stored settings on disk: one JSON object. A new version is written aside and renamed, the one before is kept,
/// and a damaged file is set aside for whoever wants to mend it.
/// </summary>
internal sealed class SettingsFile(string folder)
{
    private static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly string current = Path.Combine(folder, "settings.json");
    private readonly string previous = Path.Combine(folder, "settings.previous.json");
    private readonly string next = Path.Combine(folder, "settings.new.json");

    /// <summary>False when the file is there but can't be read: then nothing may be written over it.</summary>
    public bool CanWrite { get; private set; } = true;

    /// <summary>What was read is not what lies on disk.</summary>
    public bool WasDamaged { get; private set; }

    public Dictionary<string, object> Read()
    {
        foreach (var file in (string[])[current, previous])
        {
            try
            {
                if (File.Exists(file)) return Parse(file);
            }
            catch (JsonException e)
            {
                SetAside(file, e.Message, File.Move);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                CanWrite = false;
                Log.Error($"Stored settings can't be read, so changes will not be kept: {e.Message}");
                return [];
            }
        }
        return [];
    }

    public void Write(byte[] content)
    {
        Directory.CreateDirectory(folder);
        using (var stream = File.Create(next))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        if (File.Exists(current)) File.Replace(next, current, previous);
        else File.Move(next, current);
    }

    public static byte[] Format(Dictionary<string, object> values)
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, Readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in values)
            {
                json.WritePropertyName(key);
                if (value is int whole) json.WriteNumberValue(whole);
                else if (value is float number) json.WriteRawValue(WithPoint(number));
                else json.WriteStringValue((string)value);
            }
            json.WriteEndObject();
        }
        return stream.ToArray();
    }

    private Dictionary<string, object> Parse(string file)
    {
        var values = new Dictionary<string, object>();
        var unreadable = new List<string>();
        using var document = JsonDocument.Parse(File.ReadAllBytes(file));
        if (document.RootElement.ValueKind != JsonValueKind.Object) throw new JsonException("no JSON object");
        foreach (var entry in document.RootElement.EnumerateObject())
        {
            if (ValueOf(entry.Value) is { } value) values[entry.Name] = value;
            else unreadable.Add(entry.Name);
        }
        if (unreadable.Count > 0) SetAside(file, "no number and no text: " + string.Join(", ", unreadable), File.Copy);
        return values;
    }

    // The point tells a float from a whole number.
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

    private void SetAside(string file, string reason, Action<string, string> take)
    {
        WasDamaged = true;
        var number = 1;
        string aside;
        do aside = Path.Combine(folder, $"settings.damaged-{number++}.json");
        while (File.Exists(aside));
        try
        {
            take(file, aside);
            Log.Error($"Stored settings in {file} are damaged ({reason}). The file is kept as {aside}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            CanWrite = false;
            Log.Error($"Stored settings in {file} are damaged ({reason}) and can't be set aside, so changes will not be kept: {e.Message}");
        }
    }
}
