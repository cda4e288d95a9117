using System.Globalization;

namespace Quellmarch.Meta;

/// <summary>Reads an offer's notes by type. Except for texts, a missing or unreadable key is an error; check <see cref="HasValue"/> first.</summary>
public interface Metadata
{
    bool HasValue(string key);
    string? GetString(string key);
    int GetInt(string key);
    bool GetBool(string key);
    DateTime GetDate(string key);
    DateTime? TryGetDate(string key);
    TimeSpan GetTimeSpan(string key);
}

public sealed class MetadataImpl(Dictionary<string, string> _metadata) : Metadata
{
    public bool HasValue(string key) => _metadata.ContainsKey(key);

    public string? GetString(string key) => _metadata.GetValueOrDefault(key);

    public int GetInt(string key) => int.Parse(_metadata[key], CultureInfo.InvariantCulture);

    public bool GetBool(string key) => bool.Parse(_metadata[key]);

    public DateTime GetDate(string key) => DateTime.Parse(_metadata[key], CultureInfo.InvariantCulture);

    public DateTime? TryGetDate(string key) =>
        DateTime.TryParse(GetString(key), CultureInfo.InvariantCulture, out var date) ? date : null;

    public TimeSpan GetTimeSpan(string key) => TimeSpan.Parse(_metadata[key], CultureInfo.InvariantCulture);
}
