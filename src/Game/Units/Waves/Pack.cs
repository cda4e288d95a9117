namespace Quellmarch.Units;

/// <summary>A small attack. Each time it is sent, chance picks one of its variations.</summary>
public sealed class Pack(string? name, List<PackVariation> packVariation)
{
    public string? name { get; } = name;
    public List<PackVariation> packVariation { get; } = packVariation;
}

/// <summary>Its waves come one after the other.</summary>
public sealed record PackVariation(List<Wave> gameWaves);
