using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Searches lists of targets that the caller already has. To find targets in an area, use <c>Utils.CollectTargetsInArea</c>.</summary>
public static class TargetLists
{
    extension(Utils)
    {
        /// <summary>Passes the living targets within a range to the callback until it returns true. Returns whether it did.</summary>
        public static bool FindInRangeAndExecuteCallback(List<TargetableBehaviour> targets,
            Vector2 centre, float minRange, float maxRange, Func<TargetableBehaviour, bool>? callback)
        {
            // The callback can change the list.
            for (var i = 0; i < targets.Count; i++)
            {
                var target = targets[i];
                var isInRange = Utils.IsInRange(centre, target.Transform.LocalPosition.ToVector2(), minRange, maxRange);
                if (isInRange && target.IsAlive() && callback?.Invoke(target) == true) return true;
            }
            return false;
        }

        /// <summary>Passes all targets to the callback until it returns true. Returns whether it did.</summary>
        public static bool FindWithCallback(List<TargetableBehaviour> targets, Func<TargetableBehaviour, bool>? callback)
        {
            for (var i = 0; i < targets.Count; i++)
                if (callback?.Invoke(targets[i]) == true) return true;
            return false;
        }

        public static List<TargetableBehaviour> FindWithFilter(List<TargetableBehaviour> targets, Func<TargetableBehaviour, bool> filter) =>
            [.. targets.Where(filter)];
    }
}
