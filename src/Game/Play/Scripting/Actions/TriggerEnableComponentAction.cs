namespace Quellmarch.Scripting;

public class TriggerEnableComponentAction : TriggerAction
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
