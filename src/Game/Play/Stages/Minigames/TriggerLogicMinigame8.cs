using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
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

    private const int Sides = 0; // index of the goal

    /// <summary>The zone at the refinery.</summary>
    public EnemiesPatrolZoneBehaviour mainCheckpointForLastAttack = null!;

    /// <summary>Has to be held for a minute. The clock shows how much longer, also to players who are looking after their refinery.</summary>
    public CapturableScript middleSwitch = null!;

    /// <summary>The goals count them.</summary>
    public List<CapturableScript> sideSwitches = [];

    private readonly HashSet<CapturableScript> thrown = []; // their bridges stay, even if machines take them back

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    /// <summary>Early enough for a squad to walk back home.</summary>
    public void WarnOfLastRush() => StageHint.Show(this, HomeInDanger);

    public void AnnounceLastRush() => StageHint.Show(this, LastRush);

    public void CountSides()
    {
        thrown.UnionWith(sideSwitches.Where(static side => side.currentPlayer == Players.PLAYER_0));
        primaryMission.UpdateObjectiveProgress(Sides, thrown.Count, sideSwitches.Count, notify: thrown.Count == 1);
    }

    public void StopAllEnqueuedSpawners() => GenericLogic.StopAllSpawners();

    public void SendAllLivingUnitsToLastCheckpoint() => GenericLogic.SendLastAttackToPatrolZone(mainCheckpointForLastAttack, Players.PLAYER_1);

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        CountSides();
        middleSwitch.EventOnStartCapturing.Add(static console =>
        {
            if (console.capturePlayer == Players.PLAYER_0) UniqueGameObjects.GetTimerView()?.StartTimer(console.captureCooldown);
        });
        middleSwitch.EventOnStopCapturing.Add(static _ => UniqueGameObjects.GetTimerView()?.StopTimer());
    }
}
