namespace Quellmarch.Scripting;

/// <summary>Records how a battle goes, for balancing the game.</summary>
public interface GameBalanceStatistics
{
    /// <summary>Null in a normal game.</summary>
    static GameBalanceStatistics? Current { get; set; }

    /// <summary>Replaces the previous session.</summary>
    void StartSession(string sessionName);

    /// <summary>Discards everything that was recorded.</summary>
    void EndSession();
}
