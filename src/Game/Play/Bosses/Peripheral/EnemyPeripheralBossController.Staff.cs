using Quellmarch.Combat;

namespace Quellmarch.Bosses;

// His minions, which fly around him, and his crawlers, which go for the tower sites.
public sealed partial class EnemyPeripheralBossController
{
    public EnemyPeripheralBossSpawnerController spawnerController = null!;
    public Template minionTemplate = null!;
    public Template crawlerTemplate = null!;

    /// <summary>One child for each minion that he can have around him.</summary>
    public SceneObject formationPositionsReference = null!;

    /// <summary>The children are the places where crawlers land. The first child of each is the crawler's destination.</summary>
    public SceneObject crawlerSpawnPositionsObjectReference = null!;

    /// <summary>Finds the targets that his minions can dive at.</summary>
    public CustomAttack sacrificeMinionsAttack = new();

    private readonly EnemyPeripheralBossFormation formation = new();
    private readonly PoolableReferenceList<EnemyPeripheralBossMinionController> minions = new();
    private readonly PoolableReferenceList<EnemyPeripheralBossCrawlerController> crawlers = new();
    private readonly List<EnemyPeripheralBossMinionController> minionsTempList = [];
    private readonly List<EnemyPeripheralBossCrawlerController> crawlersList = [];

    /// <summary>The list is only valid until the next call.</summary>
    public List<EnemyPeripheralBossMinionController> Minions
    {
        get
        {
            minionsTempList.Clear();
            minions.Get(minionsTempList);
            return minionsTempList;
        }
    }

    /// <summary>The list is only valid until the next call.</summary>
    public List<EnemyPeripheralBossCrawlerController> Crawlers
    {
        get
        {
            crawlersList.Clear();
            crawlers.Get(crawlersList);
            return crawlersList;
        }
    }

    public EnemyPeripheralBossFormation Formation => formation;
    public CustomAttack SacrificeMinionsAttack => sacrificeMinionsAttack;
    public SceneObject CrawlerSpawnPositionsReference => crawlerSpawnPositionsObjectReference;

    public bool HasMaximumMinions => !formation.HasEmptySlot;
    public bool CanSpawnMinions => formation.HasEmptySlot && spawnerController.CanSpawn;
    public bool CanSpawnCrawlers => spawnerController.CanSpawn;
    public bool CanSwapFormation => !spawnerController.IsSpawning;

    /// <summary>Only call this if there is an empty place.</summary>
    public Vector2 GetEmptyFormationPosition => formation.GetEmptySlot()!.position;

    /// <summary>Sends a minion to the first free place around him, if there is one.</summary>
    public void SpawnMinion()
    {
        if (!CanSpawnMinions) return;
        var unit = PoolManager.Spawn(minionTemplate);
        if (unit == null) return;
        var slot = formation.GetEmptySlot()!;
        var minion = unit.Get<EnemyPeripheralBossMinionController>()!;
        unit.Transform.Place(slot.position.ToVector3());
        slot.SetMinion(minion);
        spawnerController.SpawnMinion(unit);
        minion.Spawn();
        minions.Add(minion);
    }

    public void SpawnCrawler(Vector2 spawnPosition, Vector2 destination)
    {
        if (!CanSpawnCrawlers) return;
        var unit = PoolManager.Spawn(crawlerTemplate);
        if (unit == null) return;
        var crawler = unit.Get<EnemyPeripheralBossCrawlerController>()!;
        unit.Transform.Place(spawnPosition.ToVector3());
        spawnerController.SpawnCrawler(unit);
        crawler.Spawn();
        crawler.MoveTo(destination);
        crawlers.Add(crawler);
    }

    /// <summary>Units that haven't landed yet never will.</summary>
    public void StopSpawning() => spawnerController.StopSpawning();

    public void ClearSlots() => formation.ClearSlots();
}
