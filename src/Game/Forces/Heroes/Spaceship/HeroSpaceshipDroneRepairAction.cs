using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Knows how much the robot repairs, and which upgrades it has.</summary>
public sealed partial class HeroSpaceshipDroneRepairAction : Component
{
    [Authored] private HealthBehaviour _health = null!;
    [Authored] private HeroSpaceshipDroneController _droneController = null!;

    [Setting("special_repair_drone.health", 0)] private float _repairHealth;
    [Setting("special_repair_drone.special_armor.armorAmmount")] private float armorAmmount;
    [Setting("special_repair_drone.special_armor.armorDuration")] private float armorDuration;
    [Setting("special_repair_drone.special_armor.specialBought", false)] private bool armorBought;

    public void StartDrone() => _droneController.SpawnDron(_health, _repairHealth, armorDuration, armorAmmount, armorBought);
}
