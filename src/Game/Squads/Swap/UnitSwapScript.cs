using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>A unit that may take another one's place.</summary>
public class UnitSwapScript : Component
{
    /// <summary>It comes for the same player, and is hurt as badly.</summary>
    public virtual void ConfigureFrom(UnitSwapScript source)
    {
        if (Object.GetHealthComponent() is { } health && source.Object.GetHealthComponent() is { } old)
            health.SetFactor(old.GetFactor());
        if (Object.GetTargetable() is { } targetable && source.Object.GetTargetable() is { } owner)
            targetable.ChangePlayer(owner.playerName);
    }
}
