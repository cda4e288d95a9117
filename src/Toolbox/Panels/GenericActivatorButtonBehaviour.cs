namespace Quellmarch.Toolbox;

/// <summary>A button that shows and hides objects.</summary>
public sealed class GenericActivatorButtonBehaviour : Component
{
    public GenericRectangleButtonBehaviour button = null!;

    /// <summary>Hides the objects from players until they press the button.</summary>
    public bool startDisableOnReleaseBuild = true;

    public List<SceneObject> targets = [];

    protected override void OnCreate()
    {
        button.onButtonReleased.Add(Toggle);
        if (startDisableOnReleaseBuild && !EngineLog.IsLogEnabled) targets.ForEach(static target => target.SetActive(false));
    }

    protected override void OnDestroy()
    {
        if (button != null) button.onButtonReleased.Remove(Toggle);
    }

    private void Toggle(GenericRectangleButtonBehaviour pressed) => targets.ForEach(static target => target.SetActive(!target.ActiveSelf));
}
