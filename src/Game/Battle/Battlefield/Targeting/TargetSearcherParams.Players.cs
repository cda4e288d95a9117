namespace Quellmarch.Battlefield;

// The players whose units are searched.
public sealed partial class TargetSearcherParams
{
    private readonly List<string> temporaryTargetPlayers = [];

    /// <summary>The player who searches, or none if the search has no owner.</summary>
    public int SearchingPlayer => player != Players.NO_PLAYER || source == null ? player : source.player;

    public void SetSourcePlayer(int player) => this.player = player;

    public void SetTargetPlayerFlags(PlayerFlags players) => _targetPlayersFlags = players;

    /// <summary>Determined by the requested alliance; otherwise the given players, or the enemies of the player who searches.</summary>
    public PlayerFlags GetTargetPlayerFlags()
    {
        var searching = SearchingPlayer;
        if (targetAllianceType != 0)
            return searching == Players.NO_PLAYER ? PlayerFlags.None : PlayersManager.GetAlliancePlayers(searching, targetAllianceType);
        if (_targetPlayersFlags != PlayerFlags.None) return _targetPlayersFlags;
        if (source != null) return source.targetPlayersFlags;
        return searching == Players.NO_PLAYER ? PlayerFlags.None : PlayersManager.GetEnemiesFlags(searching);
    }

    /// <summary>Adds the names to the list. Without one, returns a list that is valid until the next call.</summary>
    public List<string> GetTargetPlayers(List<string>? into = null)
    {
        if (into == null)
        {
            into = temporaryTargetPlayers;
            into.Clear();
        }
        var searching = SearchingPlayer;
        if (_targetPlayersFlags != PlayerFlags.None) Players.CollectPlayers(_targetPlayersFlags, into);
        else if (searching == Players.NO_PLAYER) return into;
        else if (targetAllianceType != 0) Players.CollectPlayers(PlayersManager.GetAlliancePlayers(searching, targetAllianceType), into);
        else PlayersManager.CollectEnemies(searching, into);
        return into;
    }

    /// <summary>Copies all settings of a different search.</summary>
    public void Configure(TargetSearcherParams other)
    {
        source = other.source;
        transform = other.transform;
        smartTarget = other.smartTarget;
        ignoreBarriers = other.ignoreBarriers;
        targetType = other.targetType;
        checkStraightNavPath = other.checkStraightNavPath;
        checkInsideVision = other.checkInsideVision;
        movementTargetType = other.movementTargetType;
        ignoreCanBeTarget = other.ignoreCanBeTarget;
        ignoreSelf = other.ignoreSelf;
        _targetPlayersFlags = other._targetPlayersFlags;
        player = other.player;
        priorityTargetType = other.priorityTargetType;
        priorityMovementType = other.priorityMovementType;
        priorityRangeType = other.priorityRangeType;
        manualPriorityFilter = other.manualPriorityFilter;
        sorter = other.sorter;
        validator = other.validator;
        targetAllianceType = other.targetAllianceType;
    }
}
