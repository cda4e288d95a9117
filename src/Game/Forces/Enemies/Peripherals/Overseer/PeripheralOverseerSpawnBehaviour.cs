using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Opens a gate below him when an enemy is near, and calls machines through it, one after the other. They follow the same path as he does.
/// </summary>
public sealed class PeripheralOverseerSpawnBehaviour : PhasedAbility, IConfigurationReceiver
{
    private const float SpawnDelay = 0.5f;

    public Spawner spawner = null!;

    /// <summary>The names are those used in packs. Only the first one is used.</summary>
    [NameOf("unit")] public List<string> enemies = [];
    public int enemiesToSpawn = 4;

    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new() { targetType = TargetType.All, checkStraightNavPath = true };
    private readonly WaveSpawn wave = new() { pathIndex = Utils.NO_PATH };
    private SpawnerStructure? gate;
    private int calling;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override bool AbilityCondition() => targetSearcher.FindTarget(searcherParams, range, Transform.Position.ToVector2()) != null;

    public override void OnStartRunning()
    {
        base.OnStartRunning();
        if (gate != null) gate.Open();
    }

    public override void OnStopRunning()
    {
        if (isActive && gate != null) gate.Close();
        base.OnStopRunning();
        Work.Cancel(calling);
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("spawn_enemies", null) is not { } block) return;
        abilityEnabled = false; // stays off if a number is missing
        cooldown.total = block.GetFloat("cooldown");
        enemiesToSpawn = block.GetInt("enemiesToSpawn");
        ConfigurationUtils.ConfigureSearcherParams(searcherParams, block);
        ConfigurationUtils.ConfigureRange(block, range);
        abilityEnabled = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        gate = spawner.Get<SpawnerStructure>();
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        targetSearcher.Init();
    }

    protected override void TakeEffect() => calling = Work.Start(this, CallMachines());

    /// <summary>Does nothing, because the gate stays open until all machines have arrived.</summary>
    protected override void AfterMiddle() { }

    private IEnumerator<Wait> CallMachines()
    {
        wave.creep = enemies[0];
        for (var i = 0; i < enemiesToSpawn; i++)
        {
            spawner.playerName = targetable!.playerName;
            var machine = spawner.SpawnUnit(wave);
            if (machine != null) Utils.CopyBehaviour(Object, machine);
            yield return Wait.Seconds(SpawnDelay);
        }
        abilityAnimation.PlayEnd(this);
    }
}
