using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Sprites;

/// <summary>Shows one picture of a sheet at its object. Flips and scale only change the drawing, not the object's children.</summary>
public class Sprite : Renderer, ITinted, IFlipped, IScaled
{
    [Authored] private SpriteCollection? collection;
    [Authored] private int spriteIndex;
    [Authored] private Color color = Color.White;
    [Authored, PerUse] private Vector3 scale = Vector3.One;
    [Authored] private bool flipX;
    [Authored] private bool flipY;

    private SpriteDefinition? definition;
    private SpriteHandle? waiting; // shown once it accepts pictures again
    private bool takesPictures = true;

    /// <summary>Adds its light to whatever is below instead of covering it.</summary>
    public bool Additive;

    public SpriteCollection? Collection => collection;

    public int SpriteIndex => spriteIndex;

    /// <summary>The newest picture that it was given, even while it doesn't take pictures.</summary>
    public SpriteHandle Handle
    {
        get => waiting ?? new SpriteHandle(collection, spriteIndex);
        set => SetSprite(value.Spritesheet, value.SpriteIndex);
    }

    /// <summary>When off, it keeps its current picture. Switched on again, it shows the newest picture that it was given meanwhile.</summary>
    public bool TakesPictures
    {
        get => takesPictures;
        set
        {
            takesPictures = value;
            if (!value || waiting is not { } newest) return;
            waiting = null;
            Handle = newest;
        }
    }

    /// <summary>The picture that is shown; null while there is no sheet.</summary>
    public SpriteDefinition? Definition
    {
        get
        {
            // A copy only takes over the sheet and the index.
            if (definition == null && collection != null && (uint)spriteIndex < (uint)collection.Definitions.Count)
                definition = collection.Definitions[spriteIndex];
            return definition;
        }
    }

    public virtual Color Color { get => color; set => color = value; }

    /// <summary>Independent of the object's own scale; negative values mirror.</summary>
    public virtual Vector3 Scale { get => scale; set => scale = value; }

    public virtual bool FlipX { get => flipX; set => flipX = value; }

    public virtual bool FlipY { get => flipY; set => flipY = value; }

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    Color ITinted.Tint { get => Color; set => Color = value; }

    /// <summary>The painted area around the object's place, with the sprite's scale and flips.</summary>
    public Bounds LocalBounds => ToBounds(Definition?.Area ?? default);

    /// <summary>The same, including the picture's empty margins.</summary>
    public Bounds UntrimmedBounds => ToBounds(Definition?.FullArea ?? default);

    public override Rect WorldBounds
    {
        get
        {
            var matrix = Transform.ShownMatrix;
            if (Definition is not { } shown) return new Rect(matrix.M31, matrix.M32, 0, 0);
            var area = shown.Area;
            var size = DrawnScale;
            var center = Vector2.Transform(area.Center * size, matrix);
            var half = Vector2.Abs(area.Size * size) / 2;
            var reach = new Vector2(
                half.X * MathF.Abs(matrix.M11) + half.Y * MathF.Abs(matrix.M21),
                half.X * MathF.Abs(matrix.M12) + half.Y * MathF.Abs(matrix.M22));
            return new Rect(center.X - reach.X, center.Y - reach.Y, reach.X * 2, reach.Y * 2);
        }
    }

    private Vector2 DrawnScale => new(flipX ? -scale.X : scale.X, flipY ? -scale.Y : scale.Y);

    public void SetSprite(SpriteCollection? sheet, int index)
    {
        if (sheet != null && (uint)index >= (uint)sheet.Definitions.Count)
            throw new ArgumentOutOfRangeException(nameof(index), $"{sheet.Name} has no sprite {index}: it holds {sheet.Definitions.Count}.");
        if (!takesPictures)
        {
            waiting = new SpriteHandle(sheet, index);
            return;
        }
        (collection, spriteIndex) = (sheet, index);
        definition = sheet?.Definitions[index];
    }

    /// <summary>Shows a different sprite of the same sheet. False if there is none with that name.</summary>
    public bool SetSprite(string name)
    {
        var sheet = waiting?.Spritesheet ?? collection;
        var index = sheet?.IndexOf(name) ?? -1;
        if (index < 0) return false;
        SetSprite(sheet, index);
        return true;
    }

    protected internal override void Draw(DrawList list)
    {
        if (Definition is not { } shown || color.A <= 0) return;
        var matrix = Transform.ShownMatrix;
        var size = DrawnScale;
        var at = new Vector2(matrix.M31, matrix.M32);
        var right = new Vector2(matrix.M11, matrix.M12) * size.X;
        var up = new Vector2(matrix.M21, matrix.M22) * size.Y;
        var area = shown.Area;
        Vector2 a = at + right * area.X + up * area.Y, b = a + right * area.Width, d = a + up * area.Height;
        var uvs = shown.Uvs;
        var light = color.Premultiplied();
        if (Additive) light = light with { A = 0 };
        list.Quad(collection!.Texture, a, b, b + d - a, d, uvs[0], uvs[1], uvs[2], uvs[3], light);
    }

    private Bounds ToBounds(Rect area)
    {
        var size = DrawnScale;
        return new Bounds(new Vector3(area.Center * size, 0), new Vector3(Vector2.Abs(area.Size * size), 0));
    }
}
