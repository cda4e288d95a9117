using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Makes a spawner send one unit immediately, whatever is in its queue.</summary>
public sealed class TriggerSendWavePackAction : TriggerAction
{
    public Spawner spawner;
    [Authored] private WaveSpawn _waveSpawn = new();

    /// <summary>The unit's group; 0 for none.</summary>
    [Authored] private int _group;

    public override string ActionName => spawner == null
        ? "SendWaveSpawn(not configured)" : $"SendWaveSpawn({spawner.Object.Name}, creep:{_waveSpawn})";

    public override bool Perform()
    {
        var unit = spawner == null ? null : spawner.SpawnUnit(_waveSpawn);
        if (unit != null && unit.GetInChildren<TargetableBehaviour>() is { } targetable) targetable.group = _group;
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Wave", _waveSpawn.creep.Length > 0);
}
