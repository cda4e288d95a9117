using System.Globalization;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Icons;

/// <summary>
/// Draws icons from text: layers "tone shape numbers", separated by "|", from back to front; 0, 0 is the center.
/// <code>
/// disc x y radius          oval x y radiusX radiusY      box left top width height corner
/// star x y radius points inner     bar x y x y width     arc x y radius from sweep width     path SVG
/// </code>
/// " + " joins shapes under one outline; a "-" before the tone omits the outline. "glow x y radius" is light.
/// "at x y degrees scale" moves all layers after it.
/// </summary>
internal static class IconArt
{
    /// <summary>Icons are shown small, so their line is thicker than that of figures.</summary>
    private const float Bold = 1.7f;

    private static readonly Dictionary<char, Tone> tones = new()
    {
        ['w'] = new(0xdde5f6, 0xffffff, 0x98a5c9), // white
        ['s'] = new(0x6f7a9c, 0xa7b2d4, 0x454d69), // steel
        ['d'] = new(0x4a5068, 0x7f88a8, 0x30344a), // dark metal
        ['b'] = new(0x3f7fd0, 0x8fc4ff, 0x27508c), // blue
        ['a'] = new(0xffb340, 0xfff0c0, 0xd9801c), // amber
        ['y'] = new(0xd8a13a, 0xffe08a, 0x8c5f1c), // gold
        ['z'] = new(0xffe34d, 0xffffdc, 0xeaa52a), // yellow
        ['r'] = new(0xe0493a, 0xff9a8a, 0x98261f), // red
        ['g'] = new(0x6fd04a, 0xd0ff9a, 0x2f8f3a), // green
        ['v'] = new(0x8a52d6, 0xd9b0ff, 0x55309a), // violet
        ['c'] = new(0x6ff0ff, 0xd8fdff, 0x2fb4d8), // cyan
        ['i'] = new(0xbdeaff, 0xffffff, 0x6db8ec), // ice
        ['q'] = new(0x3fb8ae, 0xc4fff2, 0x23716f), // teal
        ['o'] = new(0x76864e, 0xb5c48a, 0x4a5632), // olive
        ['e'] = new(0x9f8263, 0xcdb08c, 0x745a45), // earth
        ['t'] = new(0xd29a70, 0xf6cda6, 0x93603f), // skin
        ['m'] = new(0x5d5868, 0x8d8797, 0x3d3947), // smoke
        ['k'] = new(Colour.Ink, 0x3a3f58, Colour.Ink),
    };

    public static void Draw(SKCanvas canvas, string art)
    {
        var place = SKMatrix.Identity;
        foreach (var layer in art.Split('|'))
        {
            var (tone, shape) = Cut(layer);
            if (tone == "at")
            {
                var n = Numbers(shape);
                place = SKMatrix.CreateTranslation(n[0], n[1]).PreConcat(SKMatrix.CreateRotationDegrees(n[2])).PreConcat(SKMatrix.CreateScale(n[3], n[3]));
            }
            else if (shape.StartsWith("glow ", StringComparison.Ordinal))
                Glow(canvas, Numbers(shape[5..]), place, tones[tone[^1]]);
            else
                Solid(canvas, shape, place, tones[tone[^1]], tone[0] != '-');
        }
    }

    /// <summary>Each layer has its full outline, so that it stands out from those behind it.</summary>
    private static void Solid(SKCanvas canvas, string shapes, SKMatrix place, Tone tone, bool outlined)
    {
        canvas.Save();
        canvas.Scale(Bold);
        Pencil.Draw(canvas, pencil =>
        {
            var path = shapes.Split(" + ").Select(Shape).Aggregate(Join);
            path.Transform(place);
            if (outlined)
                pencil.Part(path, tone);
            else
                pencil.Inlay(path, tone);
        }, 1 / Bold);
        canvas.Restore();
    }

    private static void Glow(SKCanvas canvas, float[] n, SKMatrix place, Tone tone)
    {
        var middle = place.MapPoint(n[0], n[1]);
        using var shader = SKShader.CreateRadialGradient(middle, n[2],
            [Colour.Of(tone.Light, .95f), Colour.Of(tone.Base, .5f), Colour.Of(tone.Base, 0)], [0, .4f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Blender = Additive.Blender, Shader = shader };
        canvas.DrawCircle(middle, n[2], light);
    }

    private static SKPath Shape(string text)
    {
        var (kind, rest) = Cut(text);
        if (kind == "path")
            return SKPath.ParseSvgPathData(rest) ?? throw new FormatException($"\"{rest}\" is no path.");
        var n = Numbers(rest);
        return kind switch
        {
            "disc" => Shapes.Oval(n[0], n[1], n[2], n[2]),
            "oval" => Shapes.Oval(n[0], n[1], n[2], n[3]),
            "box" => Shapes.Box(n[0] + n[2] / 2, n[1] + n[3] / 2, n[2], n[3], n[4]),
            "star" => Shapes.Star(n[0], n[1], n[2], (int)n[3], n[4]),
            "bar" => Stroked(path => { path.MoveTo(n[0], n[1]); path.LineTo(n[2], n[3]); }, n[4]),
            "arc" => Stroked(path => path.AddArc(new SKRect(n[0] - n[2], n[1] - n[2], n[0] + n[2], n[1] + n[2]), n[3], n[4]), n[5]),
            _ => throw new FormatException($"Icons have no shape \"{kind}\".")
        };
    }

    private static SKPath Stroked(Action<SKPathBuilder> draw, float width)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        using var path = builder.Detach();
        using var line = Colour.Line(0, width);
        return line.GetFillPath(path);
    }

    private static SKPath Join(SKPath one, SKPath other)
    {
        using (one)
        using (other)
            return one.Op(other, SKPathOp.Union);
    }

    private static (string Word, string Others) Cut(string text)
    {
        var blank = text.IndexOf(' ');
        return blank < 0 ? throw new FormatException($"\"{text}\" lacks its numbers.") : (text[..blank], text[(blank + 1)..]);
    }

    private static float[] Numbers(string text) => [.. text.Split(' ').Select(static n => float.Parse(n, CultureInfo.InvariantCulture))];
}
