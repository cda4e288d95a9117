using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>A unit that can replace a different one.</summary>
public class UnitSwapScript : Component
{
    /// <summary>Copies the owner and the relative health of the old unit.</summary>
    public virtual void ConfigureFrom(UnitSwapScript source)
    {
        if (Object.GetHealthComponent() is { } health && source.Object.GetHealthComponent() is { } old)
            health.SetFactor(old.GetFactor());
        if (Object.GetTargetable() is { } targetable && source.Object.GetTargetable() is { } owner)
            targetable.ChangePlayer(owner.playerName);
    }
}
