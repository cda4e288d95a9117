using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>The refund for something that the player gives up.</summary>
public sealed partial class GlobalSellAction
{
    [Setting("returnEnergyFactor")] private float returnEnergyFactor;
    [Setting("returnEnergyBase")] private float returnEnergyBase;
    [Setting("returnEnergyOverStock", false)] private bool returnEnergyOverStock;

    public void Configure(Configuration configuration) => ReadSettings(configuration);

    public void RecoverEnergy(float energyCost, PlayerEnergyScript energyStore)
    {
        var refund = returnEnergyBase + returnEnergyFactor * energyCost;
        if (refund <= 0) return;
        if (returnEnergyOverStock || energyStore.GetTotalEnergy() == 0) energyStore.IncreaseCurrent(refund);
        else if (!energyStore.IsFull()) energyStore.Regenerate(refund);
    }

    /// <summary>The refund is based on the price at which the player could deploy the squad.</summary>
    public void RecoverEnergy(PlayerControllerBase player, SquadBehaviour squad)
    {
        var actions = player.Get<PlayerActionsContainer>();
        if (!Exists(actions)) return;
        foreach (var action in actions.GetAllActions())
            if (action is PlayerActionDeploySquad deploy && deploy.SquadType == squad.squadType) RecoverEnergy(action.EnergyCost, player.energy!);
    }
}
