using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

// Its members stand on a circle around the place where they were sent.
public partial class SquadBehaviour
{
    /// <summary>Radius of the circle.</summary>
    public float separation = 24;

    /// <summary>How far from his place a member still counts as being there; compared with a squared distance.</summary>
    public float recoverFormationDistance = 3;

    /// <summary>Every order turns the formation some other way.</summary>
    public bool recalculatePositionsOnMove = true;

    [NotAuthored] public readonly List<SquadSlot> squadSlots = [];

    /// <summary>Where it was sent.</summary>
    [NotAuthored] public Vector2 rallyPoint;

    private readonly List<SquadSlot> spareSlots = []; // of former lives
    private bool shouldRecalculatePositions = true; // once; a formation that was copied stays

    public int Count => squadSlots.Count;

    public List<SquadSlot> GetSquadSlots() => squadSlots;

    public SceneObject? GetSquadUnit(int slot) => squadSlots[slot].unit;

    /// <summary>Where the member stands if all are in formation now.</summary>
    public Vector2 GetSquadPosition(int slot) => Transform.LocalPosition.ToVector2() + squadSlots[slot].position;

    /// <summary>Where he will stand at their goal; (0, 0) for a place that the squad doesn't have.</summary>
    public Vector2 GetSlotFormationPosition(int slot) => IsSlot(slot) ? rallyPoint + squadSlots[slot].position : Vector2.Zero;

    /// <summary>−1 for a stranger.</summary>
    public int GetSlotIndexForUnit(SceneObject unit) => FindSlot(unit);

    /// <summary>A new one, which is nobody's, for a stranger.</summary>
    public SquadSlot GetSlotForUnit(SceneObject unit) => FindSlot(unit) is var slot and >= 0 ? squadSlots[slot] : new SquadSlot();

    /// <summary>Also true for a place that the squad doesn't have.</summary>
    public bool IsInFormation(int slot) => !IsSlot(slot) || IsInFormation(squadSlots[slot]);

    public bool IsInFormation(SquadSlot slot) => slot.unit == null
        || Vector2.DistanceSquared((rallyPoint + slot.position).RoundCoordinates(), slot.unit.Transform.LocalPosition.ToVector2()) <= recoverFormationDistance;

    public void RecoverFormation(int slot)
    {
        if (IsSlot(slot)) RecoverFormation(squadSlots[slot]);
    }

    public void RecoverFormation(SquadSlot slot)
    {
        if (slot.order != null) slot.order.ChangeRallyPoint(rallyPoint + slot.position, false);
    }

    public void RecalculateUnitPositions(List<SquadSlot> squadSlots, float separation) => RecalculateUnitPositions(squadSlots, squadSlots.Count, separation);

    /// <summary>
    /// Spreads so many places over the circle, unless the formation is to stay as it is. It begins anywhere where nobody comes to
    /// stand right behind another one: from afar they would be one.
    /// </summary>
    public void RecalculateUnitPositions(List<SquadSlot> squadSlots, int count, float separation)
    {
        if (count == 0 || !shouldRecalculatePositions) return;
        shouldRecalculatePositions = false;
        var radius = new Vector2(count == 1 ? 0 : separation, 0);
        var quarter = 90f / count; // of the way from one place to the next
        var angle = quarter * (1 + 2 * Rng.Range(0, 2 * count));
        for (var i = 0; i < count; i++, angle += 360 / count)
            squadSlots[i].position = radius.Rotate(float.DegreesToRadians(angle)).ApplyGamePerspective().RoundCoordinates();
    }

    /// <summary>Takes over a formation, but not who stands in it.</summary>
    public void SetUnitsPositions(List<SquadSlot> slots)
    {
        ClearSlots();
        foreach (var slot in slots) AddSlot().position = slot.position;
        shouldRecalculatePositions = false;
    }

    /// <summary>Puts everybody into a new formation at once.</summary>
    public void PreconfigureSquadSlots()
    {
        Reform();
        PlaceUnits();
    }

    /// <summary>Makes a formation of how its members stand now. No place may be empty.</summary>
    public void PreconfigureSlotsWithoutRecPosition()
    {
        foreach (var slot in squadSlots) slot.position = (slot.unit!.Transform.Position.ToVector2() - rallyPoint).RoundCoordinates();
        PlaceUnits();
    }

    /// <summary>Everybody is there at once and stays there.</summary>
    public void ForceRelocate(Vector2 position)
    {
        Transform.Place(new Vector3(position, 0));
        rallyPoint = position;
        PlaceUnits(position);
    }

    private SquadSlot AddSlot()
    {
        var slot = spareSlots.Count > 0 ? spareSlots[^1] : new SquadSlot();
        if (spareSlots.Count > 0) spareSlots.RemoveAt(spareSlots.Count - 1);
        squadSlots.Add(slot);
        return slot;
    }

    private void ClearSlots()
    {
        foreach (var slot in squadSlots)
        {
            slot.SetUnit(null);
            slot.position = Vector2.Zero;
            spareSlots.Add(slot);
        }
        squadSlots.Clear();
    }

    private int FindSlot(SceneObject unit)
    {
        for (var i = 0; i < squadSlots.Count; i++)
            if (squadSlots[i].unit == unit) return i;
        return -1;
    }

    private bool IsSlot(int slot) => slot >= 0 && slot < squadSlots.Count;

    private void Reform()
    {
        shouldRecalculatePositions = true;
        RecalculateUnitPositions(squadSlots, separation);
    }

    private void PlaceUnits()
    {
        ConfigureUnits();
        var position = Transform.Position.ToVector2();
        PlaceUnits(rallyPoint == Vector2.Zero ? position : rallyPoint);
        rallyPoint = position;
    }

    private void PlaceUnits(Vector2 centre)
    {
        foreach (var slot in squadSlots) Place(slot, centre);
    }

    private static void Place(SquadSlot slot, Vector2 centre)
    {
        if (slot.unit != null) slot.unit.Transform.Place(new Vector3((centre + slot.position).RoundCoordinates(), 0));
    }

    /// <summary>The first of its members leads: the squad is where he is, less his place in the formation.</summary>
    private void FollowMembers()
    {
        var (hasPlace, hasLeader) = (false, false);
        foreach (var slot in squadSlots)
        {
            if (slot.unit == null) continue;
            if (!hasPlace) Transform.LocalPosition = new Vector3(slot.unit.Transform.LocalPosition.ToVector2() - slot.position, 0);
            hasPlace = true;
            if (slot.memberBehaviour == null) continue;
            slot.memberBehaviour.IsLeader = !hasLeader;
            hasLeader = true;
        }
    }
}
