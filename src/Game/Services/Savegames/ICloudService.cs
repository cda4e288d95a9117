namespace Quellmarch.Services;

/// <summary>Stores texts by key for all of a player's devices, in the cloud of a phone maker.</summary>
public interface ICloudService
{
    bool IsAvailable();
    void Save(string key, string value);

    /// <summary>Null if there is none.</summary>
    string? Load(string key);
    void Delete(string key);

    /// <summary>Sends everything that is still waiting.</summary>
    void Synchronize();
}
