using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>When he dies, a portal opens, lets out one of several packs and disappears.</summary>
public sealed partial class EnemyRaadTachyonEliteEnergyOutburst : EnemyRaadEnergyOutburst, IConfigurationReceiver
{
    private const char Separator = ',';

    public Template portalTemplate = null!;
    public Template delayedActivationTemplate = null!;

    /// <summary>The time from his death until the portal starts to open.</summary>
    public float delayToActivatePortal = 1;

    /// <summary>The time between two units of a pack.</summary>
    [Setting("portalPacks?.spawnDelay")] public float spawnDelay = 1;

    /// <summary>Each entry is a list of units, separated by commas, with the names used in packs.</summary>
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
        // By the time the portal opens, his object may already be in use again, so everything is read from it now.
        var wave = CreateWave();
        PoolManager.Spawn(delayedActivationTemplate)!.Get<DelayedObjectActivation>()!
            .DelayedActivation(portal, delayToActivatePortal, opening => SendThrough(opening, wave));
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("portalPacks", null) is not { } block) return;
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

    /// <summary>The units continue along his path.</summary>
    private Wave CreateWave()
    {
        var path = followPath != null && followPath.GetNavigator() is SubpathNavigator lane ? lane.GetPathId() : Utils.NO_PATH;
        var units = ReadPack(spawnsStrings[Rng.Range(0, spawnsStrings.Length)]);
        return new Wave(0, [.. units.Select((unit, i) => new WaveSpawn(unit, i * spawnDelay, Utils.NO_SUBPATH) { pathIndex = path })]);
    }
}
