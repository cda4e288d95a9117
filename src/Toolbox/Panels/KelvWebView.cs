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

/// <summary>The desktop has no such view, so every call fails.</summary>
public sealed class KelvWebViewUni : KelvWebView
{
    public override void ConfigureHTML(string text) => throw new NotImplementedException();
    public override void ConfigureUrl(string address) => throw new NotImplementedException();
    public override void ShowWebView(Action closed) => throw new NotImplementedException();
    public override void HideWebView() => throw new NotImplementedException();
    public override void OpenWebLink(string address) => throw new NotImplementedException();
}
