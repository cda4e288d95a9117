using Quellmarch.Foundation;

namespace Quellmarch.Services;

/// <summary>Videos that the player may watch for a reward.</summary>
public interface IAdsService
{
    bool IsVideoAvailable();

    /// <summary>The result tells whether he has watched it to its end.</summary>
    IFuture<bool> ShowVideo(string section, Action<IAdsService> callback);
}
