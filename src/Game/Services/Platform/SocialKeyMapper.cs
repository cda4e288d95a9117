namespace Quellmarch.Services;

/// <summary>What a platform calls our achievements.</summary>
public sealed class SocialKeyMapper
{
    public Dictionary<string, string> map = [];

    /// <summary>Null for one that the platform doesn't know.</summary>
    public string? GetId(string key) => map.GetValueOrDefault(key);
}
