using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// A refinery behind six presses. When the player has held the middle switch for a minute, the machines are sent home through their own
/// presses.
/// </summary>
public sealed class TriggerLogicMinigame8 : TriggerLogicMinigame
{
    [NameOf("text")] private const string HomeInDanger = "MINIGAME_8_HOME_IN_DANGER", LastRush = "MINIGAME_8_LAST_RUSH";

    /// <summary>The zone at the refinery.</summary>
    public EnemiesPatrolZoneBehaviour mainCheckpointForLastAttack = null!;

    /// <summary>Early enough for a squad to walk back home.</summary>
    public void WarnOfLastRush() => StageHint.Show(this, HomeInDanger);

    public void AnnounceLastRush() => StageHint.Show(this, LastRush);

    public void StopAllEnqueuedSpawners() => GenericLogic.StopAllSpawners();

    public void SendAllLivingUnitsToLastCheckpoint() => GenericLogic.SendLastAttackToPatrolZone(mainCheckpointForLastAttack, Players.PLAYER_1);
}
