using Quellmarch.Engine.Drawing;

namespace Quellmarch.Windows;

/// <summary>
/// Its battle begins when the player presses a key on the loading screen. If the program starts directly with this battle, the
/// component shows that screen itself, provided that one is set. Without a window, there is no waiting.
/// </summary>
public sealed class WaitsForPlayer : Component
{
    public Template? loadingScreen;

    protected override void OnStart()
    {
        if (loadingScreen == null || LoadingSceneScript.IsChanging || Screen.Device == null) return;
        var screen = loadingScreen.Instantiate().Get<StandaloneLoadingTransitionScript>()!;
        screen.Get<LoadingViewScript>()!.UpdateTip();
        screen.HideLoading(shown => shown.InTransition(_ => screen.DestroyView()));
    }
}
