namespace Quellmarch.Battlefield;

/// <summary>The four players of a battle: their names, numbers and flags.</summary>
public static class Players
{
    public const int NO_PLAYER = -1;
    public const int PLAYER0 = 0;
    public const int PLAYER1 = 1;
    public const int PLAYER2 = 2;
    public const int PLAYER3 = 3;
    public const int TOTAL_PLAYERS = 4;

    public const string PLAYER_NONE = "";
    /// <summary>The human army.</summary>
    public const string PLAYER_0 = "Soldiers";
    public const string PLAYER_1 = "Enemies";
    public const string PLAYER_2 = "PLAYER_2";
    public const string PLAYER_3 = "PLAYER_3";

    public static readonly string[] PLAYERS_ARRAY = [PLAYER_0, PLAYER_1, PLAYER_2, PLAYER_3];

    public static int PlayersCount => PLAYERS_ARRAY.Length;

    /// <summary>0 if no player has this name.</summary>
    public static int GetPlayerNumber(string name) => Math.Max(Array.IndexOf(PLAYERS_ARRAY, name), 0);

    public static string GetPlayerName(int player) => PLAYERS_ARRAY[player];

    public static PlayerFlags GetPlayerFlags(int player) =>
        player is >= 0 and < TOTAL_PLAYERS ? (PlayerFlags)(1 << player)
            : throw new ArgumentOutOfRangeException(nameof(player), player, "There is no such player.");

    /// <summary>None if no player has this name.</summary>
    public static PlayerFlags GetPlayerFlags(string name)
    {
        var player = Array.IndexOf(PLAYERS_ARRAY, name);
        return player < 0 ? PlayerFlags.None : (PlayerFlags)(1 << player);
    }

    public static PlayerFlags GetPlayerFlags(List<string> names)
    {
        var flags = PlayerFlags.None;
        foreach (var name in names) flags |= GetPlayerFlags(name);
        return flags;
    }

    /// <summary>Adds the names of the players in the set, in order.</summary>
    public static void CollectPlayers(PlayerFlags flags, List<string> names)
    {
        for (var player = 0; player < TOTAL_PLAYERS; player++)
            if ((flags & (PlayerFlags)(1 << player)) != 0) names.Add(PLAYERS_ARRAY[player]);
    }

    public static string GetPlayersString(PlayerFlags flags)
    {
        var names = new List<string>();
        CollectPlayers(flags, names);
        return names.Count switch { 0 => "None", TOTAL_PLAYERS => "All", _ => string.Join(", ", names) };
    }
}
