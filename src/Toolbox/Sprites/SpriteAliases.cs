using System.Globalization;
using System.Text;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>
/// Finds sprites of a sheet that show the same picture under different names. Unlike <c>SpriteAliasComparer</c>, this forgives rounding errors.
/// </summary>
public static class SpriteAliases
{
    private const float SamePointWithin = 1e-10f; // squared

    /// <summary>Whether both show the same area of the texture.</summary>
    public static bool IsTexturePackedAlias(this SpriteDefinition definition, SpriteDefinition other) =>
        AreClose(definition.Positions, other.Positions) && AreClose(definition.Uvs, other.Uvs);

    /// <summary>The first of the definitions that shows the same picture; null if there is none.</summary>
    public static SpriteDefinition? GetOriginalDefinitionForAlias(this IEnumerable<SpriteDefinition> definitions, SpriteDefinition definition) =>
        definitions.FirstOrDefault(other => other.IsTexturePackedAlias(definition));

    /// <summary>A text that is equal for sprites with the same corners in the same area of the texture.</summary>
    public static string GetSpriteKeyForAlias(this SpriteDefinition definition)
    {
        var key = new StringBuilder();
        foreach (var corner in definition.Positions) key.Append(CultureInfo.InvariantCulture, $"{corner.X}_{corner.Y}-");
        key.Append('|');
        foreach (var uv in definition.Uvs) key.Append(CultureInfo.InvariantCulture, $"{uv.X}_{uv.Y}-");
        return key.ToString();
    }

    private static bool AreClose(Vector2[] a, Vector2[] b)
    {
        if (a.Length != b.Length) return false;
        for (var i = 0; i < a.Length; i++)
            if (Vector2.DistanceSquared(a[i], b[i]) >= SamePointWithin) return false;
        return true;
    }
}
