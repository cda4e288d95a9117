using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>A group of units that the player deploys, moves and recalls as one.</summary>
public class SquadBehaviour : Component
{
    public Range attackRange = new();

    /// <summary>While it isn't full, no member may look for a new target: their shots are spread over time.</summary>
    public readonly Accumulator squadFireCooldown = new() { total = 0.5f };

    [NotAuthored] public readonly List<SquadSlot> squadSlots = [];
    [NotAuthored] public Vector2 rallyPoint;

    public TargetableBehaviour? targetable { get; private set; }
    public World? world { get; private set; }

    /// <summary>Sent home by the player, not killed.</summary>
    public bool dismissed { get; protected set; }

    public bool IsInFormation(int slot) => throw new NotImplementedException();

    public Vector2 GetSlotFormationPosition(int slot) => throw new NotImplementedException();

    public void RemoveUnitFromSquad(SquadMemberBehaviour member) => throw new NotImplementedException();

    public virtual void DismissSquad(bool playSound) => throw new NotImplementedException();

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>();
        rallyPoint = Transform.Position.ToVector2();
    }

    protected override void OnEnable()
    {
        world = UniqueGameObjects.GetWorld();
        if (world != null) world.AddSquad(this);
    }

    protected override void OnDisable()
    {
        if (world != null) world.RemoveSquad(this);
    }

    protected override void OnPhysicsStep() => squadFireCooldown.Increase(Time.Delta);

    /// <summary>One place in the formation.</summary>
    public class SquadSlot
    {
        public Vector2 position;
        public SceneObject? unit;
        public SquadMemberBehaviour? memberBehaviour;
        public ChasePriorityTargetActionScript? chasePriorityTarget;

        public void SetUnit(SceneObject? unit)
        {
            this.unit = unit;
            memberBehaviour = unit == null ? null : unit.Get<SquadMemberBehaviour>();
            chasePriorityTarget = unit == null ? null : unit.Get<ChasePriorityTargetActionScript>();
        }
    }
}
