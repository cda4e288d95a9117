using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>What grows in patches, how many of them a screen has, and the colour of the soil there.</summary>
internal sealed record Growth(string Kind, uint Soil, int Patches);

/// <summary>A place as a part of the picture's width and height, from the upper left corner, and a size.</summary>
internal readonly record struct Spot(float X, float Y, float Size);

/// <summary>How a planet looks: its colours, its walls, and what lies and grows there.</summary>
internal abstract class Landscape
{
    public required Tone Floor { get; init; }

    public required Tone Road { get; init; }

    public required Tone Wall { get; init; }

    /// <summary>The ground above the walls.</summary>
    public required Tone High { get; init; }

    /// <summary>The lit edge where the floor ends towards us.</summary>
    public required uint Edge { get; init; }

    /// <summary>How much the corners of the map are rounded.</summary>
    public float Rounding { get; init; } = 40;

    public float WallHeight { get; init; } = 62;

    /// <summary>The width of one piece of wall, and how much the pieces differ.</summary>
    public float WallWidth { get; init; } = 58;

    public float Unevenness { get; init; } = .3f;

    /// <summary>In chasms hang walls like those that stand around the floor.</summary>
    public bool HangingWalls { get; init; }

    /// <summary>How far the edge of a lane strays.</summary>
    public float Ragged { get; init; }

    /// <summary>Over how many units a lane that ends inside the map fades away; 0 where it was built to last.</summary>
    public float RoadEnd { get; init; } = 80;

    public Growth? Growth { get; init; }

    /// <summary>Null where the walls are built stone by stone.</summary>
    public Rock? Rock { get; init; }

    /// <summary>The one large thing that everybody remembers. It stands where nobody walks.</summary>
    public Decoration? Landmark { get; init; }

    /// <summary>Where it stands if there is room: for lands whose best place is known. Otherwise any large one near the middle does.</summary>
    public Spot? LandmarkSpot { get; init; }

    /// <summary>The landmark rises from a chasm: that is where such a land has room.</summary>
    public bool LandmarkInChasm { get; init; }

    /// <summary>What one sees at the bottom of a chasm, in shades of its colour.</summary>
    public Action<SKCanvas, Land, Rough, uint>? Depth { get; init; }

    /// <summary>Stands in the chasms up to just below their edges; 0 where they are dry.</summary>
    public uint Water { get; init; }

    /// <summary>Patches fade out, as on snow, where any edge would show.</summary>
    public bool Soft { get; init; }

    /// <summary>How many clouds darken a screen or let the sun through.</summary>
    public int Clouds { get; init; }

    /// <summary>From one terrace to the next.</summary>
    public float Terrace { get; init; } = 96;

    /// <summary>Standing decorations along the edges and on the high ground.</summary>
    public required string[] Fringe { get; init; }

    /// <summary>Small flat things, and how many lie on a screen (900 x 600 units).</summary>
    public required (string Kind, int Count)[] Scatter { get; init; }

    /// <summary>A decoration by its name, in the colours of this land if it has its own.</summary>
    public virtual Decoration Kind(string name) => Decorations.Of(name);

    public abstract void PaintFloor(SKCanvas canvas, Land land, Rough rough);

    /// <summary>What lies on the land around the floor.</summary>
    public virtual void PaintHighGround(SKCanvas canvas, Land land, Rough rough)
    {
    }

    /// <summary>The wear on one lane; what lies in <paramref name="taken"/> belongs to lanes already painted.</summary>
    public abstract void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken);

    /// <summary>What runs along the edge of all lanes together.</summary>
    public virtual void PaintKerb(SKCanvas canvas, SKPath road)
    {
    }

    /// <summary>One piece of wall over its foot, where the land has no <see cref="Rock"/>; number counts the pieces.</summary>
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

    /// <summary>A pool of light or shade on the ground, without an edge.</summary>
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

    /// <summary>Turns an amount for one screen into one for the whole stage.</summary>
    public static int Amount(int count, Land land) => (int)(count * land.Width * land.Height / 540000) + 1;

    /// <summary>Something repeated along a line, off to its side; left out where it would reach into what is taken.</summary>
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
