using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Knows how much the robot repairs, and which upgrades it has.</summary>
public class HeroSpaceshipDroneRepairAction : Component, IConfigurationReceiver
{
    [Authored] private HealthBehaviour _health = null!;
    [Authored] private HeroSpaceshipDroneController _droneController = null!;

    private float _repairHealth, armorAmmount, armorDuration;
    private bool armorBought;

    public void StartDrone() => _droneController.SpawnDron(_health, _repairHealth, armorDuration, armorAmmount, armorBought);

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("special_repair_drone");
        _repairHealth = block.GetFloat("health", 0);
        var armor = block.GetConfiguration("special_armor");
        armorBought = armor.GetBool("specialBought", false);
        armorDuration = armor.GetFloat("armorDuration");
        armorAmmount = armor.GetFloat("armorAmmount");
    }
}
