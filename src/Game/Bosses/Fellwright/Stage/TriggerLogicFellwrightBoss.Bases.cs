using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Stages;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

// The player takes his bases, and the boss takes them from him.
public partial class TriggerLogicFellwrightBoss
{
    [NameOf("object")] private const string North = "SpawnerExt0";
    [NameOf("object")] private const string CommandPoint2 = "CommandPoint2", CommandPoint3 = "CommandPoint3";
    [NameOf("pack")] private const string PreBossPack = "Vanguard";

    private const int PreBossPath = 6;
    private const float DefeatDelay = 5.5f; // seconds

    private static readonly string[] bases = [Home, "Checkpoint1", "Checkpoint2"];

    /// <summary>Since <see cref="ShowBases"/>.</summary>
    protected HeldBases heldBases = null!;

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void HearOfCapture(TriggerEvent captured) => OnCheckpointCaptured(HeldBases.NumberOf(captured));

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void HearOfLoss(TriggerEvent lost) => OnCheckpointLost(HeldBases.NumberOf(lost));

    /// <summary>It has blasted the place where it is.</summary>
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

    /// <summary>No shield holds the blast, and who bought one couldn't know.</summary>
    private static void PayShieldBack(SceneObject structure)
    {
        var shield = structure.Get<CheckpointArmyStructureShieldControllerScript>();
        if (shield != null && shield.GetPaid() is > 0 and var paid) UniqueGameObjects.GetMainPlayer()!.GiveEnergyReward(paid);
    }

    /// <summary>The player has a base; home is the first.</summary>
    protected abstract void OnCheckpointCaptured(int place);

    protected abstract void OnCheckpointLost(int place);

    /// <summary>There is a next place for it.</summary>
    protected virtual void OnBossLeaves() => MoveBossToCurrentLocation();

    /// <summary>For the player, who has to begin anew.</summary>
    protected void SendCommandPoint() => commandPointSpawner.TeleportInLocation(CurrentLocation == 1 ? CommandPoint2 : CommandPoint3);

    /// <summary>Marks the bases that are to be taken. The first one is held from the beginning on.</summary>
    protected void ShowBases(int objective)
    {
        heldBases = new HeldBases(this, objective, bases);
        heldBases.Take(0);
    }

    /// <summary>Those who come before the boss does.</summary>
    protected SpawningEnemyGroup SendPreBossPack(Action onDestroyed)
    {
        var pack = new SpawningEnemyGroup();
        SendPatrol(North, new SendPackParameter { pack = PreBossPack, pathId = PreBossPath, patrolId = Home }, spawningEnemyGroup: pack);
        WhenBeaten(pack, "EnemyGroupTriggerObjectivePreBossPack", onDestroyed);
        return pack;
    }

    /// <summary>From where the boss wrecks that base.</summary>
    protected int LocationOf(int place) => bossLocations.FindIndex(location => location.blastCenterReferenceObject.Name == bases[place]);
}
