namespace Quellmarch.Toolbox;

/// <summary>One saved game of a games platform, open for reading and writing.</summary>
public interface ISavedGame
{
    void Read(Action<SavedGameAnswer, byte[]> read);
    void Commit(byte[] content, TimeSpan playedTime, Action<SavedGameAnswer> committed);
    void Delete();
}

/// <summary>The saved games that a platform stores for a signed-in player.</summary>
public interface ISavedGames
{
    /// <summary>Opens the saved game from the device or the network. If two devices disagree, the one with the longer play time is kept.</summary>
    void Open(string name, Action<SavedGameAnswer, ISavedGame?> opened);
}

/// <summary>The platform's answer to a request.</summary>
public readonly record struct SavedGameAnswer(bool Success, string Status);
