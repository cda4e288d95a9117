namespace Quellmarch.Engine.Sound;

/// <summary>A sound that is played by name: one of several takes, slightly different each time.</summary>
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

    /// <summary>No more than this many voices play at the same time.</summary>
    public int MostVoices { get; init; } = 8;

    /// <summary>The volume of all groups on the same bus changes together.</summary>
    public string Bus { get; init; } = "";

    /// <summary>Its sounds continue while the game is paused.</summary>
    public bool IgnoresPause { get; set; }

    // Not the game's random generator, because sound must not affect the game.
    private static readonly Random chance = new(1);

    internal SoundBus BusInUse = new();
    internal int Playing;
    internal double LastStart = double.NegativeInfinity;
    internal int LastTake = -1;

    /// <summary>Never the same take twice in a row.</summary>
    internal SoundClip NextTake()
    {
        var take = Takes.Count == 1 ? 0 : chance.Next(Takes.Count);
        if (take == LastTake && Takes.Count > 1) take = (take + 1) % Takes.Count;
        LastTake = take;
        return Takes[take];
    }

    internal float NextPitch() => LowestPitch + (HighestPitch - LowestPitch) * chance.NextSingle();
}
