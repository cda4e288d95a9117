namespace Quellmarch.Services;

/// <summary>Texts by key that a maker of phones keeps for all of a player's devices.</summary>
public interface ICloudService
{
    bool IsAvailable();
    void Save(string key, string value);

    /// <summary>Null when there is none.</summary>
    string? Load(string key);
    void Delete(string key);

    /// <summary>Sends what is still waiting.</summary>
    void Synchronize();
}
