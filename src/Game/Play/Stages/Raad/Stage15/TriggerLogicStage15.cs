using Quellmarch.Enemies;
using Quellmarch.Engine.Sound;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The fifteenth stage: four groups of harvesters, and a portal beside each group's road. This part has the operations that the story
/// calls, and the other one follows the harvesters.
/// </summary>
public sealed partial class TriggerLogicStage15 : TriggerLogicCampaign
{
    private const float Charging = 0, OpenAfter = 1, ClosedFor = 1; // seconds, for the two portals in the thumb

    private static readonly (SquadType Type, Vector2 From, Vector2 To)[] startSquads =
    [
        (SquadType.MASTER_CHANNELLER, new(-130, -307), new(250, -310)),
        (SquadType.MECHA_SHELLSTORM, new(-100, -247), new(50, -227)),
        (SquadType.MECHA_FLAMEWALKER, new(-80, -327), new(100, -320)),
    ];

    /// <summary>The counter on the HUD.</summary>
    public Template? stageHudTemplate;

    /// <summary>How many harvesters are home, and how many have to be.</summary>
    public ContainerValueEngine currentHarvesterCount = new(), maxHarvesterCount = new();

    public EnemyRaadSpawnerStructure raadSpawner1 = null!, raadSpawner2 = null!;

    private Stage15HarvestersHudImpl? _stageHud;

    public void SpawnStartSquads()
    {
        foreach (var (type, from, to) in startSquads) GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, from) { rallyPoint = to });
    }

    /// <summary>Both portals open immediately, send someone, and close again.</summary>
    public void OpenCinematicSpawn1()
    {
        raadSpawner1.Open();
        foreach (var portal in (EnemyRaadSpawnerStructure[])[raadSpawner1, raadSpawner2])
            (portal.startSpawnDelay.total, portal.endSpawnDelay.total, portal.cooldown.total) = (Charging, OpenAfter, ClosedFor);
    }

    public void CreateHud()
    {
        if (_stageHud != null) return;
        _stageHud = Stage15HarvestersHudImpl.Create(stageHudTemplate);
        UpdateHud();
    }

    /// <summary>
    /// The total is the number of living harvesters, not the number needed to win, because the stage only ends when the last one is home.
    /// The counter is then full.
    /// </summary>
    public void UpdateHud()
    {
        if (_stageHud != null) _stageHud.UpdateCount(Read(currentHarvesterCount), All - Fallen);
    }

    protected override void Init()
    {
        base.Init();
        SoundMixer.StopAll();
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        UpdateHud();
    }

    private static int Read(ContainerValueEngine value) => Convert.ToInt32(value.GetFloat());
}
