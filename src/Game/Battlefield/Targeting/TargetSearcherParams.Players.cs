namespace Quellmarch.Battlefield;

// Whose units are searched.
public partial class TargetSearcherParams
{
    private readonly List<string> temporaryTargetPlayers = [];

    /// <summary>Who searches; none if it is nobody's search.</summary>
    public int SearchingPlayer => player != Players.NO_PLAYER || source == null ? player : source.player;

    public void SetSourcePlayer(int player) => this.player = player;

    public void SetTargetPlayerFlags(PlayerFlags players) => _targetPlayersFlags = players;

    /// <summary>By the alliance asked for, else those that were given.</summary>
    public PlayerFlags GetTargetPlayerFlags()
    {
        var searching = SearchingPlayer;
        return targetAllianceType == 0 || searching == Players.NO_PLAYER
            ? _targetPlayersFlags
            : PlayersManager.GetAlliancePlayers(searching, targetAllianceType);
    }

    /// <summary>Appends the names to the list; without one, to a list that is good until the next call.</summary>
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

    /// <summary>Takes over every setting of another search.</summary>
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
