using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

// The player takes his bases, and the boss takes them from him.
public partial class TriggerLogicFellwrightBoss
{
    [NameOf("object")] private const string North = "SpawnerExt0";
    [NameOf("object")] private const string CommandPoint2 = "CommandPoint2", CommandPoint3 = "CommandPoint3";

    private const int PreBossPack = 8, PreBossPath = 6;
    private const float DefeatDelay = 5.5f, LookForSurvivors = 0.5f, MarkDelay = 3; // seconds

    private static readonly string[] bases = [Home, "Checkpoint1", "Checkpoint2"];

    private readonly bool[] captured = new bool[bases.Length];
    private readonly ObjectiveIndicatorScript?[] indicators = new ObjectiveIndicatorScript?[bases.Length];

    protected bool HoldsAllBases => !captured.Contains(false);

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void HearOfCapture(TriggerEvent captured) => OnCheckpointCaptured(NumberOf(captured));

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void HearOfLoss(TriggerEvent lost) => OnCheckpointLost(NumberOf(lost));

    /// <summary>It has blasted the place where it is.</summary>
    public virtual void OnLocationDestroyed(FellwrightBossController controller)
    {
        var lost = Location;
        CurrentLocation++;
        ForgetMark(lost.blastCenterReferenceObject);
        if (lost.blastCenterReferenceObject.Get<CheckpointScript>() is var point && point != null)
        {
            point.Disable();
            var structure = point.GetStructure();
            if (structure != null && structure.Get<HealthBehaviour>() is var health && health != null) health.ForceKill();
            if (point.GetInChildren<CaptureIndicatorMultipleCanvasViewScript>() is var disc && disc != null) disc.Object.SetActive(false);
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
        captured[0] = true;
        for (var i = 0; i < bases.Length; i++)
        {
            indicators[i] = MissionsManager.ShowObjectiveIndicator(SceneObject.Find(bases[i])!, Mission.GetObjective(objective));
            SetCaptured(i, captured[i], objective);
        }
    }

    /// <param name="place">Of the base, from 0.</param>
    /// <param name="objective">Whose progress it is.</param>
    protected void SetCaptured(int place, bool isCaptured, int objective)
    {
        captured[place] = isCaptured;
        if (Mission.GetCurrentObjectiveIndex() == objective)
            Mission.UpdateObjectiveProgress(objective, captured.Count(static held => held), bases.Length, notify: false);
        if (indicators[place] is var indicator && indicator == null) return;
        if (isCaptured) indicator.TemporaryHide();
        else Work.Call(this, MarkDelay, () =>
        {
            if (!captured[place] && Mission.GetCurrentObjectiveIndex() == objective) indicator.TemporaryUnhide();
        });
    }

    /// <summary>Nobody can take what it has wrecked.</summary>
    private void ForgetMark(SceneObject wrecked)
    {
        var place = Array.IndexOf(bases, wrecked.Name);
        if (place < 0) return;
        if (indicators[place] is var indicator && indicator != null) indicator.TemporaryHide();
        indicators[place] = null;
    }

    /// <summary>Those who come before the boss does.</summary>
    protected SpawningEnemyGroup SendPreBossPack(Action onDestroyed)
    {
        var pack = new SpawningEnemyGroup();
        SendPatrol(North, new SendPackParameter { packId = PreBossPack, pathId = PreBossPath, patrolId = Home }, spawningEnemyGroup: pack);
        var destroyed = GenericLogic.CreateTriggerEvent("EnemyGroupTriggerObjectivePreBossPack");
        GenericLogic.CreateTriggerCallback(destroyed, LookForSurvivors, GenericLogic.CreateSpawningGroupDestroyedTrigger(pack));
        AddTriggerHandler(destroyed, _ => onDestroyed(), count: 1);
        return pack;
    }

    /// <summary>From where the boss wrecks that base.</summary>
    protected int LocationOf(int place) => bossLocations.FindIndex(location => location.blastCenterReferenceObject.Name == bases[place]);

    private Mission Mission => MissionsManager.GetMainMission();

    private static int NumberOf(TriggerEvent heard) => heard.GetEventName()[^1] - '1';

    private static Vector2 PlaceOf(string name) => SceneObject.Find(name)!.Transform.Position.ToVector2();
}
