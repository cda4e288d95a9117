using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>People who walk from one point of their road to the next, each time that they are told to. Nobody else leads them.</summary>
[Order(-91)] // the stage's script finds them in their squad
public sealed class ConvoyScript : Component
{
    public List<SceneObject> convoySoldiers = [];
    public SquadBehaviour convoySquad = null!;

    /// <summary>Their road.</summary>
    public List<SceneObject> checkpointList = [];

    private readonly List<SceneObject> soldiersToArrive = []; // those alive
    private bool convoyArrived;
    private int checkpointIndex; // where they are sent next

    /// <summary>The first of them is there. Raised once.</summary>
    public Event EventSoldiersArrived { get; } = new();

    /// <summary>Nobody is left.</summary>
    public Event EventSoldiersDeath { get; } = new();

    public IEnumerable<HealthBehaviour> Healths =>
        convoySoldiers.Where(static soldier => soldier != null).Select(static soldier => soldier.Get<HealthBehaviour>()!);

    /// <summary>From now on they count where soldiers take something.</summary>
    public void SendConvoy()
    {
        SendToNextCheckpoint();
        foreach (var soldier in convoySoldiers)
            if (soldier != null) soldier.Get<TargetableBehaviour>()!.captureWeight = 1;
    }

    /// <summary>They stay where they are when their road ends.</summary>
    public void SendToNextCheckpoint()
    {
        if (checkpointIndex >= checkpointList.Count || soldiersToArrive.Count == 0) return;
        convoySquad.ChangeSquadPosition(checkpointList[checkpointIndex++].Transform.Position.ToVector2(), showFeedback: false);
    }

    /// <summary>Strangers and the dead don't arrive.</summary>
    public void SetSoldierArrived(SceneObject? soldier)
    {
        if (soldier != null && soldiersToArrive.Contains(soldier)) SendSoldiersArrivedEvent();
    }

    public void SendSoldiersArrivedEvent()
    {
        if (convoyArrived) return;
        convoyArrived = true;
        EventSoldiersArrived.Raise();
    }

    public void SendSoldiersDeathEvent() => EventSoldiersDeath.Raise();

    protected override void OnStart()
    {
        soldiersToArrive.AddRange(convoySoldiers);
        convoySquad.unit = null; // they are there already
        convoySquad.maxUnits = convoySoldiers.Count;
        convoySquad.SpawnUnits();
        for (var i = 0; i < convoySoldiers.Count; i++)
        {
            var soldier = convoySoldiers[i];
            convoySquad.AddUnit(soldier, i);
            soldier.Get<HealthBehaviour>()!.EventDeath.Add(_ => Mourn(soldier));
        }
        convoySquad.Init();
    }

    private void Mourn(SceneObject soldier)
    {
        soldiersToArrive.Remove(soldier);
        if (soldiersToArrive.Count == 0) SendSoldiersDeathEvent();
    }
}
