using System.Numerics;
using Quellmarch.Meta;

namespace Quellmarch.Workshop.Ground;

/// <summary>The source of a stage's ground picture: the same outlines that units walk on. All places are in game coordinates, y up.</summary>
public sealed record GroundPlan(Planet Planet, Vector2 Low, Vector2 High)
{
    /// <summary>Where units walk. Outlines may overlap.</summary>
    public IReadOnlyList<Vector2[]> Walkable { get; init; } = [];

    /// <summary>High ground and blocks inside the walkable outlines.</summary>
    public IReadOnlyList<Vector2[]> Blocked { get; init; } = [];

    /// <summary>Drops between the walkable outlines.</summary>
    public IReadOnlyList<Vector2[]> Chasms { get; init; } = [];

    public IReadOnlyList<Lane> Lanes { get; init; } = [];

    /// <summary>Craters, ponds, cables: see <see cref="Decorations"/>. Upright ones are sprites in the scene and aren't painted.</summary>
    public IReadOnlyList<Mark> Marks { get; init; } = [];

    /// <summary>See <see cref="Looks"/>.</summary>
    public string Look { get; init; } = "";

    public int Seed { get; init; } = 1;

    public Vector2 Size => High - Low;

    public bool IsWalkable(Vector2 place) => Walkable.Any(area => Contains(area, place)) && !Blocked.Any(area => Contains(area, place));

    /// <summary>A text that differs whenever the picture might.</summary>
    public string Describe() => FormattableString.Invariant($"{Planet} {Look} {Low} {High} {Seed} {Outlines(Walkable)} without {Outlines(Blocked)} over {Outlines(Chasms)}")
        + string.Concat(Lanes.Select(static lane => FormattableString.Invariant($" lane {lane.Width} {string.Join(' ', lane.Points)}")))
        + string.Concat(Marks.Select(static mark => FormattableString.Invariant($" {mark.Kind} {mark.Place} {mark.Size}")));

    private static bool Contains(Vector2[] area, Vector2 place) => Engine.Ground.Outlines.Contains([.. area], place);

    private static string Outlines(IEnumerable<Vector2[]> all) => string.Join(';', all.Select(static one => string.Join(' ', one)));
}

/// <summary>A worn path. The road curves toward the points between its ends.</summary>
public sealed record Lane(float Width, IReadOnlyList<Vector2> Points);

/// <summary>A decoration at a place.</summary>
public readonly record struct Mark(string Kind, Vector2 Place, float Size = 1);
