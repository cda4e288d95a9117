using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>A unit that can replace a different one.</summary>
public class UnitSwapScript : Component
{
    /// <summary>Copies the owner and the relative health of the old unit.</summary>
    public virtual void ConfigureFrom(UnitSwapScript source)
    {
        if (Object.GetHealthComponent() is var health && health != null && source.Object.GetHealthComponent() is var old && old != null)
            health.SetFactor(old.GetFactor());
        if (Object.GetTargetable() is var targetable && targetable != null && source.Object.GetTargetable() is var owner && owner != null)
            targetable.ChangePlayer(owner.playerName);
    }
}
