using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>The link with which the player opened the game, until somebody has dealt with it.</summary>
public interface OpenUrlService : IEngineObject
{
    /// <summary>Empty when none waits.</summary>
    string GetPendingUrl();
    void ClearPendingUrl();
}

/// <summary>There is one for the whole run of the program. A link that comes later takes the place of one that still waits.</summary>
public sealed class OpenUrlEngineService : Component, OpenUrlService
{
    private const float SecondsBetweenLooks = 1;

    private string pendingOpenUrl = "";
    private double nextLook;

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
        Look();
    }

    protected override void OnFrame()
    {
        if (Time.RealTime >= nextLook) Look();
    }

    private void Look()
    {
        nextLook = Time.RealTime + SecondsBetweenLooks;
        if (PassedLink.TryTake() is { } link) pendingOpenUrl = link;
    }
}
