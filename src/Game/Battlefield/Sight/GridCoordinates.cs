namespace Quellmarch.Battlefield;

/// <summary>Column and row of a cell.</summary>
public readonly record struct GridCoordinates(int i, int j);
