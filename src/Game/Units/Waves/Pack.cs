namespace Quellmarch.Units;

/// <summary>A small attack. Each time it is sent, one of its variations is selected at random.</summary>
public sealed class Pack(string? name, List<PackVariation> packVariation)
{
    /// <summary>Marks fields and constants of a stage's director that contain the name of a pack.</summary>
    public const string NameKind = "pack";

    /// <summary>The name that waves use for it. It has to be one word with a capital letter.</summary>
    public string? name { get; } = name;
    public List<PackVariation> packVariation { get; } = packVariation;
}

/// <summary>Its waves follow one another.</summary>
public sealed record PackVariation(List<Wave> gameWaves);
