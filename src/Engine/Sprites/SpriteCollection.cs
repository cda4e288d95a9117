using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Sprites;

/// <summary>The sprites of one sheet, which share its texture.</summary>
public sealed class SpriteCollection : IAsset
{
    private Dictionary<string, int> indices;

    public SpriteCollection(string name, Texture texture, IReadOnlyList<SpriteDefinition> definitions)
    {
        (Name, Texture, Definitions) = (name, texture, definitions);
        indices = new Dictionary<string, int>(definitions.Count);
        for (var i = 0; i < definitions.Count; i++) indices.TryAdd(definitions[i].Name, i);
    }

    public string Name { get; }

    public Texture Texture { get; private set; }

    public IReadOnlyList<SpriteDefinition> Definitions { get; private set; }

    /// <summary>Builds the sprites that a sheet's text lists. The text's positions refer to a texture of this size.</summary>
    public static SpriteCollection FromSheet(string name, Texture texture, int width, int height, float pixelsPerUnit, IReadOnlyList<SheetEntry> entries)
    {
        var size = new Vector2(Math.Max(width, 1), Math.Max(height, 1));
        var definitions = new SpriteDefinition[entries.Count];
        for (var i = 0; i < definitions.Length; i++) definitions[i] = entries[i].ToDefinition(size, pixelsPerUnit);
        return new SpriteCollection(name, texture, definitions);
    }

    /// <summary>The first sprite with that name, or -1.</summary>
    public int IndexOf(string sprite) => indices.GetValueOrDefault(sprite, -1);

    /// <summary>Frees the texture. Sprites that still show it draw nothing.</summary>
    public void Unload() => Texture.Unload();

    /// <summary>Shows the sprites of the other collection from now on, also where code holds handles to this one.</summary>
    public void TakeOver(SpriteCollection other) => (Texture, Definitions, indices) = (other.Texture, other.Definitions, other.indices);

    public override string ToString() => Name;
}
