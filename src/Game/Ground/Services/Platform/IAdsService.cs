namespace Quellmarch.Services;

/// <summary>Videos that players can watch for a reward.</summary>
public interface IAdsService
{
    bool IsVideoAvailable();

    /// <summary>The result says whether the player watched the video to the end.</summary>
    IFuture<bool> ShowVideo(string section, Action<IAdsService> callback);
}
