namespace Quellmarch.Scripting;

/// <summary>Writes down how a battle goes, for those who balance it.</summary>
public interface GameBalanceStatistics
{
    /// <summary>Null in a player's game.</summary>
    static GameBalanceStatistics? Current { get; set; }

    /// <summary>In place of the session before.</summary>
    void StartSession(string sessionName);

    /// <summary>What it has seen is forgotten.</summary>
    void EndSession();
}
