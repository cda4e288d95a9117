using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Command;

/// <summary>What, once selected, waits for a click on the battlefield: the button of a power, or of the hero's landing.</summary>
public interface ArmedPower : IEngineObject
{
    bool IsArmed();
}

public static class ArmedPowers
{
    /// <summary>The next click belongs to a power: it selects and orders nobody.</summary>
    public static bool ExistsPowerSelected(this GameBackgroundTouchBehaviour holder)
    {
        if (holder.Selected is var selected && selected == null) return false;
        var power = selected.Get<ArmedPower>();
        return Exists(power) && power.IsArmed();
    }
}
