using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Fills the slots of a squad with members, and does something with all of them.</summary>
public static class SquadMembers
{
    private const float GroundDistance = 50; // the distance within which a new member searches for the ground

    private static readonly List<SpaceReacher> weapons = [];

    extension(SquadBehaviour squad)
    {
        public static SquadFamily GetSquadFamily(SquadType squadType) => SquadKind.Find(squadType)?.Family ?? SquadFamily.NONE;

        /// <summary>Whether at least one member is still arriving.</summary>
        public bool IsArriving => squad.squadSlots.Exists(static slot => slot.isArriving);

        public List<SquadSlot> GetSquadSlots() => squad.squadSlots;

        public SceneObject? GetSquadUnit(int slot) => squad.squadSlots[slot].unit;

        public bool HasUnits() => squad.squadSlots.Exists(static slot => slot.unit != null);

        /// <summary>False for a hero who has fallen. He keeps his squad, and his place in it, until he waits in orbit.</summary>
        public bool HasLivingUnits() =>
            squad.squadSlots.Exists(static slot => slot.unit != null && slot.unit.GetHealthComponent() is { } health && health.IsAlive());

        /// <summary>
        /// Whether the player has lost a squad with it. He hasn't if he sent it home, if it is his hero's, or if it has no kind and takes no command point;
        /// the pilot of a lost mecha does.
        /// </summary>
        public bool IsLoss() => !squad.dismissed && squad.squadFamily != SquadFamily.HERO
            && (squad.squadFamily != SquadFamily.NONE || squad.Get<CommandPointsScript>() is { commandPoints: > 0 });

        /// <summary>−1 if the unit isn't a member.</summary>
        public int GetSlotIndexForUnit(SceneObject unit)
        {
            for (var i = 0; i < squad.Count; i++)
                if (squad.squadSlots[i].unit == unit) return i;
            return -1;
        }

        /// <summary>Returns a new, unused slot if the unit isn't a member.</summary>
        public SquadSlot GetSlotForUnit(SceneObject unit) =>
            squad.GetSlotIndexForUnit(unit) is var slot and >= 0 ? squad.squadSlots[slot] : new SquadSlot();

        /// <summary>Whether the member in this slot is idle.</summary>
        public bool IsIdle(SquadSlot slot) =>
            slot.unit == null || slot.unit.Get<Actions>() is var actions && (!Exists(actions) || !actions.HasActionRunning());

        /// <summary>Whether no member has been damaged for a while.</summary>
        public bool CanRespawnUnits() => squad.notUnderFireCooldown.IsFull();

        /// <summary>False if none of its weapons can hit where the enemy is, for example in the air. A squad without weapons only comes along.</summary>
        public bool CanReach(TargetableBehaviour enemy)
        {
            weapons.Clear();
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null) slot.unit.GetAllInChildren(weapons);
            return weapons.Count == 0 || weapons.Exists(weapon => (weapon.TargetSpace & enemy.movementSpaceType) != 0);
        }

        internal void FillSlots()
        {
            if (squad.maxUnits == 0) return;
            while (squad.Count < squad.maxUnits) squad.AddSlot();
            squad.RecalculateUnitPositions(squad.squadSlots, squad.maxUnits, squad.separation);
            if (squad.unit == null) return;
            var center = squad.Transform.Position.ToVector2();
            foreach (var slot in squad.squadSlots)
            {
                if (slot.unit != null) continue;
                slot.SetUnit(PoolManager.Spawn(squad.unit));
                SquadFormation.Place(slot, center);
            }
            squad.ConfigureUnits();
        }

        /// <summary>Adds an existing unit, which then moves to its place.</summary>
        public void AddUnit(SceneObject unit, int squadSlotIndex)
        {
            var slot = squad.squadSlots[squadSlotIndex];
            slot.SetUnit(unit);
            if (squad.targetable != null && unit.GetTargetable() is { } member) member.ChangePlayer(squad.targetable.playerName);
            var place = unit.Transform.Position.ToVector2();
            unit.Transform.Place(new Vector3(NavMesh2dUtils.AdjustsPositionToWorld(place,
                NavMesh2dUtils.ConvertDistanceTo3d(GroundDistance), squad.GetNavMovementMask()), 0));
            if (slot.order != null) slot.order.ChangeRallyPoint((squad.GetMeetingPoint(slot) + slot.position).RoundCoordinates(), showFeedback: false);
            Configure(squad, slot, squadSlotIndex);
        }

        /// <summary>Tells all members which squad and slot they belong to.</summary>
        public void ConfigureUnits()
        {
            for (var i = 0; i < squad.Count; i++)
                if (squad.squadSlots[i].unit != null) Configure(squad, squad.squadSlots[i], i);
        }

        /// <summary>The squad ends with its last member.</summary>
        public void RemoveUnitFromSquad(SquadMemberBehaviour member)
        {
            if (squad.GetSlotIndexForUnit(member.Object) is var slot and >= 0) squad.squadSlots[slot].SetUnit(null);
            squad.EventUnitRemoved.Raise(squad, member);
            if (!squad.HasUnits()) squad.DestroySquad();
        }

        /// <summary>Hides the squad with its members, or shows them again.</summary>
        public void SetShown(bool shown)
        {
            squad.Object.SetActive(shown);
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null) slot.unit.SetActive(shown);
        }

        /// <summary>Activates or deactivates the squad. Each deactivation has to be undone by one activation.</summary>
        public void SetActive(bool active, bool updateUnits = true)
        {
            if (squad.targetable != null) squad.targetable.Enabled = active;
            squad.SetSelectable(active);
            if (!updateUnits) return;
            foreach (var slot in squad.squadSlots)
                if (slot.unitScript != null) slot.unitScript.SetActive(active);
        }

        /// <summary>
        /// The squad's center, where a new member joins it. This isn't always the destination: a squad that was sent against an enemy stops where it
        /// can shoot.
        /// </summary>
        internal Vector2 GetMeetingPoint(SquadSlot? newcomer = null)
        {
            Vector2? center = null;
            foreach (var slot in squad.squadSlots)
            {
                if (slot == newcomer || slot.unit == null || !slot.unit.ActiveInScene) continue;
                if (slot.order != null && slot.order.IsRunning()) return squad.rallyPoint;
                center ??= slot.unit.Transform.Position.ToVector2() - slot.position;
            }
            return center ?? squad.rallyPoint;
        }
    }

    // Touching a member counts as touching the squad.
    private static void Configure(SquadBehaviour squad, SquadSlot slot, int index)
    {
        if (slot.memberBehaviour != null) slot.memberBehaviour.SetSquad(squad, index);
        squad.Shade.Dress(slot.unit!);
        var touch = slot.unit!.GetInChildren<BasicSpriteTouchBehaviour>();
        if (touch != null) touch.SetDelegate(squad.Get<SelectObjectBehaviour>());
    }
}
