namespace Quellmarch.Battlefield;

// Finds the targets of some players within an area, and searches existing lists.
public static class TargetUtils
{
    private static readonly FilterTargetsInRange inRange = new();
    private static readonly TargetListsPool lists = new();

    extension(Utils)
    {
        public static FilterTargetsInRange filterTargetInRange => inRange;

        /// <summary>Lends lists for the duration of one call.</summary>
        public static TargetListsPool temporaryTargetLists => lists;

        /// <summary>Adds the targets that pass the filter to its list, and returns the list.</summary>
        public static List<TargetableBehaviour> CollectTargetsInArea(string player, in TargetsFilter filter)
        {
            inRange.Set(filter);
            UniqueGameObjects.GetWorld()!.GetQuadTree(player)
                .ProcessItems(Utils.BoundsFromRange(filter.areaCenter, filter.range), inRange.cachedFilterDelegate);
            inRange.Clear();
            return filter.targets!;
        }

        /// <inheritdoc cref="CollectTargetsInArea(string, in TargetsFilter)"/>
        public static List<TargetableBehaviour> CollectTargetsInArea(List<string>? targetPlayers, in TargetsFilter filter)
        {
            if (targetPlayers != null)
                for (var i = 0; i < targetPlayers.Count; i++) CollectTargetsInArea(targetPlayers[i], filter);
            return filter.targets!;
        }

        /// <inheritdoc cref="CollectTargetsInArea(string, in TargetsFilter)"/>
        public static List<TargetableBehaviour> CollectTargetsInArea(PlayerFlags targetPlayers, in TargetsFilter filter)
        {
            for (var player = 0; player < Players.TOTAL_PLAYERS; player++)
                if ((targetPlayers & Players.GetPlayerFlags(player)) != 0) CollectTargetsInArea(Players.GetPlayerName(player), filter);
            return filter.targets!;
        }

        /// <summary>Has to be called at every scene change, so that no objects of the old scene are kept.</summary>
        public static void ClearUtilsData() => inRange.Clear();

        /// <summary>Passes the living targets within a range to the callback until it returns true. Returns whether it did.</summary>
        public static bool FindInRangeAndExecuteCallback(List<TargetableBehaviour> targets,
            Vector2 centre, float minRange, float maxRange, Func<TargetableBehaviour, bool>? callback)
        {
            for (var i = 0; i < targets.Count; i++)
            {
                if (Utils.IsInRange(centre, targets[i].Transform.LocalPosition.ToVector2(), minRange, maxRange)
                    && targets[i].IsAlive() && callback != null && callback(targets[i]))
                    return true;
            }
            return false;
        }

        public static bool FindWithCallback(List<TargetableBehaviour> targets, Func<TargetableBehaviour, bool>? callback)
        {
            for (var i = 0; i < targets.Count; i++)
                if (callback != null && callback(targets[i])) return true;
            return false;
        }

        public static List<TargetableBehaviour> FindWithFilter(List<TargetableBehaviour> targets, Func<TargetableBehaviour, bool> filter)
        {
            var found = new List<TargetableBehaviour>();
            foreach (var target in targets)
                if (filter(target)) found.Add(target);
            return found;
        }
    }
}
