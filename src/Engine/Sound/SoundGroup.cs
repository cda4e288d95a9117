namespace Quellmarch.Engine.Sound;

/// <summary>What is played by name: one of several takes, each time a little different.</summary>
public sealed class SoundGroup : IAsset
{
    public required string Name { get; init; }

    public required IReadOnlyList<SoundClip> Takes { get; init; }

    /// <summary>1 is as loud as recorded.</summary>
    public float Volume { get; init; } = 1;

    public float LowestPitch { get; init; } = 1;
    public float HighestPitch { get; init; } = 1;

    /// <summary>Plays until it is stopped.</summary>
    public bool Loops { get; init; }

    /// <summary>More voices than this at a time are not started.</summary>
    public int MostVoices { get; init; } = 8;

    /// <summary>Groups of one bus are turned up and down together.</summary>
    public string Bus { get; init; } = "";

    /// <summary>Its sounds go on when the game is paused.</summary>
    public bool IgnoresPause { get; set; }

    // Not the game's generator: whether sounds are on must not change the game.
    private static readonly Random Chance = new(1);

    internal SoundBus BusInUse = new();
    internal int Playing;
    internal double LastStart = double.NegativeInfinity;
    internal int LastTake = -1;

    /// <summary>Not the same take twice in a row.</summary>
    internal SoundClip NextTake()
    {
        var take = Takes.Count == 1 ? 0 : Chance.Next(Takes.Count);
        if (take == LastTake && Takes.Count > 1) take = (take + 1) % Takes.Count;
        LastTake = take;
        return Takes[take];
    }

    internal float NextPitch() => LowestPitch + (HighestPitch - LowestPitch) * Chance.NextSingle();
}
