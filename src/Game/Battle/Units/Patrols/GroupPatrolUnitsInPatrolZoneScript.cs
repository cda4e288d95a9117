using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Combines all units that are in its zone at the beginning into one group, so that attacking one of them provokes the others.</summary>
[Requires(typeof(PatrolZoneBehaviourBase))]
public sealed class GroupPatrolUnitsInPatrolZoneScript : Component, Poolable
{
    private readonly List<SceneObject> unitsInPatrolZone = [];
    private bool alreadyInit;

    public List<SceneObject> GetUnits() => unitsInPatrolZone;

    public void OnSpawned() => FormGroup();

    /// <summary>The group uses the same list and ends with it.</summary>
    public void OnPooled()
    {
        alreadyInit = false;
        unitsInPatrolZone.Clear();
    }

    protected override void OnStart() => FormGroup();

    private void FormGroup()
    {
        if (alreadyInit) return;
        alreadyInit = true;
        var zone = Get<PatrolZoneBehaviourBase>()!;
        var place = Transform.Position.ToVector2();
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetQuadTree(zone.playerName).Enumerator(Utils.BoundsFromRange(place, zone.range)))
            if (Utils.IsInRange(place, unit.GetPosition(), zone.range) && unit.Get<PatrolZoneAIActionBehaviour>() != null)
                unitsInPatrolZone.Add(unit.Object);
        if (unitsInPatrolZone.Count == 0) return;

        new SceneObject(Object.Name + "-group").Add<PatrolChaseBehaviour>().enemies = unitsInPatrolZone;
        foreach (var unit in unitsInPatrolZone)
        {
            var patrol = unit.Get<PatrolZoneAIActionBehaviour>()!;
            patrol.Enabled = true;
            patrol.SetPatrolZone(zone);
        }
    }
}
