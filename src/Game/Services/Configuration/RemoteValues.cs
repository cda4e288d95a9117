namespace Quellmarch.Services;

/// <summary>What somebody else has set for this game: texts with names, whose structured ones hold JSON.</summary>
public interface RemoteValues
{
    /// <summary>Null or empty when it isn't set.</summary>
    string? GetValue(string key);

    /// <summary>Of all keys that begin so.</summary>
    IEnumerable<string> GetValues(string prefix);
}
