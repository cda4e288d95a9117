using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Interface;

/// <summary>A sprite stretched over the object's rectangle; without a sprite, a plain color.</summary>
public sealed class Image : Graphic
{
    public SpriteHandle Sprite;

    public ImageKind Kind;

    /// <summary>For sliced images: how much of each side keeps its size, in units: left, bottom, right, top.</summary>
    public Vector4 Border;

    /// <summary>The visible share, 0 to 1. A filled image grows in its direction, a sliced one from the left.</summary>
    public float FillAmount = 1;

    public FillDirection FillDirection;

    /// <summary>Keeps the sprite's proportions, and centers it if the rectangle has different ones.</summary>
    public bool KeepsAspect;

    /// <summary>Shown in gray, for things that are locked or too expensive.</summary>
    public bool Greyed;

    private static readonly Material grey = new("Grey", Effect.Grey);

    /// <summary>The sprite that a button's current state shows instead.</summary>
    internal SpriteHandle StateSprite { get; set; }

    private SpriteHandle Shown => StateSprite.IsSet ? StateSprite : Sprite;

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (Sprite.IsSet) Rect.Size = Sprite.GetSpriteDefinition().FullArea.Size;
    }

    protected internal override void Draw(DrawList list, in Rect area, in Matrix3x2 place, Color color)
    {
        var sprite = Shown;
        var texture = sprite.Spritesheet?.Texture ?? Texture.White;
        var definition = sprite.IsSet ? sprite.GetSpriteDefinition() : null;
        if (Greyed) list.Material = grey;

        if (Kind == ImageKind.Sliced && FillAmount < 1) Cut(list, (area with { Width = area.Width * FillAmount }).Moved(place));

        var brush = new ImageBrush(list, texture, definition?.Uvs ?? ImageBrush.WholeTexture, place, color.Premultiplied());
        if (Kind == ImageKind.Sliced && definition != null)
        {
            brush.Slices(area, definition.Area.Size, Border);
            return;
        }

        var painted = definition == null ? area : PaintedArea(area, definition);
        if (Kind == ImageKind.Filled && FillAmount < 1) brush.Part(painted, FillDirection, FillAmount);
        else brush.Whole(painted);
    }

    private static void Cut(DrawList list, Rect shown) => list.Clip = list.Clip is { } outer ? outer.Shared(shown) : shown;

    /// <summary>Sheets leave out empty margins, but the rectangle stands for the sprite's full area.</summary>
    private Rect PaintedArea(in Rect area, SpriteDefinition definition)
    {
        var (full, inner) = (definition.FullArea, definition.Area);
        var scale = area.Size / full.Size;
        if (KeepsAspect) scale = new Vector2(Math.Min(scale.X, scale.Y));
        var corner = area.Center + (new Vector2(inner.X, inner.Y) - full.Center) * scale;
        return new Rect(corner.X, corner.Y, inner.Width * scale.X, inner.Height * scale.Y);
    }
}

public enum ImageKind
{
    Simple,
    Sliced,
    Filled,
}

/// <summary>Where a filled image begins, and in which direction it grows.</summary>
public enum FillDirection
{
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>Like the hand of a clock, starting at the top.</summary>
    Clockwise,
    CounterClockwise,
}
