namespace Quellmarch.Toolbox;

/// <summary>Displays a web page inside the game.</summary>
public abstract class KelvWebView : Component
{
    public abstract void ConfigureHTML(string text);
    public abstract void ConfigureUrl(string address);
    public abstract void ShowWebView(Action closed);
    public abstract void HideWebView();
    public abstract void OpenWebLink(string address);
}

/// <summary>The desktop has no such view, so nothing is shown, and whoever waits for the player to close it goes on immediately.</summary>
public sealed class KelvWebViewUni : KelvWebView
{
    public override void ConfigureHTML(string text) { }

    public override void ConfigureUrl(string address) { }

    public override void ShowWebView(Action closed)
    {
        Log.Info("There are no web pages inside the game on a desktop.", this);
        closed();
    }

    public override void HideWebView() { }

    public override void OpenWebLink(string address) => Log.Info("There are no web pages inside the game on a desktop.", this);
}
