using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

// The player captures bases, and the boss destroys them.
public partial class TriggerLogicFellwrightBoss
{
    [NameOf("object")] private const string North = "SpawnerExt0";
    [NameOf("object")] private const string CommandPoint2 = "CommandPoint2", CommandPoint3 = "CommandPoint3";
    [NameOf("pack")] private const string PreBossPack = "Vanguard";

    private const int PreBossPath = 6;
    private const float DefeatDelay = 5.5f; // seconds

    private static readonly string[] bases = [Home, "Checkpoint1", "Checkpoint2"];

    /// <summary>Set by <see cref="ShowBases"/>.</summary>
    protected HeldBases heldBases = null!;

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void HearOfCapture(TriggerEvent captured) => OnCheckpointCaptured(HeldBases.NumberOf(captured, bases));

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void HearOfLoss(TriggerEvent lost) => OnCheckpointLost(HeldBases.NumberOf(lost, bases));

    /// <summary>The boss has destroyed the base at its current place.</summary>
    public virtual void OnLocationDestroyed(FellwrightBossController controller)
    {
        var lost = Location;
        CurrentLocation++;
        if (Array.IndexOf(bases, lost.blastCenterReferenceObject.Name) is >= 0 and var wrecked) heldBases.Unmark(wrecked);
        if (lost.blastCenterReferenceObject.Get<CheckpointScript>() is { } point)
        {
            point.Disable();
            var structure = point.GetStructure();
            if (structure != null) PayShieldBack(structure);
            if (structure != null && structure.Get<HealthBehaviour>() is { } health) health.ForceKill();
            point.GetInChildren<CaptureIndicatorMultipleCanvasViewScript>()?.Object.SetActive(false);
        }
        GenericLogic.KillAllLeftoverEnemies();
        if (lost.blastDamageZone != null) lost.blastDamageZone.Show();
        if (CurrentLocation < bossLocations.Count)
        {
            OnBossLeaves();
            return;
        }
        SetPlayerWatching(true);
        GenericLogic.Defeat(DefeatDelay);
    }

    /// <summary>No shield can stop the blast. Players can't know that, so they get their energy back.</summary>
    private static void PayShieldBack(SceneObject structure)
    {
        var shield = structure.Get<CheckpointArmyStructureShieldControllerScript>();
        if (shield != null && shield.GetPaid() is > 0 and var paid) UniqueGameObjects.GetMainPlayer()!.GiveEnergyReward(paid);
    }

    /// <summary>Called when the player has captured a base. The first one is the home base.</summary>
    protected abstract void OnCheckpointCaptured(int place);

    protected abstract void OnCheckpointLost(int place);

    /// <summary>Called when the boss moves on to a next place.</summary>
    protected virtual void OnBossLeaves() => MoveBossToCurrentLocation();

    /// <summary>Sends a command point for the player, who has to start over.</summary>
    protected void SendCommandPoint() => commandPointSpawner.TeleportInLocation(CurrentLocation == 1 ? CommandPoint2 : CommandPoint3);

    /// <summary>Marks the bases that have to be captured. The player has the first one from the beginning.</summary>
    protected void ShowBases(int objective)
    {
        heldBases = new HeldBases(this, objective, bases);
        heldBases.Take(0);
    }

    /// <summary>The enemies that come before the boss.</summary>
    protected SpawningEnemyGroup SendPreBossPack(Action onDestroyed)
    {
        var pack = new SpawningEnemyGroup();
        SendPatrol(North, new SendPackParameter { pack = PreBossPack, pathId = PreBossPath, patrolId = Home }, spawningEnemyGroup: pack);
        CreateCallbackOnEnemyGroupDeath("ObjectivePreBossPack", pack, onDestroyed);
        return pack;
    }

    /// <summary>The index of the place from which the boss wrecks that base.</summary>
    protected int LocationOf(int place) => bossLocations.FindIndex(location => location.blastCenterReferenceObject.Name == bases[place]);
}
