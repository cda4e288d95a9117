using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

// Sends enemies. The numbers returned are those of the requests to the spawner, or −1 if no one will come.
public partial class TriggerLogicCampaign
{
    internal const float LookForSurvivors = 0.5f; // seconds

    private const int MostEnemies = 70;

    /// <summary>No more enemies come while there are more than 70.</summary>
    protected bool checkOldMaxEnemiesControl = true;

    private int packLevel;

    /// <summary>The highest total value of all enemies, for requests that check it.</summary>
    public float EnemiesMaxArmyValue { get; set; } = 10000;

    /// <summary>
    /// Added to the number of each requested pack, so that later packs from the file are sent. The last pack is used for all numbers beyond
    /// it.
    /// </summary>
    public int PackLevel { get => packLevel; set => packLevel = Math.Min(value, packs.GetLength() - 1); }

    /// <summary>Sends a pack as many times as given: along a path, to a zone, or to a zone at the end of the path.</summary>
    public int SendPack(
        string spawnId, int packId, int count = 1, int pathId = Utils.NO_PATH,
        bool special = false, string? patrolID = Utils.NO_PATROL_ZONE, bool onlyPatrol = false,
        bool checkArmyValue = false, SpawningEnemyGroup? spawningEnemyGroup = null, int group = 0)
    {
        var spawner = GetSpawnerWithCheck(spawnId);
        if (spawner == null) return Spawner.PackInstanceNumberNone;
        if ((special ? packs.GetSpecialPack(packId) : packs.GetPack(Math.Min(packId + packLevel, packs.GetLength() - 1))) is not { } pack)
        {
            Log.Error($"There is no {(special ? "special " : "")}pack {packId}", this);
            return Spawner.PackInstanceNumberNone;
        }
        if (checkArmyValue && IsTooMuch(pack, packId)) return Spawner.PackInstanceNumberNone;
        var id = spawner.StartPack(pack, count, pathId, patrolID, onlyPatrol, group);
        spawningEnemyGroup?.AddSpawningPack(spawner, id);
        return id;
    }

    /// <summary>Sends a pack to a zone. Without a path, it goes there in a straight line.</summary>
    public int SendPatrol(string spawnerId, SendPackParameter parameter, bool special = false, SpawningEnemyGroup? spawningEnemyGroup = null)
    {
        var id = parameter.packId;
        if (!string.IsNullOrEmpty(parameter.pack))
        {
            if (packs.Find(parameter.pack) is not { } named)
            {
                Log.Error($"There is no pack \"{parameter.pack}\"", this);
                return Spawner.PackInstanceNumberNone;
            }
            (id, special) = named;
        }
        return SendPack(spawnerId, id, count: 1, parameter.pathId, special, parameter.patrolId, onlyPatrol: parameter.pathId == Utils.NO_PATH,
            spawningEnemyGroup: spawningEnemyGroup, group: parameter.group);
    }

    /// <summary>Sends a pack straight to a zone, before everything else that still waits in the spawner. Null if no one will come.</summary>
    public SpawningEnemyGroup? SendFirst(Spawner spawner, string pack, string zone)
    {
        if (packs.Find(pack) is not var (id, special) || GetSpawnerWithCheck(spawner.Object.Name) == null) return null;
        var number = spawner.StartPackFirst((special ? packs.GetSpecialPack(id) : packs.GetPack(id))!, zone);
        if (number == Spawner.PackInstanceNumberNone) return null;
        var sent = new SpawningEnemyGroup();
        sent.AddSpawningPack(spawner, number);
        return sent;
    }

    /// <summary>Calls back once, when no unit of the group is left or still to come. Stories use "Beaten" for this.</summary>
    /// <param name="groupName">In the event log, "EnemyGroupTrigger" comes before it.</param>
    public void CreateCallbackOnEnemyGroupDeath(string groupName, SpawningEnemyGroup enemyGroup, Action callback) =>
        WhenBeaten(enemyGroup, "EnemyGroupTrigger" + groupName, callback);

    /// <summary>The same with any name for the event.</summary>
    protected void WhenBeaten(SpawningEnemyGroup attack, string eventName, Action then)
    {
        var beaten = GenericLogic.CreateTriggerEvent(eventName);
        GenericLogic.CreateTriggerCallback(beaten, LookForSurvivors, GenericLogic.CreateSpawningGroupDestroyedTrigger(attack));
        AddTriggerHandler(beaten, _ => then(), count: 1);
    }

    public int SendFormation(string spawnerId, SendFormationParameter parameter, SpawningEnemyGroup? spawningEnemyGroup = null)
    {
        var spawner = GetSpawnerWithCheck(spawnerId);
        if (spawner == null) return Spawner.PackInstanceNumberNone;
        var formations = GetSquadDefinitionsProvider();
        if (formations?.GetSquadDefinition(parameter.formationId) is not { } squad)
        {
            Log.Error(formations == null ? "Formations file not configured" : $"There is no formation \"{parameter.formationId}\"", this);
            return Spawner.PackInstanceNumberNone;
        }
        var subpath = parameter.subPath == Utils.NO_SUBPATH ? 0 : parameter.subPath;
        var formation = new FormationWave(spawner, squad) { Path = parameter.path, Subpath = subpath, PatrolZoneId = parameter.patrolZoneId };
        var id = spawner.SpawnWave(formation);
        spawningEnemyGroup?.AddSpawningPack(spawner, id);
        return id;
    }

    /// <summary>Adds a pause to the end of the spawner's queue. Like in packs, there are 30 frames a second.</summary>
    public void SpawnerDelayPack(string spawnerName, int frames) => SpawnerDelayPackFloat(spawnerName, frames * Utils.FRAMES_TO_SECONDS);

    public void SpawnerDelayPackFloat(string spawnerName, float time)
    {
        if (FindSpawner(spawnerName) is { Exists: true } spawner && spawner.IsAlive()) spawner.Delay(time);
    }

    public bool isAlive(string spawnerId) => FindSpawner(spawnerId) is { Exists: true } spawner && spawner.IsAlive();

    public HealthBehaviour? getSpawnerHealth(string spawnerId) => FindSpawner(spawnerId) is { Exists: true } spawner ? spawner.Health : null;

    /// <summary>A random spawner that is alive; null if there is none.</summary>
    public string? randomActiveSpawnerId(params ReadOnlySpan<string> spawnerIdentifiers)
    {
        var alive = new List<string>();
        foreach (var id in spawnerIdentifiers)
            if (isAlive(id)) alive.Add(id);
        return alive.Count == 0 ? null : alive[Rng.Range(0, alive.Count)];
    }

    /// <summary>A random spawner that is alive and has nothing to do; null if there is none.</summary>
    public Spawner? randomInactiveSpawner(params ReadOnlySpan<string> spawnerIdentifiers)
    {
        var idle = new List<Spawner>();
        foreach (var id in spawnerIdentifiers)
            if (GetSpawner(id) is { Exists: true } spawner && spawner.IsAlive() && !spawner.IsSpawning()) idle.Add(spawner);
        return idle.Count == 0 ? null : idle[Rng.Range(0, idle.Count)];
    }

    public Spawner? GetSpawner(string name) => world != null && world.SpawnersManager is { Exists: true } manager ? manager.GetSpawner(name) : null;

    /// <summary>For stages that refer to a spawner by a different name.</summary>
    protected virtual string ProcessSpawnerName(string spawnId) => spawnId;

    private Spawner? FindSpawner(string spawnId) => GetSpawner(ProcessSpawnerName(spawnId));

    private Spawner? GetSpawnerWithCheck(string spawnId)
    {
        var spawner = FindSpawner(spawnId);
        if (spawner == null || !spawner.IsAlive()) return null;
        return checkOldMaxEnemiesControl && world!.GetPlayerUnits(Players.PLAYER_1).Count > MostEnemies ? null : spawner;
    }

    private bool IsTooMuch(Pack pack, int packId)
    {
        var value = GenericLogic.GetPackArmyValue(pack);
        var present = world!.GetPlayerController(Players.PLAYER_1) is { Exists: true } enemies ? enemies.GetArmyValue() : 0;
        if (value + present <= EnemiesMaxArmyValue) return false;
        Log.Info($"Not sending pack {packId} with army value {value}, enemies current army value {present}/{EnemiesMaxArmyValue}.");
        return true;
    }
}
