using Quellmarch.Battlefield;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>People who walk from one point of their road to the next each time they are told to. The player can't give them orders.</summary>
[Order(-91)] // runs before the stage's script, which needs the soldiers to be in their squad
public sealed class ConvoyScript : Component
{
    public List<SceneObject> convoySoldiers = [];
    public SquadBehaviour convoySquad = null!;

    /// <summary>The points of their road.</summary>
    public List<SceneObject> checkpointList = [];

    private const float Near = 15;

    private readonly List<SceneObject> soldiersToArrive = []; // the living soldiers
    private readonly Cooldown look = new() { cooldown = 0.5f };
    private bool convoyArrived;
    private int checkpointIndex; // the index of their next destination

    /// <summary>Raised once, when the first of them arrives.</summary>
    public Event EventSoldiersArrived { get; } = new();

    /// <summary>Raised when none of them are left.</summary>
    public Event EventSoldiersDeath { get; } = new();

    public IEnumerable<HealthBehaviour> Healths =>
        convoySoldiers.Where(static soldier => soldier != null).Select(static soldier => soldier.Get<HealthBehaviour>()!);

    /// <summary>From now on, they count when an area is being captured.</summary>
    public void SendConvoy()
    {
        SendToNextCheckpoint();
        foreach (var soldier in convoySoldiers)
            if (soldier != null) soldier.Get<TargetableBehaviour>()!.captureWeight = 1;
    }

    /// <summary>At the end of their road, they stay where they are.</summary>
    public void SendToNextCheckpoint()
    {
        if (checkpointIndex >= checkpointList.Count || soldiersToArrive.Count == 0) return;
        convoySquad.ChangeSquadPosition(checkpointList[checkpointIndex++].Transform.Position.ToVector2(), showFeedback: false);
    }

    /// <summary>Only living members of the convoy can arrive.</summary>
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
        convoySquad.unit = null; // they are already on the field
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

    /// <summary>A stun ends the walk of whoever it hits, and there is no player who could send them on.</summary>
    protected override void OnPhysicsStep()
    {
        look.Update(Time.Delta);
        if (!look.IsReady()) return;
        look.Reset();
        if (checkpointIndex == 0) return;
        foreach (var soldier in soldiersToArrive)
        {
            var order = soldier.Get<ChangeRallyPointBehaviourBase>()!;
            var action = soldier.Get<ActionsBehaviour>()!.RunningAction;
            if (action != null && action is not IdleBehaviour || order.RallyPointRequested) continue;
            if (Vector2.Distance(soldier.Transform.Position.ToVector2(), order.RallyPoint) > Near)
                order.ChangeRallyPoint(order.RallyPoint, showFeedback: false);
        }
    }

    private void Mourn(SceneObject soldier)
    {
        soldiersToArrive.Remove(soldier);
        if (soldiersToArrive.Count == 0) SendSoldiersDeathEvent();
    }
}
