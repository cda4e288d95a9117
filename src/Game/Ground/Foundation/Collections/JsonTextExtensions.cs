using System.Text.Json;

namespace Quellmarch.Foundation;

/// <summary>Reads JSON texts. Comments and trailing commas are allowed, and numbers don't depend on the device's culture.</summary>
public static class JsonTextExtensions
{
    private static readonly JsonDocumentOptions documentOptions = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    private static readonly JsonSerializerOptions objectOptions = new()
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        IncludeFields = true,
    };

    public static JsonElement ToObject(this string text)
    {
        using var document = JsonDocument.Parse(text, documentOptions);
        return document.RootElement.Clone();
    }

    /// <summary>Maps the document to an object by the names of its public fields.</summary>
    public static T? ToObject<T>(this string text) => JsonSerializer.Deserialize<T>(text, objectOptions);
}
