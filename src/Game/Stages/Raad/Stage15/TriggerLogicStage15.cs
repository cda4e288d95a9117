using System.Numerics;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// The fifteenth stage: four groups of harvesters, and a portal beside the road of each. This part has what the story calls; the other one
/// follows the harvesters.
/// </summary>
public sealed partial class TriggerLogicStage15 : TriggerLogicCampaign
{
    private const float Charging = 0, OpenAfter = 1, ClosedFor = 1; // seconds, of the two portals in the thumb

    private static readonly (SquadType Type, Vector2 From, Vector2 To)[] startSquads =
    [
        (SquadType.MASTER_CHANNELLER, new(-130, -307), new(250, -310)),
        (SquadType.MECHA_SHELLSTORM, new(-100, -247), new(50, -227)),
        (SquadType.MECHA_FLAMEWALKER, new(-80, -327), new(100, -320)),
    ];

    /// <summary>The counter.</summary>
    public Template? stageHudTemplate;

    /// <summary>How many are home, and how many have to be.</summary>
    public ContainerValueEngine currentHarvesterCount = new(), maxHarvesterCount = new();

    public EnemyRaadSpawnerStructure raadSpawner1 = null!, raadSpawner2 = null!;

    private Stage15HarvestersHudImpl? _stageHud;

    public void SpawnStartSquads()
    {
        foreach (var (type, from, to) in startSquads) GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, from) { rallyPoint = to });
    }

    /// <summary>From now on both open, send somebody and close again without a pause.</summary>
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

    /// <summary>Of all who live, not of those who are needed: the stage ends when the last one is home, and then the counter is full.</summary>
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
