using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Sets whether players can capture an area.</summary>
public sealed class TriggerConfigureCapturableAction : TriggerAction
{
    public CapturableScript capturable;
    public bool isCapturable = true;

    public override bool Perform()
    {
        if (capturable == null) return GiveUp("Capturable");
        capturable.SetCapturable(isCapturable);
        return true;
    }
}
