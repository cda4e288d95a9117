using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>The beginning: an evening, a darkness, a swarm, and a seat that is still free.</summary>
internal static class IntroComic
{
    private const float Horizon = 300;

    private static readonly SKColorFilter evening = SKColorFilter.CreateLighting(Colour.Of(0xffdcd8), Colour.Of(0x140408));
    private static readonly SKColorFilter darkness = SKColorFilter.CreateLighting(Colour.Of(0x4a5a92), Colour.Of(0x04081c));
    private static readonly SKColorFilter dust = SKColorFilter.CreateLighting(Colour.Of(0xd8a8e8), Colour.Of(0x180828));

    public static Action<SKCanvas>[] Panels { get; } = [Peace, LightsOut, Swarm, FreeSeat];

    /// <summary>Two soldiers, one coffee machine, and all the light that it needs.</summary>
    private static void Peace(SKCanvas canvas) => Evening(canvas, static _ => { });

    /// <summary>The place where everything begins and ends, with whoever else has come.</summary>
    public static void Evening(SKCanvas canvas, Action<SKCanvas> guests)
    {
        Backdrop.Sky(canvas, [0x10122e, 0x2a2560, 0x6a3f80, 0xd9627a, 0xffb066], [0, .4f, .62f, .84f, 1], Horizon);
        Backdrop.Stars(canvas, 70, Horizon * .6f);
        Backdrop.Sun(canvas, 580, Horizon - 8, 34, 0xffb060); // right behind the coffee machine
        Backdrop.Mesas(canvas, Horizon, 0x6a3f70, 0xb0647e, seed: 4);
        Backdrop.Land(canvas, Horizon, 0x7d5058, 0xd88a68, seed: 21);
        Backdrop.Lit(canvas, evening, () => Camp(canvas));
        Crystals(canvas, areLit: true);
        Backdrop.Lit(canvas, evening, () =>
        {
            guests(canvas);
            Campers.Draw(canvas, sip: 0);
        });
        Backdrop.Vignette(canvas);
    }

    /// <summary>The same place. The cups stop halfway, and the dark has eyes.</summary>
    private static void LightsOut(SKCanvas canvas) => Night(canvas, areCrystalsLit: false, Eyes);

    public static void Night(SKCanvas canvas, bool areCrystalsLit, Action<SKCanvas> behind)
    {
        Backdrop.Sky(canvas, [0x05060f, 0x0c1028, 0x161b3e, 0x232850], [0, .45f, .8f, 1], Horizon);
        Backdrop.Stars(canvas, 110, Horizon * .8f);
        Backdrop.Mesas(canvas, Horizon, 0x10132c, 0x1d2446, seed: 4);
        Backdrop.Land(canvas, Horizon, 0x171a34, 0x2a3058, seed: 21);
        behind(canvas);
        Backdrop.Lit(canvas, darkness, () =>
        {
            Camp(canvas);
            if (!areCrystalsLit) Crystals(canvas, areLit: false);
            Campers.Draw(canvas, sip: 1);
        });
        if (areCrystalsLit) Crystals(canvas, areLit: true);
        Backdrop.Vignette(canvas);
    }

    /// <summary>Purple to the horizon. One of the two saves his cup. Nobody looks at the red beam.</summary>
    private static void Swarm(SKCanvas canvas)
    {
        Backdrop.Sky(canvas, [0x1a1030, 0x3c2160, 0x7a3a7c, 0xb9607e], [0, .4f, .75f, 1], Horizon - 60);
        Ray(canvas, 676, Horizon - 58);
        Backdrop.Mesas(canvas, Horizon - 60, 0x4b2a62, 0x7c4a80, seed: 9);
        Backdrop.Land(canvas, Horizon - 60, 0x5a3456, 0x8c5470, seed: 23);
        Backdrop.Lit(canvas, dust, () =>
        {
            var rough = new Rough(5);
            var swarm = Enumerable.Range(0, 320)
                .Select(_ => (Nearness: rough.Next() * rough.Next(), Place: rough.Next(), Kind: rough.Pick(6), Drawing: rough.Pick(8)));
            var hasRefinery = false;
            foreach (var (nearness, place, kind, drawing) in swarm.OrderBy(static bug => bug.Nearness))
            {
                if (!hasRefinery && nearness > .13f)
                {
                    Cast.Structure(canvas, "army_refinery_small", new Moment { Act = 1 }, 610, 306, 1.5f);
                    hasRefinery = true;
                }
                float front = 190 + nearness * 190, x = front + place * (Backdrop.Right + 40 - front);
                Cast.Figure(canvas, kind == 0 ? "fellwright_fellplague" : "fellwright_vilerunner", "walk", drawing,
                    x, Horizon - 44 + nearness * 225, .42f + nearness * 1.7f, looksLeft: true);
            }
        });
        Backdrop.Lit(canvas, dust, () =>
        {
            Campers.Run(canvas, 250, 418, .86f, savesCup: false);
            Campers.Run(canvas, 116, 440, 1, savesCup: true);
        });
        Backdrop.Vignette(canvas);
    }

    /// <summary>Seen from inside the ship that carries everyone who was awake.</summary>
    private static void FreeSeat(SKCanvas canvas)
    {
        Backdrop.Sky(canvas, [0x2a3a78, 0x6a6aa8, 0xe89a8a, 0xffd9a0], [0, .45f, .8f, 1], Horizon - 30);
        Backdrop.Sun(canvas, 470, Horizon - 34, 26, 0xffd090);
        Backdrop.Mesas(canvas, Horizon - 30, 0x3a3560, 0x6a5a80, seed: 13);
        Backdrop.Land(canvas, Horizon - 30, 0x1d1a38, 0x4a3a58, seed: 31);
        Hatch(canvas);
        Seats(canvas);
        Backdrop.Lit(canvas, evening, () =>
        {
            Cast.AtEase(canvas, "army_marine", 262, 424, 3, stand: Campers.Shouldered);
            Cast.AtEase(canvas, "army_marine", 356, 412, 2.9f, stand: Campers.Ready);
            Cast.AtEase(canvas, "army_marine", 630, 420, 3, looksLeft: true, stand: Campers.Watching);
            Cast.AtEase(canvas, "heroMarine", 490, 430, 3.7f);
            Cast.AtEase(canvas, "hero_mecha", -220, 430, 3);
            Cast.AtEase(canvas, "hero_gunslinger", -60, 440, 3.2f);
            Cast.AtEase(canvas, "hero_drdirad", 1010, 430, 3.1f, looksLeft: true);
            Cast.AtEase(canvas, "hero_paragon", 1190, 440, 3.3f, looksLeft: true);
        });
        Backdrop.Vignette(canvas);
    }

    private static void Camp(SKCanvas canvas)
    {
        foreach (var (kind, x, y, size) in (ReadOnlySpan<(string, float, float, float)>)
            [("deadtree", 818, 330, 1.6f), ("rock", 90, 352, 1.3f), ("rocks", -90, 410, 1.6f), ("deadtree", -420, 350, 2),
                ("rocks", 1010, 400, 1.7f), ("rock", 1300, 360, 1.6f)])
            Cast.Scenery(canvas, kind, x, y, size, (int)x);
        Cast.Structure(canvas, "army_refinery_small", new Moment { Act = 1 }, 236, 352, .95f);
        Cast.Structure(canvas, "army_watchtower", new Moment(), -230, 356, 1.2f);
        Cast.Structure(canvas, "army_dropship", new Moment(), 1160, 380, 1.2f);
    }

    private static void Crystals(SKCanvas canvas, bool areLit)
    {
        foreach (var (x, y, height) in (ReadOnlySpan<(float, float, float)>)[(168, 368, 30), (190, 376, 22), (292, 372, 32), (314, 364, 20), (148, 374, 16)])
            Pencil.Draw(canvas, pencil =>
            {
                if (areLit) pencil.Glow(x, y - height / 2, height * 1.5f, Tones.Cyan, .5f);
                pencil.Gem(x, y, height * .55f, height, areLit ? Tones.Aqua : Tones.Steel, x < 230 ? -4 : 4);
            });
    }

    private static void Eyes(SKCanvas canvas)
    {
        var rough = new Rough(77);
        for (var i = 0; i < 480; i++)
        {
            var near = rough.Next();
            float x = rough.Between(Backdrop.Left, Backdrop.Right), y = Horizon + 4 + near * near * 96, size = .9f + near * 2.3f;
            using SKPaint glow = Colour.Fill(Tones.Green, .16f), eye = Colour.Fill(Tones.Green, .55f + near * .45f);
            canvas.DrawOval(x, y, size * 4.4f, size * 2.6f, glow);
            canvas.DrawOval(x - size * 1.5f, y, size, size * .72f, eye);
            canvas.DrawOval(x + size * 1.5f, y, size, size * .72f, eye);
        }
    }

    private static void Ray(SKCanvas canvas, float x, float foot)
    {
        foreach (var (width, alpha) in (ReadOnlySpan<(float, float)>)[(16, .1f), (7, .25f), (2, .95f)])
        {
            using var ray = Colour.Line(Tones.Lens, width, alpha);
            canvas.DrawLine(x, Backdrop.Top - 10, x, foot, ray);
        }
    }

    /// <summary>The dark hull around the opening, with its lamps and the floor on which people stand.</summary>
    private static void Hatch(SKCanvas canvas)
    {
        using var hull = new SKPathBuilder();
        hull.AddRect(new SKRect(Backdrop.Left - 10, Backdrop.Top - 10, Backdrop.Right + 10, Backdrop.Bottom + 10));
        using var hole = Shapes.Rounded(46, 214, 40, 706, 40, 756, 398, 164, 398);
        hull.AddPath(hole);
        using var wall = hull.Detach();
        wall.FillType = SKPathFillType.EvenOdd;
        using SKPaint metal = Colour.Fill(0x20263f), ink = Colour.Line(Colour.Ink, 16), rim = Colour.Line(0x5f7fb8, 6);
        canvas.DrawPath(wall, metal);
        canvas.DrawPath(hole, ink);
        canvas.DrawPath(hole, rim);
        using (SKPaint floor = Colour.Fill(0x343b58), edge = Colour.Line(Colour.Ink, 5))
        using (var planks = Shapes.Hard(Backdrop.Left - 10, 390, Backdrop.Right + 10, 390, Backdrop.Right + 10, 560, Backdrop.Left - 10, 560))
        {
            canvas.DrawPath(planks, edge);
            canvas.DrawPath(planks, floor);
        }
        Pencil.Draw(canvas, static pencil =>
        {
            for (var x = -470; x < Backdrop.Right; x += 66)
                pencil.Mark(0x2b2f44, 3, x, 394, 460 + (x - 460) * 1.36f, 550);
            foreach (var x in (ReadOnlySpan<float>)[-380, -170, 250, 460, 670, 1090, 1300])
                pencil.Lamp(x, 20, 7, Tones.Amber);
        });
    }

    /// <summary>Someone has left a light on over the free seat.</summary>
    private static void Seats(SKCanvas canvas)
    {
        using (var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 90), new SKPoint(0, 430), [Colour.Of(Tones.Amber, .42f), Colour.Of(Tones.Amber, 0)], SKShaderTileMode.Clamp))
        using (var light = new SKPaint { Shader = shader, IsAntialias = true })
        using (var cone = Shapes.Hard(800, 90, 822, 90, 878, 440, 744, 440))
            canvas.DrawPath(cone, light);
        const int free = 812;
        foreach (var x in (ReadOnlySpan<int>)[-444, -358, -272, -186, -100, -14, 72, free, 898, 984, 1070, 1156, 1242, 1328])
            Pencil.Draw(canvas, pencil =>
            {
                var tone = x == free ? Tones.Gold : Tones.Navy;
                pencil.Box(x, 318, 76, 128, 14, tone);
                pencil.Box(x, 262, 50, 26, 9, tone);
                pencil.Box(x, 392, 92, 30, 10, tone);
                pencil.Mark(Colour.Ink, 5, x - 24, 268, x + 16, 384);
                pencil.Mark(Colour.Ink, 5, x + 24, 268, x - 16, 384);
                if (x == free) pencil.Lamp(x, 84, 8, Tones.Amber);
            });
    }
}
