/*
 * Turns freshly created settings into indented JSON in memory and logs the result as one text.
 * Write emits a block as an object and passes each key to WriteValue, which chooses the writer
 * call by the value's type and goes back to Write for a nested block. Arrays are first copied out
 * by Read and then written element by element.
 */
using System.IO;
using System.Text;
using System.Text.Json;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Writes all settings of the scene to the log.</summary>
internal sealed class TestExportJSONScript : Component
{
    public static void IntArrayJsonExporterMethod(int[] numbers, Utf8JsonWriter writer)
    {
        writer.WriteStartArray();
        foreach (var number in numbers) writer.WriteNumberValue(number);
        writer.WriteEndArray();
    }

    protected override void OnStart()
    {
        using var text = new MemoryStream();
        // The writer buffers its output. Disposing it here flushes the rest into the stream, and
        // without that the logged JSON would be cut off.
        using (var writer = new Utf8JsonWriter(text, new JsonWriterOptions { Indented = true })) Write(GameSettings.CreateGameSettings(), writer);
        Log.Info(Encoding.UTF8.GetString(text.ToArray()));
    }

    private static void Write(Configuration block, Utf8JsonWriter writer)
    {
        writer.WriteStartObject();
        foreach (var key in block.GetKeys()!)
        {
            // A property name must be followed by one value, so WriteValue writes something for
            // every type, if only null.
            writer.WritePropertyName(key);
            WriteValue(block, key, writer);
        }
        writer.WriteEndObject();
    }

    private static void WriteValue(Configuration block, string key, Utf8JsonWriter writer)
    {
        switch (block.GetValueType(key))
        {
            case ConfigurationValueType.Configuration: Write(block.GetConfiguration(key), writer); break;
            case ConfigurationValueType.Int: writer.WriteNumberValue(block.GetInt(key)); break;
            case ConfigurationValueType.Float: writer.WriteNumberValue(block.GetFloat(key)); break;
            case ConfigurationValueType.Bool: writer.WriteBooleanValue(block.GetBool(key, false)); break;
            case ConfigurationValueType.String: writer.WriteStringValue(block.GetString(key)); break;
            // JSON has no intervals, so one from 1 to 3 becomes the string "1 to 3".
            case ConfigurationValueType.Interval: writer.WriteStringValue($"{block.GetInterval(key).a} to {block.GetInterval(key).b}"); break;
            case ConfigurationValueType.IntArray: IntArrayJsonExporterMethod(Read<int>(block, key, block.GetIntArray), writer); break;
            case ConfigurationValueType.FloatArray: WriteList(Read<float>(block, key, block.GetFloatArray), writer.WriteNumberValue, writer); break;
            case ConfigurationValueType.StringArray: WriteList(Read<string>(block, key, block.GetStringArray), writer.WriteStringValue, writer); break;
            case ConfigurationValueType.BoolArray: WriteList(Read<bool>(block, key, block.GetBoolArray), writer.WriteBooleanValue, writer); break;
            default: writer.WriteNullValue(); break;
        }
    }

    private static T[] Read<T>(Configuration block, string key, Func<string, T[], int> read)
    {
        // The getter fills an array that the caller provides, so its size must be known
        // beforehand.
        var values = new T[block.GetItemsCount<T>(key)];
        read(key, values);
        return values;
    }

    /// <summary>
    /// The delegate must belong to the same writer, or the elements would miss the brackets written
    /// here.
    /// </summary>
    private static void WriteList<T>(T[] values, Action<T> write, Utf8JsonWriter writer)
    {
        writer.WriteStartArray();
        foreach (var value in values) write(value);
        writer.WriteEndArray();
    }
}
