namespace Quellmarch.Units;

/// <summary>Enemies that arrive together and march in formation.</summary>
public sealed record SquadDefinition(SquadUnitDefinition[] unitDefinitions)
{
    public Vector2[] GetFormation() => [.. unitDefinitions.Select(unit => unit.unitFormation)];
}

/// <summary>One of these enemies, and its place in the formation.</summary>
public readonly record struct SquadUnitDefinition(string unitName, Vector2 unitFormation);
