using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Where he falls a portal opens, lets out one of several packs and is gone.</summary>
public sealed class EnemyRaadTachyonEliteEnergyOutburst : EnemyRaadEnergyOutburst, IConfigurationReceiver
{
    private const char Separator = ',';

    public Template portalTemplate = null!;
    public Template delayedActivationTemplate = null!;

    /// <summary>From his death until the portal begins to open.</summary>
    public float delayToActivatePortal = 1;

    /// <summary>From one of a pack to the next.</summary>
    public float spawnDelay = 1;

    /// <summary>Each a list of units, as packs call them, with commas between.</summary>
    [NotAuthored] public string[] spawnsStrings = [];

    private FollowPathBehaviour? followPath;

    public static string[] ReadPack(string pack) => pack.Split(Separator, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public override void DoEffect()
    {
        base.DoEffect();
        if (spawnsStrings.Length == 0) return;
        var portal = PoolManager.Spawn(portalTemplate);
        if (portal == null) return;
        portal.Transform.Place(Transform.Position with { Z = 0 });
        GiveOwner(portal);
        // By then his body may live another life, so nothing here asks it.
        var wave = CreateWave();
        PoolManager.Spawn(delayedActivationTemplate)!.Get<DelayedObjectActivation>()!
            .DelayedActivation(portal, delayToActivatePortal, opening => SendThrough(opening, wave));
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("portalPacks", null) is not { } block) return;
        spawnDelay = block.GetFloat("spawnDelay");
        spawnsStrings = block.HasValue("packs") ? new string[block.GetItemsCount<string>("packs")] : [];
        block.GetStringArray("packs", spawnsStrings);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        followPath = Get<FollowPathBehaviour>();
    }

    protected override void OnStart()
    {
        if (spawnsStrings.Length == 0) Log.Error("Its settings have no \"portalPacks\", so no portal opens where it falls", this);
    }

    private static void SendThrough(SceneObject portal, Wave wave)
    {
        var structure = portal.Get<EnemyRaadSpawnerStructure>()!;
        structure.SetDeathEnabled(true);
        structure.cooldown.Fill();
        structure.GetSpawner()!.SpawnWave(wave);
    }

    private void GiveOwner(SceneObject portal)
    {
        var owned = portal.Get<TargetableBehaviour>();
        if (owned == null || targetable == null) return;
        owned.ChangePlayer(targetable.playerName);
        owned.group = targetable.group;
    }

    /// <summary>They go on along his path.</summary>
    private Wave CreateWave()
    {
        var path = followPath != null && followPath.GetNavigator() is SubpathNavigator lane ? lane.GetPathId() : Utils.NO_PATH;
        var units = ReadPack(spawnsStrings[Rng.Range(0, spawnsStrings.Length)]);
        return new Wave(0, [.. units.Select((unit, i) => new WaveSpawn(unit, i * spawnDelay, Utils.NO_SUBPATH) { pathIndex = path })]);
    }
}
