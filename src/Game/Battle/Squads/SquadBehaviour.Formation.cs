namespace Quellmarch.Squads;

// The members of a squad form a circle around its destination.
public partial class SquadBehaviour
{
    /// <summary>The radius of the circle.</summary>
    public float separation = 24;

    /// <summary>The greatest distance at which a member still counts as being in its place. It is compared with a squared distance.</summary>
    public float recoverFormationDistance = 3;

    /// <summary>Rotates the formation with every order.</summary>
    public bool recalculatePositionsOnMove = true;

    [NotAuthored] public readonly List<SquadSlot> squadSlots = [];

    /// <summary>The destination.</summary>
    [NotAuthored] public Vector2 rallyPoint;

    private readonly List<SquadSlot> spareSlots = []; // from earlier lives
    private bool shouldRecalculatePositions = true; // false after its first use, and after a formation was copied

    public int Count => squadSlots.Count;

    public List<SquadSlot> GetSquadSlots() => squadSlots;

    public SceneObject? GetSquadUnit(int slot) => squadSlots[slot].unit;

    /// <summary>The position of this member if all are in formation now.</summary>
    public Vector2 GetSquadPosition(int slot) => Transform.LocalPosition.ToVector2() + squadSlots[slot].position;

    /// <summary>The position of this member at the destination; (0, 0) if the squad doesn't have this slot.</summary>
    public Vector2 GetSlotFormationPosition(int slot) => IsSlot(slot) ? rallyPoint + squadSlots[slot].position : Vector2.Zero;

    /// <summary>−1 if the unit isn't a member.</summary>
    public int GetSlotIndexForUnit(SceneObject unit) => FindSlot(unit);

    /// <summary>Returns a new, unused slot if the unit isn't a member.</summary>
    public SquadSlot GetSlotForUnit(SceneObject unit) => FindSlot(unit) is var slot and >= 0 ? squadSlots[slot] : new SquadSlot();

    /// <summary>Also true if the squad doesn't have this slot.</summary>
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
    /// Distributes the slots on the circle, unless the formation has to stay the same. The circle starts at a random angle for which
    /// no member is directly behind another one, because they would look like a single unit from a distance.
    /// </summary>
    public void RecalculateUnitPositions(List<SquadSlot> squadSlots, int count, float separation)
    {
        if (count == 0 || !shouldRecalculatePositions) return;
        shouldRecalculatePositions = false;
        var radius = new Vector2(count == 1 ? 0 : separation, 0);
        var quarter = 90f / count; // of the angle between two slots
        var angle = quarter * (1 + 2 * Rng.Range(0, 2 * count));
        for (var i = 0; i < count; i++, angle += 360 / count)
            squadSlots[i].position = radius.Rotate(float.DegreesToRadians(angle)).ApplyGamePerspective().RoundCoordinates();
    }

    /// <summary>Copies a formation without its members.</summary>
    public void SetUnitsPositions(List<SquadSlot> slots)
    {
        ClearSlots();
        foreach (var slot in slots) AddSlot().position = slot.position;
        shouldRecalculatePositions = false;
    }

    /// <summary>Moves all members to a new formation immediately.</summary>
    public void PreconfigureSquadSlots()
    {
        Reform();
        PlaceUnits();
    }

    /// <summary>Creates a formation from the current positions of the members. Every slot needs a member.</summary>
    public void PreconfigureSlotsWithoutRecPosition()
    {
        foreach (var slot in squadSlots) slot.position = (slot.unit!.Transform.Position.ToVector2() - rallyPoint).RoundCoordinates();
        PlaceUnits();
    }

    /// <summary>Moves all members there immediately.</summary>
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

    /// <summary>The squad's position follows its first member, minus that member's position in the formation.</summary>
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
