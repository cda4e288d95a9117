using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Lets players take an area, or not any more.</summary>
public class TriggerConfigureCapturableAction : TriggerAction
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
