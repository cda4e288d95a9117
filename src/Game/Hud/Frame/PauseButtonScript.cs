using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Pauses the battle with the button beside it, and goes on with it.</summary>
public sealed class PauseButtonScript : Component
{
    protected override void OnCreate() => Get<Button>()!.Clicked.Add(GamePause.Instance.TogglePause);
}
