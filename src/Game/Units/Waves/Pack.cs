namespace Quellmarch.Units;

/// <summary>A small attack. Each time it is sent, chance picks one of its variations.</summary>
public sealed class Pack(string? name, List<PackVariation> packVariation)
{
    /// <summary>Of names in the fields and constants of a stage's director.</summary>
    public const string NameKind = "pack";

    /// <summary>By which waves call it, if it is one word with a capital letter.</summary>
    public string? name { get; } = name;
    public List<PackVariation> packVariation { get; } = packVariation;
}

/// <summary>Its waves come one after the other.</summary>
public sealed record PackVariation(List<Wave> gameWaves);
