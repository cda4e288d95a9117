using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Units;

namespace Quellmarch.Squads;

// The members of the squad.
public partial class SquadBehaviour
{
    private const float GroundDistance = 50; // the distance within which a new member searches for the ground

    private static readonly List<SpaceReacher> weapons = [];

    public bool HasUnits() => squadSlots.Exists(slot => slot.unit != null);

    /// <summary>Whether the member in this slot is idle.</summary>
    public bool IsIdle(SquadSlot slot) => slot.unit == null || slot.unit.Get<Actions>() is var actions && (!Exists(actions) || !actions.HasActionRunning());

    public virtual int CollectUnits(List<UnitScript> units)
    {
        var before = units.Count;
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.GetUnit() is { } unit && unit.Selectable) units.Add(unit);
        return units.Count - before;
    }

    /// <summary>Fills the empty slots from the pool. Without a template, they stay empty.</summary>
    public void SpawnUnits()
    {
        if (maxUnits == 0) return;
        while (squadSlots.Count < maxUnits) AddSlot();
        RecalculateUnitPositions(squadSlots, maxUnits, separation);
        if (unit == null) return;
        var centre = Transform.Position.ToVector2();
        foreach (var slot in squadSlots)
        {
            if (slot.unit != null) continue;
            slot.SetUnit(PoolManager.Spawn(unit));
            Place(slot, centre);
        }
        ConfigureUnits();
    }

    /// <summary>Adds an existing unit, which then moves to its place.</summary>
    public void AddUnit(SceneObject unit, int squadSlotIndex)
    {
        var slot = squadSlots[squadSlotIndex];
        slot.SetUnit(unit);
        if (targetable != null && unit.GetTargetable() is { } member) member.ChangePlayer(targetable.playerName);
        var place = unit.Transform.Position.ToVector2();
        unit.Transform.Place(new Vector3(NavMesh2dUtils.AdjustsPositionToWorld(place,
            NavMesh2dUtils.ConvertDistanceTo3d(GroundDistance), this.GetNavMovementMask()), 0));
        if (slot.order != null) slot.order.ChangeRallyPoint((GetMeetingPoint(slot) + slot.position).RoundCoordinates(), false);
        Configure(slot, squadSlotIndex);
    }

    /// <summary>Tells all members which squad and slot they belong to.</summary>
    public void ConfigureUnits()
    {
        for (var i = 0; i < squadSlots.Count; i++)
            if (squadSlots[i].unit != null) Configure(squadSlots[i], i);
    }

    /// <summary>The squad ends with its last member.</summary>
    public void RemoveUnitFromSquad(SquadMemberBehaviour member)
    {
        if (FindSlot(member.Object) is var slot and >= 0) squadSlots[slot].SetUnit(null);
        EventUnitRemoved.Raise(this, member);
        if (!HasUnits()) DestroySquad();
    }

    /// <summary>Hides the squad with its members, or shows them again.</summary>
    public void SetShown(bool shown)
    {
        Object.SetActive(shown);
        foreach (var slot in squadSlots)
            if (slot.unit != null) slot.unit.SetActive(shown);
    }

    /// <summary>Activates or deactivates the squad. Each deactivation has to be undone by one activation.</summary>
    public void SetActive(bool active, bool updateUnits = true)
    {
        if (targetable != null) targetable.Enabled = active;
        SetSelectable(active);
        if (!updateUnits) return;
        foreach (var slot in squadSlots)
            if (slot.unit != null && slot.unit.GetUnit() is { } unit) unit.SetActive(active);
    }

    /// <summary>False if none of its weapons can hit where the enemy is, for example in the air. A squad without weapons only comes along.</summary>
    public bool CanReach(TargetableBehaviour enemy)
    {
        weapons.Clear();
        foreach (var slot in squadSlots)
            if (slot.unit != null) slot.unit.GetAllInChildren(weapons);
        return weapons.Count == 0 || weapons.Exists(weapon => (weapon.TargetSpace & enemy.movementSpaceType) != 0);
    }

    /// <summary>
    /// The squad's center for a new member. This isn't always the destination: a squad that was sent against an enemy stops where it can shoot.
    /// </summary>
    private Vector2 GetMeetingPoint(SquadSlot? newcomer)
    {
        Vector2? center = null;
        foreach (var slot in squadSlots)
        {
            if (slot == newcomer || slot.unit == null || !slot.unit.ActiveInScene) continue;
            if (slot.order != null && slot.order.IsRunning()) return rallyPoint;
            center ??= slot.unit.Transform.Position.ToVector2() - slot.position;
        }
        return center ?? rallyPoint;
    }

    // Touching a member counts as touching the squad.
    private void Configure(SquadSlot slot, int index)
    {
        if (slot.memberBehaviour != null) slot.memberBehaviour.SetSquad(this, index);
        var touch = slot.unit!.GetInChildren<BasicSpriteTouchBehaviour>();
        if (touch != null) touch.SetDelegate(Get<SelectObjectBehaviour>());
        if (targetable != null && slot.unit.GetTargetable() is { } member) targetable.visionRange = member.visionRange;
    }
}
