namespace Quellmarch.Services;

/// <summary>Values that were set outside the game: named texts, some of which contain JSON.</summary>
public interface RemoteValues
{
    /// <summary>Null or empty if it isn't set.</summary>
    string? GetValue(string key);

    /// <summary>The values of all keys with this prefix.</summary>
    IEnumerable<string> GetValues(string prefix);
}
