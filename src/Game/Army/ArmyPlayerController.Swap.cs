using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Army;

// He changes squads into others of their family.
public partial class ArmyPlayerController
{
    /// <summary>Since the last swap, whichever squad it was.</summary>
    public readonly Accumulator swapSquadCooldown = new() { total = 5, current = 5 };

    /// <summary>Seconds that a swap takes.</summary>
    public float swapDelay = 3;

    private float energySwapCost;

    public static bool IsSameSquadType(SquadBehaviour a, SquadBehaviour b) => a.squadType == b.squadType;

    public bool CanSwap(SquadBehaviour squad, SquadBehaviour target) =>
        !IsSameSquadType(squad, target) && swapSquadCooldown.IsFull() && squad.CanSwap() && HasEnergy(energySwapCost);

    /// <summary>False, and free, if it can't change now.</summary>
    public virtual bool SwapSquad(SquadBehaviour squad, Template newSquad)
    {
        if (!squad.CanSwap() || squad.Get<SquadSwapActionScript>() is not { } swap) return false;
        ConsumeEnergy(energySwapCost, spent: true);
        swap.Swap(newSquad, swapDelay);
        return true;
    }
}
