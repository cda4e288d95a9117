namespace Quellmarch.Developer;

/// <summary>A table of the page: attackers of one kind.</summary>
internal sealed record DamageSection(string Title, IReadOnlyList<DamageColumn> Columns);
