using Quellmarch.Workshop.Comics;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The title screen: an evening among the three planets, in layers at different distances, and the name of the game.</summary>
public sealed class TitlePictures : IPictureSource
{
    private const string Sheet = "title";
    private const int Half = TitleLand.Half; // a sheet's width is limited, so the land is drawn in two halves

    private static readonly SKColorFilter dusk = SKColorFilter.CreateLighting(Colour.Of(0xffdcd8), Colour.Of(0x140408));
    private static readonly SKColorFilter haze = SKColorFilter.CreateLighting(Colour.Of(0xd0c0d4), Colour.Of(0x28182c));

    private static readonly SKColorFilter shadow = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, .1f, 0, 0, 0, 0, .05f, 0, 0, 0, 0, .14f, 0, 0, 0, .34f, 0]);

    /// <summary>The figures in the evening scene, and the moment of their motion. The scene determines where they are.</summary>
    private static readonly Fighter[] fighters =
    [
        new("marine", "heroMarine", "shoot", 1, 4.4f), new("mecha", "hero_mecha", "attack", 4, 2.9f),
        new("gunslinger", "hero_gunslinger", "throw", 5, 3.5f), new("paragon", "hero_paragon", "attack", 5, 3.6f), new("salva", "hero_power_girl", "shoot", 5, 3.2f), new("duzevu", "hero_duzevu", "hover", 2, 2.1f) { Flies = true },
        new("rizerar", "hero_rizerar", "Spit", 2, 3), new("shatra", "hero_shatra", "throw", 4, 3.3f), new("zudarud", "hero_zudarud", "call_dragons", 5, 3.3f),
        new("dirad", "hero_drdirad", "launch", 6, 3.2f), new("sparas", "hero_sparas", "fire", 1, 3.2f), new("tank", "hero_tank", "idle", 0, 3),
        new("ranger", "army_marine", "shoot", 1, 3.1f),
        new("crusher", "fellwright_grimcrusher", "walk", 2, 3.2f, true), new("bomber", "fellwright_direbomber", "walk", 4, 2.6f, true),
        new("runner", "fellwright_vilerunner", "attack", 2, 3.1f, true), new("runner_2", "fellwright_vilerunner", "walk", 5, 2.7f, true),
        new("plague", "fellwright_fellplague", "shoot", 1, 2.7f, true), new("grub", "fellwright_hammergrub", "attack", 3, 2.9f, true),
        new("mother", "fellwright_blight_mother", "walk", 2, 1.7f, true) { Flies = true }, new("larva", "fellwright_larva", "attack", 4, 2.1f, true),
        new("thief", "fellwright_vilerunner", "walk", 3, 3.7f, true)
    ];

    public IEnumerable<string> DrawsWith => ["Figures", "Structures", "Ground", "Comics"];

    public IEnumerable<Picture> Pictures() =>
    [
        New("title_logo", 640, 190, static canvas => Logo(canvas, "Quellmarch", 118)),
        New("title_sky", 24, 900, Sky),
        New("title_stars", 1000, 420, Stars),
        New("title_sun", 560, 560, Sun),
        New("title_sienna", 540, 540, static canvas => Planet(canvas, PlanetPictures.Sienna, 1.32f)),
        New("title_tessera", 200, 200, static canvas => Planet(canvas, PlanetPictures.Tessera, .4f)),
        New("title_borealis", 260, 260, static canvas => Planet(canvas, PlanetPictures.Borealis, .56f)),
        New("title_borealis_green", 260, 260, static canvas => Planet(canvas, PlanetPictures.GreenAgain, .56f)),
        New("title_cloud", 190, 36, Cloud),
        New("title_ridge_1", Half, 220, static canvas => Shifted(canvas, Half / 2, TitleLand.Ridge)),
        New("title_ridge_2", Half, 220, static canvas => Shifted(canvas, -Half / 2, TitleLand.Ridge)),
        New("title_land_1", Half, TitleLand.Height, static canvas => Shifted(canvas, Half / 2, Land)),
        New("title_land_2", Half, TitleLand.Height, static canvas => Shifted(canvas, -Half / 2, Land)),
        New("title_ship", 260, 200, Ship),
        New("title_rest", 440, 480, Rest),
        New("title_flash", 220, 160, static canvas => Pencil.Draw(canvas, static pencil => pencil.Shot(-40, 0, 22, 0xffd060))),
        New("title_spark", 120, 120, static canvas => Pencil.Draw(canvas, static pencil => pencil.Burst(0, 0, 17, 0x8ce8ff))),
        New("title_swarm", 760, 150, Swarm),
        .. fighters.Select(static one => New($"title_{one.Name}", 720, 680,
            canvas => Stand(canvas, one)))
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

    private static void Land(SKCanvas canvas) => TitleLand.Draw(canvas, draw => Lit(canvas, draw));

    /// <summary>Draws in evening light.</summary>
    private static void Lit(SKCanvas canvas, Action draw) => Through(canvas, dusk, draw);

    private static void Through(SKCanvas canvas, SKColorFilter light, Action draw)
    {
        using var paint = new SKPaint { ColorFilter = light };
        canvas.SaveLayer(paint);
        draw();
        canvas.Restore();
    }

    private static void Rest(SKCanvas canvas)
    {
        canvas.Scale(.86f);
        Lit(canvas, () => Campers.Rest(canvas, 0, 0, sip: 1));
    }

    /// <summary>In front of the low sun, so that the shadow falls toward us.</summary>
    private static void Stand(SKCanvas canvas, Fighter one)
    {
        if (!one.Flies)
        {
            canvas.Save();
            canvas.Concat(new SKMatrix(1, one.LooksLeft ? -.4f : .4f, 0, 0, -.42f, 0, 0, 0, 1));
            Through(canvas, shadow, Draw);
            canvas.Restore();
        }
        Lit(canvas, Draw);

        void Draw()
        {
            if (one.Motion == "idle") Cast.AtEase(canvas, one.Figure, 0, 0, one.Size, one.LooksLeft);
            else Cast.Figure(canvas, one.Figure, one.Motion, one.Drawing, 0, 0, one.Size, one.LooksLeft);
        }
    }

    /// <summary>Drawn at its distance, with the evening haze in between.</summary>
    private static void Planet(SKCanvas canvas, Action<SKCanvas> draw, float size)
    {
        canvas.Scale(size);
        Through(canvas, haze, () => draw(canvas));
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

    /// <summary>A strip that is stretched over the whole width. Its upper part is visible when the view rises into the night.</summary>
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
        canvas.DrawCircle(0, 0, 66, disc);
    }

    private static void Cloud(SKCanvas canvas)
    {
        using SKPaint under = Colour.Fill(0xd96f78, .47f), lit = Colour.Fill(0xf39a7c, .47f);
        canvas.DrawRoundRect(-86, -4, 172, 13, 6.5f, 6.5f, under);
        canvas.DrawRoundRect(-52, -14, 106, 14, 7, 7, lit);
    }

    /// <summary>In the air, far above its shadow.</summary>
    private static void Ship(SKCanvas canvas)
    {
        canvas.ClipRect(new SKRect(-130, -100, 130, 42));
        Lit(canvas, () => Cast.Structure(canvas, "army_dropship", new Moment { Act = 1 }, 0, 60, .92f));
    }

    /// <summary>More than anyone would count.</summary>
    private static void Swarm(SKCanvas canvas)
    {
        using var far = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(Colour.Of(0x8a7098), Colour.Of(0x0c0410)) };
        canvas.SaveLayer(far);
        for (var i = 0; i < 26; i++)
            Cast.Figure(canvas, i % 4 == 0 ? "fellwright_fellplague" : "fellwright_vilerunner",
                "walk", i % 8, -340 + i * 53 % 680, 6 + i % 5 * 9, 1.3f + i % 5 * .12f, looksLeft: true);
        canvas.Restore();
    }

    private sealed record Fighter(string Name, string Figure, string Motion, int Drawing, float Size, bool LooksLeft = false)
    {
        public bool Flies { get; init; }
    }
}
