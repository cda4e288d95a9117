using System.IO;
using System.Text.Json;

namespace Quellmarch.Services;

/// <summary>The game server's answer: one document with all values. Values that are missing or have the wrong type count as not set.</summary>
public sealed class RemoteDocument : RemoteValues
{
    private static readonly Dictionary<string, string> lists = new()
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
        if (root.TryGetProperty(key, out _)) return Find(key, JsonValueKind.Object)?.GetRawText();
        return Find("configuration", JsonValueKind.Object) is { } single && single.TryGetProperty(key, out var value)
            && value.ValueKind is not (JsonValueKind.Object or JsonValueKind.Array)
                ? value.ToString()
                : null;
    }

    public IEnumerable<string> GetValues(string prefix) =>
        Find(lists[prefix], JsonValueKind.Array) is { } list ? list.EnumerateArray().Select(static offer => offer.GetRawText()) : [];

    private JsonElement? Find(string key, JsonValueKind kind)
    {
        if (!root.TryGetProperty(key, out var found)) return null;
        if (found.ValueKind == kind) return found;
        Log.Error($"The \"{key}\" of the remote configuration are left out: they must be an {kind}");
        return null;
    }
}
