using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Treats two sprites as the same picture if they have the same corners in the same area of the texture.</summary>
public sealed class SpriteAliasComparer : IEqualityComparer<SpriteDefinition>
{
    public static readonly SpriteAliasComparer Instance = new();

    public bool Equals(SpriteDefinition? x, SpriteDefinition? y) =>
        ReferenceEquals(x, y)
        || x != null && y != null && x.Positions.AsSpan().SequenceEqual(y.Positions) && x.Uvs.AsSpan().SequenceEqual(y.Uvs);

    public int GetHashCode(SpriteDefinition definition)
    {
        var hash = 17;
        foreach (var p in definition.Positions) hash = (hash * 23 + (int)p.X) * 23 + (int)p.Y;
        foreach (var uv in definition.Uvs) hash = (hash * 23 + (int)uv.X) * 23 + (int)uv.Y;
        return hash;
    }
}
