using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>A pause button among the sprites: it stops the battle and makes options of its own, or lets the battle go on.</summary>
public sealed class OptionsButtonShowGameOptionsScript : Component
{
    public Template gameOptionsTemplate = null!;
    public GenericRectangleButtonBehaviour genericButton = null!;

    protected override void OnStart() => genericButton.onButtonReleased.Add(_ =>
    {
        GamePause.Instance.TogglePause();
        if (GamePause.Instance.IsPaused()) gameOptionsTemplate.Instantiate();
    });
}

/// <summary>Marks the view of the options button.</summary>
public sealed class OptionsButtonViewScript : Component;
