using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Heroes;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Takes units out of the battle for a while, sends them home, or brings them back for the player.</summary>
public static class UnitLogic
{
    extension(GenericLogic)
    {
        public static void ActivateUnit(SceneObject unit)
        {
            unit.Get<DisableActionScript>()?.EnableObject();
            unit.Get<QuadTreeBehaviour>()?.Enabled = true;
        }

        /// <summary>The unit stays where it is and does nothing.</summary>
        public static void DesactivateUnit(SceneObject unit)
        {
            unit.Get<DisableActionScript>()?.DisableObject();
        }

        public static void ActivateUnitGroup(List<SceneObject> units) => units.ForEach(ActivateUnit);

        public static void ActivateSquad(SceneObject squad) => SetSquadActive(squad, true, ActivateUnit);

        public static void DesactivateSquad(SceneObject squad) => SetSquadActive(squad, false, DesactivateUnit);

        public static void EnableUnitVision(SceneObject unit) => SetVision(unit, true);

        public static void DisableUnitVision(SceneObject unit) => SetVision(unit, false);

        public static void EnableSquadVision(SceneObject squad) => ForSquadAndMembers(squad, EnableUnitVision);

        public static void DisableSquadVision(SceneObject squad) => ForSquadAndMembers(squad, DisableUnitVision);

        /// <summary>Makes all enemies guard this zone from now on.</summary>
        public static void GroupAllLeftoverEnemies(string patrolZone)
        {
            var found = SceneObject.Find(patrolZone);
            if (found != null && found.Get<EnemiesPatrolZoneBehaviour>() is { } zone) SendLastAttackToPatrolZone(zone, Players.PLAYER_1);
            else Log.Warning($"Failed to get patrolZone {patrolZone} for last attack");
        }

        public static void SendLastAttackToPatrolZone(PatrolZoneBehaviourBase patrolZone, string team)
        {
            foreach (var unit in KillingLogic.CollectLiving(UniqueGameObjects.GetWorld()!.GetPlayerUnits(team)))
            {
                var patrol = unit.Get<PatrolZoneAIActionBehaviour>();
                if (patrol == null) continue;
                patrol.SetPatrolZone(patrolZone);
                patrol.DisableHoldPosition();
                patrol.Enabled = true;
            }
        }

        public static void TeleportEveryOne()
        {
            CinematicHelperMethods.UnselectAllObjects(); // otherwise the selection rings would stay after the units are gone
            var members = new List<SquadMemberBehaviour>();
            SceneObject.FindAll(members);
            members.ForEach(TeleportOutSquadMember);
        }

        /// <summary>Beams the unit home after a short delay, so that not all of them leave at the same time.</summary>
        public static void TeleportOutSquadMember(SquadMemberBehaviour squadMember)
        {
            if (squadMember.squad is HeroSquadBehaviour && squadMember.Get<TargetableBehaviour>() is { Enabled: false }) return; // he is in orbit
            var world = UniqueGameObjects.GetWorld();
            if (world == null || world.EffectsController is not { } effects) return;
            var respawn = squadMember.squad == null ? null : squadMember.squad.Get<SquadRespawnActionScript>();
            if (respawn != null) respawn.DisableRespawns(); // no one may replace the unit
            var teleport = effects.CreateTeleport();
            teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
            teleport.TeleportOut(squadMember.Object, Rng.Range(0.1f, 0.4f));
        }
    }

    private static void SetSquadActive(SceneObject squad, bool active, Action<SceneObject> setUnit)
    {
        ForSquadAndMembers(squad, setUnit);
        squad.Get<SquadBehaviour>()!.Enabled = active;
    }

    private static void ForSquadAndMembers(SceneObject squad, Action<SceneObject> action)
    {
        action(squad);
        foreach (var slot in squad.Get<SquadBehaviour>()!.squadSlots)
            if (slot.unit != null) action(slot.unit);
    }

    private static void SetVision(SceneObject unit, bool enabled)
    {
        unit.GetInChildren<UnitVisionScript>(includeInactive: true)?.Enabled = enabled;
    }
}
