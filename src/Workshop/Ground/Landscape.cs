using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Something that grows in patches, the number of patches per screen, and the color of the soil there.</summary>
internal sealed record Growth(string Kind, uint Soil, int Patches);

/// <summary>A place as a share of the picture's width and height, from the upper left corner, and a size.</summary>
internal readonly record struct Spot(float X, float Y, float Size);

/// <summary>How a planet looks: its colors, its walls, and what is on the ground.</summary>
internal abstract class Landscape
{
    public required Tone Floor { get; init; }

    public required Tone Road { get; init; }

    public required Tone Wall { get; init; }

    /// <summary>The ground above the walls.</summary>
    public required Tone High { get; init; }

    /// <summary>The lit edge where the floor ends toward us.</summary>
    public required uint Edge { get; init; }

    /// <summary>How much the corners of the map are rounded.</summary>
    public float Rounding { get; init; } = 40;

    public float WallHeight { get; init; } = 62;

    /// <summary>The width of one piece of wall, and how much the pieces differ.</summary>
    public float WallWidth { get; init; } = 58;

    public float Unevenness { get; init; } = .3f;

    /// <summary>Chasms have hanging walls like those around the floor.</summary>
    public bool HangingWalls { get; init; }

    /// <summary>How irregular the edge of a lane is.</summary>
    public float Ragged { get; init; }

    /// <summary>The length, in units, over which a lane that ends inside the map fades out; 0 if it was built to last.</summary>
    public float RoadEnd { get; init; } = 80;

    public Growth? Growth { get; init; }

    /// <summary>Null if the walls are built stone by stone.</summary>
    public Rock? Rock { get; init; }

    /// <summary>The one large thing that everyone remembers. It is where nobody walks.</summary>
    public Decoration? Landmark { get; init; }

    /// <summary>
    /// Where the landmark goes if there is room, for lands whose best place is known. Otherwise
    /// any large place near the center will do.
    /// </summary>
    public Spot? LandmarkSpot { get; init; }

    /// <summary>The landmark rises from a chasm, because that is where this land has room.</summary>
    public bool LandmarkInChasm { get; init; }

    /// <summary>The view at the bottom of a chasm, in shades of its color.</summary>
    public Action<SKCanvas, Land, Rough, uint>? Depth { get; init; }

    /// <summary>The water in the chasms, up to just below their edges; 0 if they are dry.</summary>
    public uint Water { get; init; }

    /// <summary>Patches fade out at their edges, because on snow any edge would be visible.</summary>
    public bool Soft { get; init; }

    /// <summary>How many clouds per screen darken the ground or let the sun through.</summary>
    public int Clouds { get; init; }

    /// <summary>The distance from one terrace to the next.</summary>
    public float Terrace { get; init; } = 96;

    /// <summary>Upright decorations along the edges and on the high ground.</summary>
    public required string[] Fringe { get; init; }

    /// <summary>Small flat things, and how many of them are on one screen (900 x 600 units).</summary>
    public required (string Kind, int Count)[] Scatter { get; init; }

    /// <summary>A decoration by name, in this land's own colors if it has any.</summary>
    public virtual Decoration Kind(string name) => Decorations.Of(name);

    public abstract void PaintFloor(SKCanvas canvas, Land land, Rough rough);

    /// <summary>Paints the land around the floor.</summary>
    public virtual void PaintHighGround(SKCanvas canvas, Land land, Rough rough)
    {
    }

    /// <summary>Paints the wear on one lane. <paramref name="taken"/> is the area of lanes that are already painted.</summary>
    public abstract void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken);

    /// <summary>Paints the curb around all lanes together.</summary>
    public virtual void PaintKerb(SKCanvas canvas, SKPath road)
    {
    }

    /// <summary>Builds one piece of wall above its base, for lands without <see cref="Rock"/>. The number counts the pieces.</summary>
    public virtual void BuildWall(SKCanvas canvas, SKPoint left, SKPoint right, float height, int number, Tone tone)
    {
    }

    /// <summary>Large soft patches that keep a plain from looking empty.</summary>
    protected internal void Patches(SKCanvas canvas, Land land, Rough rough, uint light, uint dark, int count, float alpha)
    {
        for (var i = Amount(Soft ? count / 5 : count, land); i > 0; i--)
        {
            if (Soft)
            {
                Glow(canvas, new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height)), rough.Between(110, 270), i % 2 == 0 ? light : dark,
                    alpha * 1.8f);
                continue;
            }
            using var patch = rough.Blob(rough.Between(0, land.Width), rough.Between(0, land.Height), rough.Between(50, 170), rough.Between(24, 76), 12, .25f);
            using var paint = Colour.Fill(i % 2 == 0 ? light : dark, alpha);
            canvas.DrawPath(patch, paint);
        }
    }

    /// <summary>An area of light or shade on the ground, without a visible edge.</summary>
    public static void Glow(SKCanvas canvas, SKPoint middle, float reach, uint colour, float alpha)
    {
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(1, .6f);
        SKColor[] colours = [Colour.Of(colour, alpha), Colour.Of(colour, alpha * .6f), Colour.Of(colour, 0)];
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), reach, colours, [0, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawCircle(0, 0, reach, paint);
        canvas.Restore();
    }

    /// <summary>Converts an amount per screen to one for the whole stage.</summary>
    public static int Amount(int count, Land land) => (int)(count * land.Width * land.Height / 540000) + 1;

    /// <summary>Repeats something along a line, off to its side, except where it would extend into the taken area.</summary>
    protected static void Along(SKPath line, float aside, float step, Action<SKPoint, SKPoint> draw, SKPath? taken = null, float reach = 0)
    {
        using var measure = new SKPathMeasure(line, false);
        do
        {
            for (var far = step / 2; far < measure.Length; far += step)
            {
                measure.GetPositionAndTangent(far, out var at, out var way);
                at = new SKPoint(at.X - way.Y * aside, at.Y + way.X * aside);
                var free = taken is null || !taken.Contains(at.X - way.Y * reach, at.Y + way.X * reach)
                    && !taken.Contains(at.X + way.Y * reach, at.Y - way.X * reach);
                if (free)
                    draw(at, way);
            }
        } while (measure.NextContour());
    }
}
