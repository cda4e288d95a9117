using Quellmarch.Battlefield;

namespace Quellmarch.Units;

// Helpers for a unit that replaces a different one or comes out of it.
public static class UnitUtils
{
    extension(Utils)
    {
        /// <summary>
        /// Copies the owner, group, lane and guarded zone of the source. If it has neither a lane nor a zone, the target guards the
        /// nearest zone.
        /// </summary>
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
            if (target.IsDisabledForFollowPath) target.Reset(); // when a unit leaves a vehicle, the lane from before no longer matters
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
