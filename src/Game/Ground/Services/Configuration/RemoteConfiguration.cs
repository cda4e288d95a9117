namespace Quellmarch.Services;

/// <summary>Changes prices, offers and rewards after the game's release. The changes last until the program ends.</summary>
public interface RemoteConfiguration
{
    /// <summary>Succeeds if everything was applied. If it fails, earlier changes stay.</summary>
    IFuture<bool> UpdateConfiguration();
}
