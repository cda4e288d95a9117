namespace Quellmarch.Scripting;

/// <summary>Switches a component on or off, such as the one that makes an event happen.</summary>
public sealed class TriggerEnableComponentAction : TriggerAction
{
    public Component targetComponent;
    public bool enable = true;

    public override string ActionName => $"SetComponentActive({Labels.Of(targetComponent)}, {enable})";

    public override bool Perform()
    {
        if (targetComponent != null) targetComponent.Enabled = enable;
        return true;
    }
}
