using System.IO;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation;

/// <summary>Reads handwritten documents into public fields.</summary>
public static class StrictJson
{
    // An unknown key is reported, because it is probably a typo.
    private static readonly JsonSerializerOptions format = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        RespectNullableAnnotations = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Reports a mistake with its file and line.</summary>
    public static T Read<T>(TextAsset document) where T : class => Read<T>(document.Name, Encoding.UTF8.GetBytes(document.Text));

    /// <inheritdoc cref="Read{T}(TextAsset)"/>
    public static T Read<T>(string file, ReadOnlySpan<byte> text) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, format) ?? throw new InvalidDataException($"{file} is empty");
        }
        catch (JsonException e) { throw new InvalidDataException($"{file}({e.LineNumber + 1}): {e.Message}", e); }
    }
}
