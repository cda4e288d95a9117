namespace Quellmarch.Services;

/// <summary>One saved game of a games platform, open for reading and writing.</summary>
public interface ISavedGame
{
    void Read(Action<SavedGameAnswer, byte[]> read);
    void Commit(byte[] content, TimeSpan playedTime, Action<SavedGameAnswer> committed);
    void Delete();
}

/// <summary>The saved games that a platform keeps for a player who has signed in.</summary>
public interface ISavedGames
{
    /// <summary>From the device or the network. Where two devices disagree, it keeps the longer played one.</summary>
    void Open(string name, Action<SavedGameAnswer, ISavedGame?> opened);
}

/// <summary>What the platform says to a request.</summary>
public readonly record struct SavedGameAnswer(bool Success, string Status);
