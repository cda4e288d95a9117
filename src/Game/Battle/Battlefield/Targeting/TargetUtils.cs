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
    }
}
