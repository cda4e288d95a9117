using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

// Converting squads to a different type of the same family.
public partial class ArmyPlayerController
{
    /// <summary>The time since the last swap of any squad.</summary>
    public readonly Accumulator swapSquadCooldown = new() { total = 5, current = 5 };

    /// <summary>The duration of a swap in seconds.</summary>
    public float swapDelay = 3;

    [Setting("swapCost")] private float energySwapCost;

    public static bool IsSameSquadType(SquadBehaviour a, SquadBehaviour b) => a.squadType == b.squadType;

    public bool CanSwap(SquadBehaviour squad, SquadBehaviour target) =>
        !IsSameSquadType(squad, target) && swapSquadCooldown.IsFull() && squad.CanSwap() && HasEnergy(energySwapCost);

    /// <summary>Returns false, without any cost, if the squad can't change now.</summary>
    public virtual bool SwapSquad(SquadBehaviour squad, Template newSquad)
    {
        if (!squad.CanSwap() || squad.Get<SquadSwapActionScript>() is not { } swap) return false;
        ConsumeEnergy(energySwapCost, spent: true);
        swap.Swap(newSquad, swapDelay);
        return true;
    }
}
