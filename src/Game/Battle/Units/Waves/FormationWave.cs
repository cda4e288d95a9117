namespace Quellmarch.Units;

/// <summary>Enemies that arrive at the same time and march in formation.</summary>
public sealed class FormationWave(Spawner spawner, SquadDefinition squadDefinition) : IWave
{
    public int Path { get; init; } = Utils.NO_PATH;
    public int Subpath { get; init; } = Utils.NO_SUBPATH;

    /// <summary>The zone that they guard at the end of their path.</summary>
    public string? PatrolZoneId { get; init; }

    public float time => 0;
    public float currentTime => 0;
    public int packInstanceId { get; set; }
    public bool isActive { get; private set; }
    public bool isFinished { get; private set; }
    public int UnitsToCome => isFinished ? 0 : squadDefinition.unitDefinitions.Length;

    public void WaitForWave(float deltaTime) => isActive = true;

    public void StartWave()
    {
        isFinished = true;
        var squad = new SquadImpl(new SquadFormationFixedProvider(squadDefinition.GetFormation()));
        foreach (var member in squadDefinition.unitDefinitions)
        {
            var unit = spawner.SpawnUnit(new WaveSpawn(member.unitName, 0, Subpath) { pathIndex = Path });
            if (unit == null) continue;
            unit.Get<SquadUnit>()?.Join(squad);
            if (!string.IsNullOrEmpty(PatrolZoneId)) unit.SendToPatrolZone(PatrolZoneId, onlyPatrol: false);
        }
    }

    public void ProcessWave(float deltaTime, IWaveSpawner spawner) { }
}
