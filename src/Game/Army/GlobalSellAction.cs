using Quellmarch.Engine;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>How much energy comes back when something that was bought is given up.</summary>
public class GlobalSellAction
{
    private float returnEnergyFactor, returnEnergyBase;
    private bool returnEnergyOverStock;

    public void Configure(Configuration configuration)
    {
        returnEnergyFactor = configuration.GetFloat("returnEnergyFactor");
        returnEnergyBase = configuration.GetFloat("returnEnergyBase");
        returnEnergyOverStock = configuration.GetBool("returnEnergyOverStock", false);
    }

    public void RecoverEnergy(float energyCost, PlayerEnergyScript energyStore)
    {
        var refund = returnEnergyBase + returnEnergyFactor * energyCost;
        if (refund <= 0) return;
        if (returnEnergyOverStock) energyStore.IncreaseCurrent(refund);
        else if (!energyStore.IsFull()) energyStore.Regenerate(refund);
    }

    /// <summary>For the price at which the player could deploy such a squad.</summary>
    public void RecoverEnergy(PlayerControllerBase player, SquadBehaviour squad)
    {
        var actions = player.Get<PlayerActionsContainer>();
        if (!Exists(actions)) return;
        foreach (var action in actions.GetAllActions())
            if (action is PlayerActionDeploySquad deploy && deploy.SquadType == squad.squadType) RecoverEnergy(action.EnergyCost, player.energy!);
    }
}
