namespace Quellmarch.Toolbox;

/// <summary>Maps our achievements to the names that a platform uses.</summary>
public sealed class SocialKeyMapper
{
    public Dictionary<string, string> map = [];

    /// <summary>Null if the platform doesn't know the achievement.</summary>
    public string? GetId(string key) => map.GetValueOrDefault(key);
}
