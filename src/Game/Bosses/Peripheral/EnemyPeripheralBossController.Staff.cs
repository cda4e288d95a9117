using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

// His minions, who fly around him, and his crawlers, who go for the tower holders.
public sealed partial class EnemyPeripheralBossController
{
    public EnemyPeripheralBossSpawnerController spawnerController = null!;
    public Template minionTemplate = null!;
    public Template crawlerTemplate = null!;

    /// <summary>A child for each minion that he can have around him.</summary>
    public SceneObject formationPositionsReference = null!;

    /// <summary>The children are where crawlers land, and the first child of each is where they go.</summary>
    public SceneObject crawlerSpawnPositionsObjectReference = null!;

    /// <summary>On whom his minions may dive.</summary>
    public CustomAttack sacrificeMinionsAttack = new();

    private readonly EnemyPeripheralBossFormation formation = new();
    private readonly PoolableReferenceList<EnemyPeripheralBossMinionController> minions = new();
    private readonly PoolableReferenceList<EnemyPeripheralBossCrawlerController> crawlers = new();
    private readonly List<EnemyPeripheralBossMinionController> minionsTempList = [];
    private readonly List<EnemyPeripheralBossCrawlerController> crawlersList = [];

    /// <summary>Good until the next call.</summary>
    public List<EnemyPeripheralBossMinionController> Minions
    {
        get
        {
            minionsTempList.Clear();
            minions.Get(minionsTempList);
            return minionsTempList;
        }
    }

    /// <summary>Good until the next call.</summary>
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

    /// <summary>There must be one.</summary>
    public Vector2 GetEmptyFormationPosition => formation.GetEmptySlot()!.position;

    /// <summary>For the first free place around him, if there is one.</summary>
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

    /// <summary>Whoever has not landed yet never will.</summary>
    public void StopSpawning() => spawnerController.StopSpawning();

    public void ClearSlots() => formation.ClearSlots();
}
