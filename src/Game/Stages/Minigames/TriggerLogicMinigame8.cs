using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>A refinery behind six presses. Whoever has held the middle switch for a minute sends the machines home, through their own presses.</summary>
public sealed class TriggerLogicMinigame8 : TriggerLogicMinigame
{
    /// <summary>At the refinery.</summary>
    public EnemiesPatrolZoneBehaviour mainCheckpointForLastAttack = null!;

    public void StopAllEnqueuedSpawners() => GenericLogic.StopAllSpawners();

    public void SendAllLivingUnitsToLastCheckpoint() => GenericLogic.SendLastAttackToPatrolZone(mainCheckpointForLastAttack, Players.PLAYER_1);
}
