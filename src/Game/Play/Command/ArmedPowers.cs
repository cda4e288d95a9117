using Quellmarch.Battlefield;

namespace Quellmarch.Command;

/// <summary>A selected button that waits for a click on the battlefield: that of a power, or of the hero's landing.</summary>
public interface ArmedPower : IEngineObject
{
    bool IsArmed();

    /// <summary>True after a click in vain, until the next one that works. The player then looks for a different place.</summary>
    bool WasRefused => false;
}

public static class ArmedPowers
{
    /// <summary>True if the next click is for a power. It then selects no one and gives no orders.</summary>
    public static bool ExistsPowerSelected(this GameBackgroundTouchBehaviour holder) => holder.FindArmedPower() != null;

    [Living]
    public static ArmedPower? FindArmedPower(this GameBackgroundTouchBehaviour holder)
    {
        if (holder.Selected is not { Exists: true } selected) return null;
        var power = selected.Get<ArmedPower>();
        return Exists(power) && power.IsArmed() ? power : null;
    }
}
