namespace Quellmarch.Squads;

/// <summary>The members of a squad form a circle around its destination. Each of them has a slot, which stays empty after its death.</summary>
public static class SquadFormation
{
    extension(SquadBehaviour squad)
    {
        /// <summary>The position of this member if all are in formation now.</summary>
        public Vector2 GetSquadPosition(int slot) => squad.Transform.LocalPosition.ToVector2() + squad.squadSlots[slot].position;

        /// <summary>The position of this member at the destination; (0, 0) if the squad doesn't have this slot.</summary>
        public Vector2 GetSlotFormationPosition(int slot) => squad.HasSlot(slot) ? squad.rallyPoint + squad.squadSlots[slot].position : Vector2.Zero;

        /// <summary>Also true if the squad doesn't have this slot.</summary>
        public bool IsInFormation(int slot) => !squad.HasSlot(slot) || squad.IsInFormation(squad.squadSlots[slot]);

        public bool IsInFormation(SquadSlot slot) => slot.unit == null || Vector2.DistanceSquared(
            (squad.rallyPoint + slot.position).RoundCoordinates(), slot.unit.Transform.LocalPosition.ToVector2()) <= squad.recoverFormationDistance;

        public void RecoverFormation(int slot)
        {
            if (squad.HasSlot(slot)) squad.RecoverFormation(squad.squadSlots[slot]);
        }

        public void RecoverFormation(SquadSlot slot)
        {
            if (slot.order != null) slot.order.ChangeRallyPoint(squad.rallyPoint + slot.position, showFeedback: false);
        }

        public void RecalculateUnitPositions(List<SquadSlot> squadSlots, float separation) =>
            squad.RecalculateUnitPositions(squadSlots, squadSlots.Count, separation);

        /// <summary>
        /// Distributes the slots on the circle, unless the formation has to stay the same. The circle starts at a random angle for which
        /// no member is directly behind another one, because they would look like a single unit from a distance.
        /// </summary>
        public void RecalculateUnitPositions(List<SquadSlot> squadSlots, int count, float separation)
        {
            if (count == 0 || squad.keepsFormation) return;
            squad.keepsFormation = true;
            var radius = new Vector2(count == 1 ? 0 : separation, 0);
            var quarter = 90f / count; // of the angle between two slots
            var angle = quarter * (1 + 2 * Rng.Range(0, 2 * count));
            for (var i = 0; i < count; i++, angle += 360 / count)
                squadSlots[i].position = radius.Rotate(float.DegreesToRadians(angle)).ApplyGamePerspective().RoundCoordinates();
        }

        /// <summary>Copies a formation without its members.</summary>
        public void SetUnitsPositions(List<SquadSlot> slots)
        {
            squad.ClearSlots();
            foreach (var slot in slots) squad.AddSlot().position = slot.position;
            squad.keepsFormation = true;
        }

        /// <summary>Moves all members to a new formation immediately.</summary>
        public void PreconfigureSquadSlots()
        {
            squad.Reform();
            squad.PlaceUnits();
        }

        /// <summary>Creates a formation from the current positions of the members. Every slot needs a member.</summary>
        public void PreconfigureSlotsWithoutRecPosition()
        {
            foreach (var slot in squad.squadSlots) slot.position = (slot.unit!.Transform.Position.ToVector2() - squad.rallyPoint).RoundCoordinates();
            squad.PlaceUnits();
        }

        /// <summary>Moves all members there immediately. They stay there until their next order.</summary>
        public void ForceRelocate(Vector2 position)
        {
            squad.Order = new SquadOrder();
            squad.Transform.Place(new Vector3(position, 0));
            squad.rallyPoint = position;
            squad.PlaceUnits(position);
        }

        /// <summary>Rotates the circle.</summary>
        internal void Reform()
        {
            squad.keepsFormation = false;
            squad.RecalculateUnitPositions(squad.squadSlots, squad.separation);
        }

        /// <summary>The squad's position follows its first member, minus that member's position in the formation.</summary>
        internal void FollowMembers()
        {
            var (hasPlace, hasLeader) = (false, false);
            foreach (var slot in squad.squadSlots)
            {
                if (slot.unit == null) continue;
                if (!hasPlace) squad.Transform.LocalPosition = new Vector3(slot.unit.Transform.LocalPosition.ToVector2() - slot.position, 0);
                hasPlace = true;
                if (slot.memberBehaviour == null) continue;
                slot.memberBehaviour.IsLeader = !hasLeader;
                hasLeader = true;
            }
        }

        internal SquadSlot AddSlot()
        {
            var slot = squad.spareSlots.Count > 0 ? squad.spareSlots[^1] : new SquadSlot();
            if (squad.spareSlots.Count > 0) squad.spareSlots.RemoveAt(squad.spareSlots.Count - 1);
            squad.squadSlots.Add(slot);
            return slot;
        }

        internal void ClearSlots()
        {
            foreach (var slot in squad.squadSlots)
            {
                slot.SetUnit(null);
                slot.position = Vector2.Zero;
                squad.spareSlots.Add(slot);
            }
            squad.squadSlots.Clear();
        }

        private bool HasSlot(int slot) => slot >= 0 && slot < squad.Count;

        private void PlaceUnits()
        {
            squad.ConfigureUnits();
            var position = squad.Transform.Position.ToVector2();
            squad.PlaceUnits(squad.rallyPoint == Vector2.Zero ? position : squad.rallyPoint);
            squad.rallyPoint = position;
        }

        private void PlaceUnits(Vector2 center)
        {
            foreach (var slot in squad.squadSlots) Place(slot, center);
        }
    }

    internal static void Place(SquadSlot slot, Vector2 center)
    {
        if (slot.unit != null) slot.unit.Transform.Place(new Vector3((center + slot.position).RoundCoordinates(), 0));
    }
}
