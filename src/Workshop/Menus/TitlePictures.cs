using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The title: an evening on the first planet, in layers that lie at different distances, and the name of the game.</summary>
public sealed class TitlePictures : IPictureSource
{
    private const string Sheet = "title";
    private const int Half = 1300; // the land is drawn in two halves: a sheet is only so wide
    private const int LandHeight = 520;

    private static readonly SKColorFilter Dusk = SKColorFilter.CreateLighting(Colour.Of(0xffdcd8), Colour.Of(0x140408));

    public IEnumerable<string> DrawsWith => ["Figures", "Structures", "Ground"];

    public IEnumerable<Picture> Pictures() =>
    [
        New("title_logo", 640, 190, static canvas => Logo(canvas, "Quellmarch", 118)),
        New("title_sky", 24, 900, Sky),
        New("title_stars", 1000, 420, Stars),
        New("title_sun", 560, 560, Sun),
        New("title_cloud", 190, 36, Cloud),
        New("title_ridge_1", Half, 220, static canvas => Shifted(canvas, Half / 2, Ridge)),
        New("title_ridge_2", Half, 220, static canvas => Shifted(canvas, -Half / 2, Ridge)),
        New("title_land_1", Half, LandHeight, static canvas => Shifted(canvas, Half / 2, Land)),
        New("title_land_2", Half, LandHeight, static canvas => Shifted(canvas, -Half / 2, Land)),
        New("title_ship", 260, 200, Ship),
        .. Enumerable.Range(1, 3).Select(static number => New($"title_marine_{number}", 260, 340,
            canvas => Lit(canvas, () => Cast.Figure(canvas, "army_marine", number == 2 ? "shoot" : "walk", number == 2 ? 1 : number * 2, 0, 0, 3.2f)))),
        New("title_hero", 420, 560, static canvas => Lit(canvas, () => Cast.Figure(canvas, "heroMarine", "shoot", 1, 0, 0, 4.2f))),
        New("title_flash", 220, 160, static canvas => Pencil.Draw(canvas, static pencil => pencil.Shot(-40, 0, 22, 0xffd060))),
        .. Enumerable.Range(1, 3).Select(static number => New($"title_bug_{number}", 320, 300,
            canvas => Lit(canvas,
                () => Cast.Figure(canvas, number == 2 ? "fellwright_fellplague" : "fellwright_vilerunner", "walk", number * 2, 0, 0, 2.6f, looksLeft: true)))),
        New("title_swarm", 760, 150, Swarm)
    ];

    public IEnumerable<Clip> Clips() => [];

    private static Picture New(string name, int width, int height, Action<SKCanvas> draw) => new(Sheet, name, width, height, draw);

    private static void Shifted(SKCanvas canvas, float by, Action<SKCanvas> draw)
    {
        canvas.Save();
        canvas.Translate(by, 0);
        draw(canvas);
        canvas.Restore();
    }

    /// <summary>In the light of the evening.</summary>
    private static void Lit(SKCanvas canvas, Action draw)
    {
        using var dusk = new SKPaint { ColorFilter = Dusk };
        canvas.SaveLayer(dusk);
        draw();
        canvas.Restore();
    }

    /// <summary>Golden letters in three bands, with a blue edge inside the ink.</summary>
    private static void Logo(SKCanvas canvas, string name, float size)
    {
        using var letters = Lettering.Outline(name, size);
        var box = letters.Bounds;
        canvas.Translate(-box.MidX, -box.MidY);
        using SKPaint ink = Colour.Line(Colour.Ink, size * .26f), edge = Colour.Line(0x3f7fd0, size * .13f), shade = Colour.Fill(Colour.Ink),
            body = Colour.Fill(0xffd26a), light = Colour.Fill(0xfff3c8), low = Colour.Fill(0xf0a23c);
        canvas.DrawPath(letters, ink);
        canvas.DrawPath(letters, edge);
        canvas.Save();
        canvas.Translate(0, size * .05f);
        canvas.DrawPath(letters, shade);
        canvas.Restore();
        canvas.DrawPath(letters, body);
        canvas.ClipPath(letters, antialias: true);
        canvas.DrawRect(SKRect.Create(box.Left, box.Top, box.Width, box.Height * .4f), light);
        canvas.DrawRect(SKRect.Create(box.Left, box.Top + box.Height * .68f, box.Width, box.Height), low);
    }

    /// <summary>A strip that is stretched over the whole width. Its upper part is seen when the view rises into the night.</summary>
    private static void Sky(SKCanvas canvas)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -450), new SKPoint(0, 450),
            [Colour.Of(0x10122e), Colour.Of(0x1d2050), Colour.Of(0x4a3478), Colour.Of(0xb9546e), Colour.Of(0xffae62)],
                [0, .5f, .68f, .87f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(-12, -450, 24, 900, paint);
    }

    private static void Stars(SKCanvas canvas)
    {
        var rough = new Rough(7);
        for (var i = 0; i < 130; i++)
        {
            float y = rough.Between(-208, 208), height = (208 - y) / 416; // fewer and paler near the horizon
            if (!rough.Chance(.25f + height * .75f))
                continue;
            using var star = Colour.Fill(Colour.White, .25f + .55f * height * rough.Next());
            canvas.DrawCircle(rough.Between(-496, 496), y, rough.Between(.7f, 1.9f), star);
        }
    }

    private static void Sun(SKCanvas canvas)
    {
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 280,
            [Colour.Of(0xffb060, .62f), Colour.Of(0xff8050, .2f), Colour.Of(0xff8050, 0)], [0, .5f, 1], SKShaderTileMode.Clamp);
        using SKPaint glow = new() { Shader = shader, Blender = Additive.Blender }, disc = Colour.Fill(0xfff0c0);
        canvas.DrawCircle(0, 0, 280, glow);
        canvas.DrawCircle(0, 0, 49, disc);
    }

    private static void Cloud(SKCanvas canvas)
    {
        using SKPaint under = Colour.Fill(0xd96f78, .47f), lit = Colour.Fill(0xf39a7c, .47f);
        canvas.DrawRoundRect(-86, -4, 172, 13, 6.5f, 6.5f, under);
        canvas.DrawRoundRect(-52, -14, 106, 14, 7, 7, lit);
    }

    /// <summary>Table mountains far away; both halves show parts of one line.</summary>
    private static void Ridge(SKCanvas canvas)
    {
        var rough = new Rough(12);
        using var builder = new SKPathBuilder();
        builder.MoveTo(-Half - 60, 140);
        for (float x = -Half - 60; x < Half;)
        {
            float wide = rough.Between(90, 210), high = rough.Between(30, 92), foot = rough.Between(18, 30);
            var near = MathF.Abs(x + wide / 2 - 90) < 230; // the sun sets where the land is low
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
        Edged(canvas, line, 0x6a3f70, 0xb0647e);
    }

    private static void Land(SKCanvas canvas)
    {
        const float top = -LandHeight / 2f + 90; // what stands near the edge rises above it
        using var ground = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M-1400,400 V{top + 10} C-1100,{top - 16} -800,{top + 22} -520,{top + 8} C-300,{top - 8} -160,{top + 18} 0,{top + 22} S260,{top + 34} 420,{top + 16} S900,{top - 20} 1400,{top + 8} V400Z"));
        Edged(canvas, ground, 0x6b4650, 0xd88a68);
        canvas.Save();
        canvas.ClipPath(ground, antialias: true);
        canvas.Translate(0, 9);
        canvas.ClipPath(ground, antialias: true);
        var rough = new Rough(21);
        for (var i = 0; i < 46; i++)
        {
            using var patch = rough.Blob(rough.Between(-1300, 1300), rough.Between(top + 40, 230), rough.Between(60, 190), rough.Between(14, 34), 12, .22f);
            using var soil = Colour.Fill(i % 2 == 0 ? 0x7d5358u : 0x5a3a48u, .4f);
            canvas.DrawPath(patch, soil);
        }
        using (var road = SKPath.ParseSvgPathData(FormattableString.Invariant($"M1400,{top + 44} C900,{top + 40} 500,{top + 52} 300,{top + 110} S60,{top + 250} -20,400")))
        using (SKPaint rut = Colour.Line(0x54363f, 72), way = Colour.Line(0x8a5f58, 61), worn = Colour.Line(0x966a60, 34, .6f))
        {
            canvas.DrawPath(road, rut);
            canvas.DrawPath(road, way);
            canvas.DrawPath(road, worn);
        }
        canvas.Restore();
        Lit(canvas, () =>
        {
            for (var i = 0; i < 90; i++)
                Cast.Scenery(canvas, "grass", rough.Between(-1290, 1290), rough.Between(top + 50, 210), 1.3f, i);
            foreach (var (kind, x, y, size) in (ReadOnlySpan<(string, float, float, float)>)
                [("rock", -430, 50, 1.15f), ("rocks", 505, 96, 1.2f), ("deadtree", -760, 40, 1.5f),
                    ("rock", -1010, 110, 1.4f), ("rocks", 820, 20, 1), ("deadtree", 1090, 90, 1.7f), ("rock", -620, 180, 1.3f)])
                Cast.Scenery(canvas, kind, x, top + 90 + y, size, (int)x);
        });
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -10), new SKPoint(0, 250),
            [Colour.Of(Colour.Ink, 0), Colour.Of(Colour.Ink, .82f)], SKShaderTileMode.Clamp);
        using var night = new SKPaint { Shader = shader, IsDither = true };
        canvas.DrawRect(-1400, -10, 2800, 300, night);
    }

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

    /// <summary>In the air, far above its shadow.</summary>
    private static void Ship(SKCanvas canvas)
    {
        canvas.ClipRect(new SKRect(-130, -100, 130, 42));
        Lit(canvas, () => Cast.Structure(canvas, "army_dropship", new Moment { Act = 1 }, 0, 60, .92f));
    }

    /// <summary>So many that nobody counts them.</summary>
    private static void Swarm(SKCanvas canvas)
    {
        using var far = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(Colour.Of(0x8a7098), Colour.Of(0x0c0410)) };
        canvas.SaveLayer(far);
        for (var i = 0; i < 26; i++)
            Cast.Figure(canvas, i % 4 == 0 ? "fellwright_fellplague" : "fellwright_vilerunner",
                "walk", i % 8, -340 + i * 53 % 680, 6 + i % 5 * 9, 1.3f + i % 5 * .12f, looksLeft: true);
        canvas.Restore();
    }
}
