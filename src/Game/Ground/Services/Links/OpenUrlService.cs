namespace Quellmarch.Services;

/// <summary>Stores the link with which the player opened the game until it has been handled.</summary>
public interface OpenUrlService : IEngineObject
{
    /// <summary>Empty if there is none.</summary>
    string GetPendingUrl();
    void ClearPendingUrl();
}

/// <summary>Exists once while the program runs. A later link replaces one that is still waiting, and brings the window to the front.</summary>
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
