namespace Quellmarch.Bosses;

/// <summary>
/// A phase in which the boss of the Peripherals sends his staff. His minions gather around him and change places. When all places are
/// taken, they dive at the enemy. His crawlers go for the tower sites.
/// </summary>
public sealed class EnemyPeripheralBossAIFirstState(EnemyPeripheralBossController controller) : EnemyPeripheralBossAIState
{
    private const float SacrificeTime = 3, TimeBetweenSacrifice = 0.1f, BlockedRange = 20;

    private readonly Accumulator loopCooldown = new(), swapFormationCooldown = new(), cycleCooldown = new();
    private readonly PoolableReferenceList<EnemyPeripheralBossMinionController> sacrificed = new();
    private readonly List<Vector3> destinations = [];

    private EnemyPeripheralBossStateConfiguration configuration = null!; // set in Configure
    private EnemyPeripheralBlockerCache? blockers;
    private float swapFormationDuration;
    private int currentCycle, formationSwapPerLoop, crawlerLastLocation;

    private int routine; // only one of these runs at a time
    private bool isSacrificingMinions, isSpawning, isSwappingFormation, isChangingCycle;

    public int CurrentCycle => currentCycle;

    /// <summary>True while his minions are preparing to dive at units.</summary>
    public bool IsSacrificing => isSacrificingMinions;

    public bool IsBusy => isSacrificingMinions || isSpawning || isSwappingFormation || isChangingCycle;

    public void SetConfiguration(EnemyPeripheralBossStateConfiguration configuration)
    {
        this.configuration = configuration;
        ConfigureCycle(0);
        blockers = EnemyPeripheralBlockerCache.Instance;
    }

    public void ConfigureCycle(int cycle)
    {
        currentCycle = cycle;
        loopCooldown.total = configuration.loopTime.GetItemOrLast(cycle);
        swapFormationCooldown.total = configuration.formationTime.GetItemOrLast(cycle);
        cycleCooldown.total = configuration.cycleTime.GetItemOrLast(cycle);
        swapFormationDuration = configuration.swapFormationDuration.GetItemOrLast(cycle);
        formationSwapPerLoop = configuration.formationSwapPerLoop;
    }

    public void OnEnter() { }

    public void OnExit()
    {
        Work.Cancel(routine);
        isSacrificingMinions = isSpawning = isSwappingFormation = isChangingCycle = false;
    }

    public void Tick(float dt)
    {
        if (isSacrificingMinions || isSwappingFormation) return;
        loopCooldown.Increase(dt);
        swapFormationCooldown.Increase(dt);
        cycleCooldown.Increase(dt);
        if (isChangingCycle || isSpawning) return;
        if (cycleCooldown.IsFull())
        {
            routine = Work.Start(controller, ChangeCycle());
            cycleCooldown.Reset();
        }
        else if (formationSwapPerLoop >= 1 && swapFormationCooldown.IsFull() && controller.CanSwapFormation) StartFormationSwap();
        else if (loopCooldown.IsFull()) BeginLoop();
    }

    /// <summary>The next three methods may only be called while he isn't busy.</summary>
    public void StartFormationSwap() => routine = Work.Start(controller, SwapFormation());

    public void StartSacrifice() => routine = Work.Start(controller, SacrificeMinions());

    public void StartWave() => routine = Work.Start(controller, SpawnWave());

    /// <summary>True if a crawler is on its way there.</summary>
    public bool IsCrawlerAttackingPosition(Vector2 destination)
    {
        foreach (var crawler in controller.Crawlers)
            if (crawler.IsMovingTo(destination)) return true;
        return false;
    }

    public bool IsBlockerAtPosition(Vector2 destination) => blockers != null && blockers.GetNearBlocker(destination, BlockedRange) != null;

    private void BeginLoop()
    {
        if (controller.HasMaximumMinions) StartSacrifice();
        else if (controller.CanSpawnMinions)
        {
            StartWave();
            loopCooldown.Reset();
            swapFormationCooldown.Reset();
        }
        formationSwapPerLoop = configuration.formationSwapPerLoop;
    }

    private IEnumerator<Wait> ChangeCycle()
    {
        isChangingCycle = true;
        yield return Wait.Physics;
        ConfigureCycle(currentCycle + 1);
        isChangingCycle = false;
    }

    private IEnumerator<Wait> SwapFormation()
    {
        swapFormationCooldown.Reset();
        isSwappingFormation = true;
        formationSwapPerLoop--;
        controller.Formation.Reorder();
        foreach (var slot in controller.Formation.Slots)
            if (slot.GetMinion() is { Exists: true } minion) minion.SwapFormation(slot.position.ToVector3());
        yield return Wait.Seconds(swapFormationDuration);
        isSwappingFormation = false;
    }

    /// <summary>If there is no one to dive at, they explode where they are.</summary>
    private IEnumerator<Wait> SacrificeMinions()
    {
        isSacrificingMinions = true;
        yield return Wait.Physics;
        controller.ClearSlots();
        sacrificed.Clear();
        sacrificed.Add(controller.Minions);
        for (var i = 0; i < sacrificed.Count; i++) sacrificed.Get(i)!.PrepareForSacrifice();
        destinations.Clear();
        foreach (var target in controller.SacrificeMinionsAttack.Targets) destinations.Add(target.GetPosition().ToVector3());
        for (var i = 0; i < sacrificed.Count; i++)
        {
            var minion = sacrificed.Get(i);
            if (minion == null) continue;
            if (destinations.Count == 0) minion.Explode();
            else minion.Sacrifice(destinations[i % destinations.Count], SacrificeTime);
            yield return Wait.Seconds(TimeBetweenSacrifice);
        }
        controller.ClearSlots();
        yield return Wait.Seconds(SacrificeTime);
        isSacrificingMinions = false;
    }

    private IEnumerator<Wait> SpawnWave()
    {
        isSpawning = true;
        yield return Wait.Physics;
        var minionsToSpawn = configuration.minionsPerSpawn.GetItemOrLast(currentCycle);
        var crawlersToSpawn = configuration.crawlersPerSpawn.GetItemOrLast(currentCycle);

        var places = controller.CrawlerSpawnPositionsReference.Transform;
        var (count, first, spawned) = (places.ChildCount, crawlerLastLocation, 0);
        for (var i = 0; i < count && spawned < crawlersToSpawn; i++)
        {
            var place = places.Child((first + i) % count);
            var destination = place.Child(0).Position.ToVector2();
            if (IsCrawlerAttackingPosition(destination) || IsBlockerAtPosition(destination)) continue;
            controller.SpawnCrawler(place.Position.ToVector2(), destination);
            spawned++;
            yield return Wait.Frame;
        }
        crawlerLastLocation = (first + spawned) % count;

        // Crawlers for which there is no place are replaced by minions.
        minionsToSpawn += crawlersToSpawn - spawned;
        for (var i = 0; i < minionsToSpawn && controller.CanSpawnMinions; i++)
        {
            controller.SpawnMinion();
            yield return Wait.Frame;
        }
        isSpawning = false;
    }
}
