namespace Quellmarch.Toolbox;

/// <summary>A pause button made of sprites. It pauses the battle and creates an options window of its own, or continues the battle.</summary>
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
