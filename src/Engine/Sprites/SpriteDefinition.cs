using System.Numerics;

namespace Quellmarch.Engine.Sprites;

/// <summary>One picture of a sheet: its corners around the anchor, in units, and where they are in the texture.</summary>
public sealed class SpriteDefinition
{
    public SpriteDefinition(string name, Rect area, Rect fullArea, Vector2[] uvs)
    {
        (Name, Area, FullArea, Uvs) = (name, area, fullArea, uvs);
        Positions = [new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top), new(area.X, area.Top)];
    }

    public string Name { get; }

    /// <summary>The painted area.</summary>
    public Rect Area { get; }

    /// <summary>The area including the empty margins that the sheet leaves out.</summary>
    public Rect FullArea { get; }

    /// <summary>The corners, counterclockwise from the lower left.</summary>
    public Vector2[] Positions { get; }

    /// <summary>Each corner's point in the texture, counted from the upper left; 1 is the full size.</summary>
    public Vector2[] Uvs { get; }
}
