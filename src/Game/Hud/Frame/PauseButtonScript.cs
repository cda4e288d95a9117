using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>Pauses the battle with the button beside it: with the options where there are some, else until the next click.</summary>
[Requires(typeof(Button))]
public sealed class PauseButtonScript : Component
{
    protected override void OnCreate() => Get<Button>()!.Clicked.Add(Pause);

    private static void Pause()
    {
        var options = SceneObject.FindFirst<OptionsWindowScript>();
        if (options == null) GamePause.Instance.TogglePause();
        else options.OpenWindow();
    }
}
