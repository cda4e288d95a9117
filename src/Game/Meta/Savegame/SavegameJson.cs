using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quellmarch.Meta;

/// <summary>
/// Describes how the records are written: each field with its name, in the order of declaration, enumerations as numbers. Unknown
/// keys are skipped; fields that are missing in the text keep the values of a new record.
/// </summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(SavegameData))]
internal sealed partial class SavegameJson : JsonSerializerContext;

/// <summary>Writes whole numbers with ".0" at the end.</summary>
internal sealed class DecimalConverter : JsonConverter<double>
{
    public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options)
    {
        var text = value.ToString(CultureInfo.InvariantCulture);
        writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
    }
}
