namespace Quellmarch.Battlefield;

/// <summary>The column and row of a cell.</summary>
public readonly record struct GridCoordinates(int i, int j);
