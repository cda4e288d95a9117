using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>The window with the scrolling credits.</summary>
public sealed class NameCreditsViewScript : WindowViewScript
{
    public WindowTransition? windowTransition;
    public ChildrenSpawner closeButtonSpawner = new();
    public CreditsScript credits = null!;

    private Action? onCloseCallback;

    public void Open(Action closed)
    {
        onCloseCallback = closed;
        OpenWindow();
        credits.Init();
        if (Exists(windowTransition)) windowTransition.Open(_ => credits.RestartAutoMoving());
        else credits.RestartAutoMoving();
    }

    public override void Close()
    {
        if (Exists(windowTransition)) windowTransition.Close(_ => Finish());
        else Finish();
    }

    protected override void OnCreate()
    {
        if (closeButtonSpawner.SpawnChild() is { Exists: true } button) button.GetInChildren<Button>()!.Clicked.Add(Close);
    }

    private void Finish()
    {
        HideWindow();
        onCloseCallback?.Invoke();
    }
}
