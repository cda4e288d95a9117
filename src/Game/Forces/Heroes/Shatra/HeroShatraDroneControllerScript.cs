using Quellmarch.Effects;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Places the drones of one call around her, one shortly after the other.</summary>
public sealed class HeroShatraDroneControllerScript : Component
{
    public int drones = 5;
    public int extraDrones = 3;

    /// <summary>Seconds between two drones.</summary>
    public float droneDelayBase = 0.3f;

    /// <summary>A <see cref="HeroShatraDroneParentScript"/> with a <see cref="HeroShatraDroneScript"/> below it.</summary>
    public Template droneTemplate = null!;
    public Template redDroneTemplate = null!;

    /// <summary>
    /// The center of each drone's flight, relative to her. The last ones are for the extra drones, which fly in the opposite direction.
    /// </summary>
    public List<Vector2> positions = [];

    public Template delayedActivationTemplate = null!;

    private Configuration droneConfig = null!, redDroneConfig = null!; // set from the settings of each call
    private bool specialRedDronesBought, specialExtraDronesBought;
    private float specialRedDronesChance, extraDronesDelay;

    public void Init(Configuration droneConfig, Vector2 heroPosition)
    {
        Transform.Place(heroPosition.ToVector3());
        ConfigureSettings(droneConfig);
        StartDrones(heroPosition);
    }

    public void ConfigureSettings(Configuration droneConfig)
    {
        this.droneConfig = droneConfig;
        redDroneConfig = droneConfig.GetConfiguration("power2SpecialRedDrones");
        specialRedDronesBought = redDroneConfig.GetBool("enabled", false);
        specialRedDronesChance = redDroneConfig.GetFloat("chance");
        var extra = droneConfig.GetConfiguration("power2SpecialExtraDrones");
        specialExtraDronesBought = extra.GetBool("enabled", false);
        extraDronesDelay = extra.GetFloat("extraDronesDelay");
    }

    /// <summary>Either all drones of a wave are red, or none.</summary>
    public void StartDrones(Vector2 heroPosition)
    {
        var isRed = specialRedDronesBought && Rng.Range(1, 101) <= specialRedDronesChance;
        var count = specialExtraDronesBought ? drones + extraDrones : drones;
        if (count > positions.Count) Log.Error($"HeroShatra: {nameof(positions)} has {positions.Count} places for {count} drones", this);
        for (var i = 0; i < count && i < positions.Count; i++)
        {
            var isExtra = i >= drones;
            var drone = PoolManager.Spawn(isRed ? redDroneTemplate : droneTemplate);
            var delayed = drone == null ? null : PoolManager.Spawn(delayedActivationTemplate);
            if (delayed == null) break;
            drone!.Transform.Place((heroPosition + positions[i]).ToVector3());
            if (isExtra) drone.Transform.LocalScale = new Vector3(-1, 1, 1);
            drone.GetInChildren<HeroShatraDroneScript>()!.ConfigureSettings(isRed ? redDroneConfig : droneConfig);
            delayed.Get<DelayedObjectActivation>()!.DelayedActivation(drone, droneDelayBase * i + (isExtra ? extraDronesDelay : 0), null);
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
