using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quellmarch.Meta;

/// <summary>
/// How the records are written: each field under its name, in the order of the declaration, enumerations as numbers. Keys that
/// no field has are skipped; fields that the text lacks keep the values of a new record.
/// </summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(SavegameData))]
internal sealed partial class SavegameJson : JsonSerializerContext;

/// <summary>Writes a whole number with ".0" behind it.</summary>
internal sealed class DecimalConverter : JsonConverter<double>
{
    public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options)
    {
        var text = value.ToString(CultureInfo.InvariantCulture);
        writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }
}
