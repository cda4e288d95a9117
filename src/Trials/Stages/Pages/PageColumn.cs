namespace Quellmarch.Developer;

/// <summary>One way to play every battle: a column of a <see cref="BattlePage"/>, with what is demanded there.</summary>
/// <param name="Options">Of the program, beside the battle and the seed.</param>
public abstract record PageColumn(string Title, string[] Options)
{
    /// <summary>Their seeds begin at 1.</summary>
    public virtual int Runs => 1;

    /// <summary>Some battles need more.</summary>
    public virtual string[] GetOptions(string battle) => Options;

    /// <summary>What misses a demand is bold. A run without a result failed.</summary>
    public abstract string Describe(string battle, IReadOnlyList<StageResult?> results);
}
