namespace Quellmarch.Engine.Ground;

/// <summary>The kinds of ground, as bits to combine in a question: flying units ask with Walkable | Air.</summary>
public static class AreaMask
{
    /// <summary>The kind of ground that nobody may enter; it takes other ground away.</summary>
    public const int NotWalkable = 0;
    public const int Walkable = 1;
    public const int Air = 2;

    /// <summary>The bit of the kind with this name, as scenes write it.</summary>
    public static int Of(string name) => name switch
    {
        "Walkable" => Walkable,
        "Air" => Air,
        "Not Walkable" => NotWalkable,
        _ => throw new ArgumentException($"There is no kind of ground named \"{name}\": use \"Walkable\", \"Air\" or \"Not Walkable\".", nameof(name)),
    };
}
