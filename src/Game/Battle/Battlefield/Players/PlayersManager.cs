namespace Quellmarch.Battlefield;

/// <summary>
/// The alliances between players. Each battle begins with four players who are all enemies; its scene can change that. Two players
/// are either allies or enemies, and this is always mutual.
/// </summary>
public static class PlayersManager
{
    private static readonly PlayerAlliance[] alliances = new PlayerAlliance[Players.TOTAL_PLAYERS];

    static PlayersManager()
    {
        SetDefault();
        GameLoop.OnReset(SetDefault);
    }

    public static void SetDefault()
    {
        for (var i = 0; i < alliances.Length; i++) alliances[i] = new PlayerAlliance();
        for (var i = 0; i < alliances.Length; i++)
            for (var j = i; j < alliances.Length; j++)
                SetAlliance(i, j, j == i ? PlayerAllianceType.Ally : PlayerAllianceType.Enemy);
    }

    /// <summary>Players can't become their own enemies.</summary>
    public static void SetAlliance(int player1, int player2, PlayerAllianceType allianceType)
    {
        if (player1 == player2) allianceType = PlayerAllianceType.Ally;
        var (first, second) = (alliances[player1], alliances[player2]);
        var (flag1, flag2) = (Players.GetPlayerFlags(player1), Players.GetPlayerFlags(player2));
        switch (allianceType)
        {
            case PlayerAllianceType.Enemy when (first.enemies & flag2) == 0:
                first.enemies |= flag2;
                second.enemies |= flag1;
                first.allies &= ~flag2;
                second.allies &= ~flag1;
                first.enemiesList.Add(Players.GetPlayerName(player2));
                second.enemiesList.Add(Players.GetPlayerName(player1));
                break;
            case PlayerAllianceType.Ally when (first.allies & flag2) == 0:
                first.allies |= flag2;
                second.allies |= flag1;
                first.enemies &= ~flag2;
                second.enemies &= ~flag1;
                first.enemiesList.Remove(Players.GetPlayerName(player2));
                second.enemiesList.Remove(Players.GetPlayerName(player1));
                break;
        }
    }

    public static void SetAlliances(List<PlayerAlliancesConfiguration> configurations)
    {
        foreach (var c in configurations) SetAlliance(c.player1, c.player2, c.allianceType);
    }

    /// <summary>A player's allies, enemies or both, depending on the filter.</summary>
    public static PlayerFlags GetAlliancePlayers(int player, PlayerAllianceType filter)
    {
        var flags = PlayerFlags.None;
        if ((filter & PlayerAllianceType.Ally) != 0) flags |= alliances[player].allies;
        if ((filter & PlayerAllianceType.Enemy) != 0) flags |= alliances[player].enemies;
        return flags;
    }

    public static PlayerAllianceType GetAlliance(int player1, int player2)
    {
        var flag = Players.GetPlayerFlags(player2);
        if ((alliances[player1].allies & flag) != 0) return PlayerAllianceType.Ally;
        return (alliances[player1].enemies & flag) != 0 ? PlayerAllianceType.Enemy : 0;
    }

    /// <summary>The live list, which must not be changed.</summary>
    public static List<string> GetEnemies(int player) => alliances[player].enemiesList;

    public static PlayerFlags GetEnemiesFlags(int player) => alliances[player].enemies;

    public static void CollectEnemies(int player, List<string> names) => names.AddRange(alliances[player].enemiesList);

    /// <summary>Replaces the content of the list with allies, enemies or both, in the order of the players.</summary>
    public static List<string> CollectPlayers(int player, PlayerAllianceType filter, List<string> names)
    {
        names.Clear();
        Players.CollectPlayers(GetAlliancePlayers(player, filter), names);
        return names;
    }
}
