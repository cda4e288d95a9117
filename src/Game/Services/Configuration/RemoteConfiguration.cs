using Quellmarch.Foundation;

namespace Quellmarch.Services;

/// <summary>Changes prices, offers and rewards after the game was released. They last until the program ends.</summary>
public interface RemoteConfiguration
{
    /// <summary>Success means that all of it was applied. What was applied before a failure stays.</summary>
    IFuture<bool> UpdateConfiguration();
}
