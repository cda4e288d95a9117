using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>The link with which the player opened the game, until somebody has dealt with it.</summary>
public interface OpenUrlService : IEngineObject
{
    /// <summary>Empty when none waits.</summary>
    string GetPendingUrl();
    void ClearPendingUrl();
}

/// <summary>
/// There is one for the whole run of the program. A link that comes later takes the place of one that still waits, and calls the window to the front.
/// </summary>
public sealed class OpenUrlEngineService : Component, OpenUrlService
{
    private const int MillisecondsBetweenLooks = 500;

    private string pendingOpenUrl = "";
    private long nextLook;

    public static void Create(string launchUrl)
    {
        var service = new SceneObject("~OpenUrlService").Add<OpenUrlEngineService>();
        if (launchUrl != "") service.pendingOpenUrl = launchUrl;
    }

    public string GetPendingUrl() => pendingOpenUrl;

    public void ClearPendingUrl() => pendingOpenUrl = "";

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        GameLoop.IsCalled = TakeLink;
    }

    private bool TakeLink()
    {
        if (Environment.TickCount64 < nextLook) return false;
        nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
        if (PassedLink.TryTake() is not { } link) return false;
        pendingOpenUrl = link;
        return true;
    }
}
