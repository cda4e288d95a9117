using Quellmarch.Workshop.Comics;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The land on the title screen: mountains in the distance, a plain where they fight, and a ledge right in front of us.</summary>
internal static class TitleLand
{
    public const int Half = 1500, Height = 520;

    private const float Top = -Height / 2f + 90; // things near the edge rise above it

    /// <summary>Table mountains in the distance. Both halves show parts of the same line.</summary>
    public static void Ridge(SKCanvas canvas)
    {
        Row(canvas, 31, 24, 1.25f, 0x8a4c74, 0xd07c84);
        Row(canvas, 12, 0, 1, 0x6a3f70, 0xb0647e);
    }

    private static void Row(SKCanvas canvas, int seed, float up, float size, uint body, uint rim)
    {
        var rough = new Rough(seed);
        using var builder = new SKPathBuilder();
        builder.MoveTo(-Half - 60, 140);
        for (float x = -Half - 60; x < Half;)
        {
            float wide = rough.Between(90, 210) * size, high = rough.Between(30, 92), foot = rough.Between(18, 30) - up;
            var near = MathF.Abs(x + wide / 2 + 90) < 230; // the sun sets where the land is low
            if (near)
                high *= .35f;
            builder.LineTo(x, foot);
            builder.LineTo(x + wide * .16f, foot - high * .8f);
            builder.LineTo(x + wide * .28f, foot - high);
            builder.LineTo(x + wide * .74f, foot - high);
            builder.LineTo(x + wide * .92f, foot - high * .3f);
            x += wide + rough.Between(20, 130);
        }

        builder.LineTo(Half + 200, 30);
        builder.LineTo(Half + 200, 140);
        builder.Close();
        using var line = builder.Detach();
        Edged(canvas, line, body, rim);
    }

    /// <summary><paramref name="lit"/> draws its action in evening light.</summary>
    public static void Draw(SKCanvas canvas, Action<Action> lit)
    {
        var rough = new Rough(21);
        using var plain = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M-1600,400 V{Top + 10} C-1100,{Top - 16} -800,{Top + 22} -520,{Top + 8} C-300,{Top - 8} -160,{Top + 18} 0,{Top + 22} ")
                + FormattableString.Invariant(
            $"S260,{Top + 34} 420,{Top + 16} S900,{Top - 20} 1600,{Top + 8} V400Z"));
        lit(() => Horizon(canvas));
        Edged(canvas, plain, 0x70485a, 0xf0a070);
        canvas.Save();
        canvas.ClipPath(plain, antialias: true);
        canvas.Translate(0, 9);
        canvas.ClipPath(plain, antialias: true);
        Sunlight(canvas);
        for (var i = 0; i < 70; i++)
        {
            float deep = rough.Next() * rough.Next(), y = Top + 20 + deep * 300; // flat and close together in the distance
            using var patch = rough.Blob(rough.Between(-1500, 1500), y, rough.Between(60, 150) * (.5f + deep), rough.Between(7, 12) * (.5f + deep * 3), 12,
                .22f);
            using var soil = Colour.Fill(i % 3 == 0 ? 0xa8685cu : i % 3 == 1 ? 0x7d5358u : 0x54364a, .42f);
            canvas.DrawPath(patch, soil);
        }
        Way(canvas);
        canvas.Restore();
        lit(() =>
        {
            for (var i = 0; i < 120; i++)
            {
                var deep = rough.Next();
                Cast.Scenery(canvas, "grass", rough.Between(-1490, 1490), Top + 40 + deep * 180, .7f + deep * .9f, i);
            }
            foreach (var (kind, x, y, size) in (ReadOnlySpan<(string, float, float, float)>)
                [("deadtree", -700, 40, 1.5f), ("rocks", -265, 44, .8f), ("rock", 90, 62, .7f), ("crater", 250, 150, 1), ("crater", -90, 170, .8f),
                    ("thorn", 350, 66, 1), ("deadtree", 690, 60, 1.7f), ("rocks", 820, 110, 1), ("rock", -1010, 110, 1.4f),
                    ("deadtree", 1290, 90, 1.7f), ("rock", -1330, 60, 1.1f), ("crater", -700, 130, 1), ("thorn", 1090, 60, 1.2f)])
                Cast.Scenery(canvas, kind, x, Top + y, size, (int)x);
        });
        Ledge(canvas, lit);
    }

    /// <summary>Our side on the left, theirs on the right.</summary>
    private static void Horizon(SKCanvas canvas)
    {
        foreach (var (name, x, size) in (ReadOnlySpan<(string, float, float)>)
            [("army_watchtower", -560, .8f), ("army_refinery_small", -640, .62f), ("army_structure_satcom", -1180, .7f), ("army_refinery_small", -1010, .7f),
                ("fellwright_spawner", 610, .6f), ("fellwright_main_nest", 1120, .6f), ("fellwright_spawner", 1330, .7f)])
            Cast.Structure(canvas, name, new Moment { Act = 1 }, x, Top + 18, size);
    }

    private static void Sunlight(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(-90, Top + 10);
        canvas.Scale(1, .3f);
        using var shader = SKShader.CreateRadialGradient(default, 780,
            [Colour.Of(0xffa860, .62f), Colour.Of(0xe07058, .3f), Colour.Of(0xe07058, 0)], [0, .4f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawCircle(0, 0, 780, light);
        canvas.Restore();
    }

    /// <summary>The road on which they come: narrow in the distance, wide in front of us.</summary>
    private static void Way(SKCanvas canvas)
    {
        using var road = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M820,{Top + 18} C600,{Top + 34} 330,{Top + 44} 230,{Top + 84} C120,{Top + 130} 60,{Top + 190} -60,{Top + 330} ") + FormattableString.Invariant(
            $"L190,{Top + 330} C240,{Top + 200} 300,{Top + 140} 400,{Top + 96} C500,{Top + 56} 700,{Top + 40} 900,{Top + 24}Z"));
        using SKPaint rut = Colour.Line(0x54363f, 8, .7f), dust = Colour.Fill(0xa06c62, .8f), worn = Colour.Fill(0xb8826c, .4f);
        canvas.DrawPath(road, rut);
        canvas.DrawPath(road, dust);
        canvas.Save();
        canvas.ClipPath(road, antialias: true);
        canvas.Translate(18, 4);
        canvas.DrawPath(road, worn);
        canvas.Restore();
    }

    /// <summary>Where the rangers rest. It ends below the buttons.</summary>
    private static void Ledge(SKCanvas canvas, Action<Action> lit)
    {
        using var ledge = SKPath.ParseSvgPathData(
            "M-1600,400 V66 C-1300,50 -1000,84 -800,64 S-520,52 -420,66 S-240,92 -120,112 S130,118 240,98 S420,60 560,66 S900,88 1100,60 S1400,70 1600,58 V400Z");
        Edged(canvas, ledge, 0x4c3146, 0xe08e6c);
        canvas.Save();
        canvas.ClipPath(ledge, antialias: true);
        var rough = new Rough(5);
        for (var i = 0; i < 46; i++)
        {
            using var patch = rough.Blob(rough.Between(-1500, 1500), rough.Between(110, 250), rough.Between(60, 170), rough.Between(8, 20), 12, .22f);
            using var soil = Colour.Fill(i % 2 == 0 ? 0x6d4652u : 0x3a2438u, .5f);
            canvas.DrawPath(patch, soil);
        }
        canvas.Restore();
        lit(() =>
        {
            for (var i = 0; i < 60; i++)
                Cast.Scenery(canvas, "grass", rough.Between(-1490, 1490), rough.Between(104, 220), rough.Between(1.5f, 2.3f), i);
            foreach (var (kind, x, y, size) in (ReadOnlySpan<(string, float, float, float)>)
                [("rocks", -640, 100, 1.6f), ("rock", 600, 120, 1.7f), ("rocks", 960, 110, 1.7f), ("rock", -980, 130, 1.9f), ("deadtree", -1180, 120, 2.6f),
                    ("thorn", 1180, 120, 2), ("rock", 1380, 140, 2), ("rocks", -1420, 150, 2)])
                Cast.Scenery(canvas, kind, x, y, size, (int)x);
            Crystals(canvas, 268, 128, 1);
            Crystals(canvas, 560, 150, 1.5f);
            Crystals(canvas, -590, 150, 1.25f);
            Crystals(canvas, -860, 140, 1.4f);
            Crystals(canvas, 1080, 150, 1.5f);
            Campers.Cable(canvas, "M-380,146 C-300,186 -230,150 -150,176 S20,196 100,170 S240,190 352,138", 0xd8a13a);
        });
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, 130), new SKPoint(0, 260),
            [Colour.Of(Colour.Ink, 0), Colour.Of(Colour.Ink, .6f)], SKShaderTileMode.Clamp);
        using var night = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(-1600, 130, 3200, 300, night);
    }

    /// <summary>The crystals: everything is about them.</summary>
    private static void Crystals(SKCanvas canvas, float x, float y, float size) => Pencil.Draw(canvas, pencil =>
    {
        pencil.Halo(x, y - 16 * size, 70 * size, Tones.Cyan, .5f);
        pencil.Gem(x - 16 * size, y + 2, 11 * size, 27 * size, Tones.Aqua, -12);
        pencil.Gem(x + 17 * size, y + 2, 12 * size, 31 * size, Tones.Aqua, 11);
        pencil.Gem(x, y + 5, 16 * size, 50 * size, Tones.Aqua, 2);
    });

    /// <summary>A land with an ink line and a lit rim.</summary>
    private static void Edged(SKCanvas canvas, SKPath land, uint body, uint rim)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 5.5f), lit = Colour.Fill(rim), fill = Colour.Fill(body);
        canvas.DrawPath(land, ink);
        canvas.DrawPath(land, lit);
        canvas.Save();
        canvas.ClipPath(land, antialias: true);
        canvas.Translate(-4, 9);
        canvas.DrawPath(land, fill);
        canvas.Restore();
    }
}
