using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

// One unit that takes the place of another, or comes out of it.
public static class UnitUtils
{
    extension(Utils)
    {
        /// <summary>Gives the target the owner and group of the source, its lane, and what it guards: without either, the nearest zone.</summary>
        public static void CopyBehaviour(SceneObject source, SceneObject target)
        {
            var owner = target.GetInChildren<TargetableBehaviour>();
            CopyOwner(source.GetInChildren<TargetableBehaviour>(), owner);
            var hasPath = CopyPath(source.Get<FollowPathBehaviour>(), target.Get<FollowPathBehaviour>());
            var patrol = target.Get<PatrolZoneAIActionBehaviour>();
            if (patrol == null || CopyPatrol(source.Get<PatrolZoneAIActionBehaviour>(), patrol) || hasPath || owner == null) return;
            var zone = FindNearestPatrolZone(owner.playerName, target.Transform.Position);
            if (zone == null) return;
            patrol.SetPatrolZone(zone);
            patrol.Enabled = true;
        }

        private static void CopyOwner(TargetableBehaviour? source, TargetableBehaviour? target)
        {
            if (source == null || target == null) return;
            target.ChangePlayer(source.player);
            if (source.group != 0) target.group = source.group;
        }

        private static bool CopyPath(FollowPathBehaviour? source, FollowPathBehaviour? target)
        {
            if (source == null || target == null || source.GetNavigator() is not SubpathNavigator navigator) return false;
            target.SetNavigator(new SubpathNavigator(navigator));
            target.Enabled = source.Enabled;
            return true;
        }

        private static bool CopyPatrol(PatrolZoneAIActionBehaviour? source, PatrolZoneAIActionBehaviour target)
        {
            var zone = source == null ? null : source.GetPatrolZone();
            if (zone == null) return false;
            if (target.IsDisabledForFollowPath) target.Reset(); // who comes back out of a vehicle has forgotten the lane on which he climbed in
            target.SetPatrolZone(zone);
            target.Enabled = source!.Enabled;
            if (source.IsDisabledForFollowPath) target.DisableForFollowPath();
            return true;
        }

        private static EnemiesPatrolZoneBehaviour? FindNearestPatrolZone(string playerName, Vector3 position)
        {
            EnemiesPatrolZoneBehaviour? nearest = null;
            var distance = float.MaxValue;
            foreach (var zone in PatrolZonesManager.GetInstance().PatrolZones)
            {
                var toZone = Vector3.DistanceSquared(zone.Transform.Position, position);
                if (zone.playerName != playerName || toZone >= distance) continue;
                (nearest, distance) = (zone, toZone);
            }
            return nearest;
        }
    }
}
