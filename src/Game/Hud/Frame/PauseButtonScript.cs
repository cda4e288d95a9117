using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Pauses the battle with the button beside it, and goes on with it.</summary>
[Requires(typeof(Button))]
public sealed class PauseButtonScript : Component
{
    protected override void OnCreate() => Get<Button>()!.Clicked.Add(GamePause.Instance.TogglePause);
}
