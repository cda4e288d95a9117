using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>The button on the same object pauses the battle and opens the options.</summary>
[Requires(typeof(Button))]
public sealed class NewOptionsMenuButtonBehaviour : Component
{
    public static void OnButtonPressed() => GameSceneScript.GetInstance().ShowGameOptions();

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(OnButtonPressed);
}
