using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Windows;

/// <summary>
/// Its battle begins when the player presses a key behind the loading screen. A battle that the program opens at once shows that
/// screen by itself, if it names one; without a window nobody waits.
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
