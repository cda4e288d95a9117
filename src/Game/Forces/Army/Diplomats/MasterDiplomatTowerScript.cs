using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>A tower built by a diplomat. It is in the list of these towers while it exists.</summary>
public sealed class MasterDiplomatTowerScript : Component, IConfigurationReceiver
{
    private MasterDiplomatTowerChache? towers;

    public void OnConfiguration(Configuration configuration)
    {
        var life = Get<TimeToLiveDieWithDamageBehaviour>();
        if (life != null) life.Init(configuration.GetFloat("duration"));
    }

    protected override void OnCreate() => towers = MasterDiplomatTowerChache.Find();

    protected override void OnEnable()
    {
        if (towers != null) towers.Add(this);
    }

    protected override void OnDisable()
    {
        if (towers != null) towers.Remove(this);
    }
}

/// <summary>All diplomats' towers in the world.</summary>
public sealed class MasterDiplomatTowerChache : ListCache<MasterDiplomatTowerScript>
{
    /// <summary>Null if there is no world.</summary>
    public static MasterDiplomatTowerChache? Find()
    {
        var world = UniqueGameObjects.GetWorld();
        return world == null ? null : world.Object.AddComponentIfNotExist<MasterDiplomatTowerChache>();
    }
}
