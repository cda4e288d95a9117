using System.IO;
using System.Text.Json;

namespace Quellmarch.Services;

/// <summary>The game server's answer: one document with all values. What it lacks, or has in another shape, counts as not set.</summary>
public sealed class RemoteDocument : RemoteValues
{
    private static readonly Dictionary<string, string> Lists = new()
    {
        ["offer_special_"] = "specialOffers",
        ["offer_credits_"] = "creditPackOffers",
        ["offer_hero_"] = "heroOffers",
        ["power_"] = "powerOffers",
    };

    private readonly JsonElement root;

    public RemoteDocument(JsonElement root)
    {
        if (root.ValueKind != JsonValueKind.Object) throw new InvalidDataException("The configuration is no JSON object");
        this.root = root;
    }

    public string? GetValue(string key)
    {
        if (root.TryGetProperty(key, out var structured)) return structured.ValueKind == JsonValueKind.Object ? structured.GetRawText() : null;
        return root.TryGetProperty("configuration", out var single) && single.ValueKind == JsonValueKind.Object
            && single.TryGetProperty(key, out var value) && value.ValueKind is not (JsonValueKind.Object or JsonValueKind.Array)
                ? value.ToString()
                : null;
    }

    public IEnumerable<string> GetValues(string prefix) => root.TryGetProperty(Lists[prefix], out var list) && list.ValueKind == JsonValueKind.Array
        ? list.EnumerateArray().Select(static offer => offer.GetRawText())
        : [];
}
