using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Units;

/// <summary>Lets other units appear when this one dies.</summary>
public sealed partial class SpawnUnitsOnDeathScript : Component
{
    public Template? unitTemplate;
    [Setting("unitsToSpawnOnDeath?")] public int unitCount;
    public Interval unitsSpawnRangeInterval = new(10, 20);
    [NameOf("sound")] public string spawnSoundName = "";

    private readonly List<Vector2> unitsSpawnPositions = [];
    private HealthBehaviour? health;
    private World? world;
    private IAudiable spawnSound = new NullAudiable();

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>();
        world = UniqueGameObjects.GetWorld();
        spawnSound = new AudioHandlerSoundGroup(spawnSoundName);
    }

    protected override void OnEnable()
    {
        if (health != null) health.EventDeath.Add(OnDeath);
    }

    protected override void OnDisable()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        if (dead.IsForcedKill || dead.IsDeathAnimationDisabled || unitTemplate == null || unitCount == 0 || world == null) return;
        spawnSound.Play(Transform);
        unitsSpawnPositions.Clear();
        world.GenerateRandomValidPoints(Transform.Position.ToVector2(), unitsSpawnRangeInterval, unitCount, unitsSpawnPositions);
        foreach (var place in unitsSpawnPositions)
        {
            var unit = PoolManager.Spawn(unitTemplate);
            if (unit == null) return;
            unit.Transform.Place(new Vector3(place, 0));
            Utils.CopyBehaviour(Object, unit);
        }
    }
}
