using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The things on the map of the machines' planet.</summary>
public sealed class TesseraPictures : IPictureSource
{
    internal const string Sheet = "planets";

    public IEnumerable<string> DrawsWith => ["Structures", "Ground", "Figures", "Icons", "Puppets"];

    public IEnumerable<Picture> Pictures() =>
    [
        .. Works(), .. TesseraPlaces.All(static (name, width, height, draw) => new(Sheet, name, width, height, draw)),
        New("factory", 300, 400, static canvas => Cast.Structure(canvas, "peripheral_spawner", new Moment(), 0, 0, 1)),
        New("pylon", 90, 290, static canvas => Cast.Scenery(canvas, "pylon", 0, 0, 1, 1)),
        New("cooler", 120, 180, static canvas => Cast.Scenery(canvas, "cooler", 0, 0, 1, 1)),
        New("clerks", 220, 180, Clerks),
        .. TesseraBriefings.All, .. MissionBriefings.Tessera
    ];

    public IEnumerable<Clip> Clips() => [];

    private static Picture New(string name, int width, int height, Action<SKCanvas> draw) => new(Sheet, "map_tessera_" + name, width, height, draw);

    private static IEnumerable<Picture> Works()
    {
        (int Wide, int Deep, int High, string[] Roof)[] sizes =
            [(56, 22, 34, ["fan"]), (100, 32, 40, ["pipe", "fan", "crate"]), (66, 26, 30, ["crate"]),
                (74, 30, 52, ["cooler", "pipe"]), (36, 15, 24, []), (60, 26, 66, ["pylon"])];
        return sizes.Select(static (size, i) => New($"works_{i + 1}", size.Wide * 3, (size.Deep + size.High) * 4 + 40,
            canvas => Block(canvas, size.Wide, size.Deep, size.High, size.Roof, i)));
    }

    /// <summary>
    /// A part of the great machine, with its base around the ground point: plated walls with
    /// a strip of light, and its equipment on the roof.
    /// </summary>
    private static void Block(SKCanvas canvas, float wide, float deep, float high, string[] roof, int seed)
    {
        float cut = wide * .22f, low = deep * .45f;
        SKPoint[] rim =
        [
            new(-wide, -low - high), new(-wide + cut, -deep - high), new(wide - cut, -deep - high), new(wide, -low - high),
            new(wide, low - high), new(wide - cut, deep - high), new(-wide + cut, deep - high), new(-wide, low - high)
        ];
        using (var shadow = Colour.Fill(0, .3f)) canvas.DrawOval(16, deep * .25f, wide * 1.12f, deep * 1.15f, shadow);
        using var top = Shapes.Hard([.. rim.SelectMany(static corner => (float[])[corner.X, corner.Y])]);
        (SKPoint From, SKPoint To, uint Colour)[] walls = [(rim[7], rim[6], 0x56607e), (rim[6], rim[5], 0x454d69), (rim[5], rim[4], 0x2f3550)];
        using (var ink = Colour.Line(Colour.Ink, 5.5f))
        {
            canvas.DrawPath(top, ink);
            foreach (var (from, to, _) in walls)
            {
                using var wall = Wall(from, to, 0, high);
                canvas.DrawPath(wall, ink);
            }
        }

        foreach (var (from, to, colour) in walls) Plate(canvas, from, to, high, colour);
        Strips(canvas, walls[1].From, walls[1].To, high, seed);
        using SKPaint edge = Colour.Fill(0xaab6d6), roofing = Colour.Fill(0x6a7390), groove = Colour.Line(0x4a5270, 2);
        canvas.DrawPath(top, edge);
        canvas.Save();
        canvas.ClipPath(top, antialias: true);
        canvas.Translate(0, 3.5f);
        canvas.DrawPath(top, roofing);
        for (var x = -wide + cut; x < wide; x += 34) canvas.DrawLine(x, -deep - high, x - 8, deep - high, groove);
        canvas.DrawLine(-wide, -high, wide, -high, groove);
        canvas.Restore();
        for (var i = 0; i < roof.Length; i++)
            Cast.Scenery(canvas, roof[i], (i + .5f - roof.Length / 2f) * wide * 1.5f / roof.Length, -high + 4 + i % 2 * 5, .62f, i + 1);
    }

    private static void Plate(SKCanvas canvas, SKPoint from, SKPoint to, float high, uint colour)
    {
        using SKPath wall = Wall(from, to, 0, high), foot = Wall(from, to, high * .72f, high * .28f), brow = Wall(from, to, 0, high * .16f);
        using SKPaint body = Colour.Fill(colour), dark = Colour.Fill(Colour.Mix(colour, Colour.Ink, .35f)),
            light = Colour.Fill(Colour.Mix(colour, 0x9aa6c8, .4f)), seam = Colour.Line(Colour.Ink, 1.2f, .6f);
        canvas.DrawPath(wall, body);
        canvas.DrawPath(foot, dark);
        canvas.DrawPath(brow, light);
        canvas.DrawPath(wall, seam);
    }

    private static void Strips(SKCanvas canvas, SKPoint from, SKPoint to, float high, int seed) => Pencil.Draw(canvas, pencil =>
    {
        var count = Math.Max(1, (int)((to.X - from.X) / 44));
        var wide = (to.X - from.X) / count;
        for (var i = 0; i < count; i++)
        {
            float left = from.X + i * wide + wide * .24f, right = left + wide * .52f, y = from.Y + high * .45f;
            if (i > 0) pencil.Mark(0x2a2f48, 2, from.X + i * wide, from.Y + 2, from.X + i * wide, from.Y + high - 2);
            if ((i + seed) % 3 == 2)
            {
                for (var line = 0; line < 3; line++) pencil.Mark(Colour.Ink, 2.4f, left, y - 5 + line * 5, right, y - 5 + line * 5);
                continue;
            }

            pencil.Glow((left + right) / 2, y, wide * .5f, 0x2fd0c0, .4f);
            pencil.Mark(Colour.Ink, 7.5f, left, y, right, y);
            pencil.Mark(0x6ff0e0, 4, left, y, right, y);
        }
    });

    private static SKPath Wall(SKPoint from, SKPoint to, float down, float high) =>
        Shapes.Hard(from.X, from.Y + down, to.X, to.Y + down, to.X, to.Y + down + high, from.X, from.Y + down + high);

    /// <summary>They have come to register whoever lands here.</summary>
    private static void Clerks(SKCanvas canvas)
    {
        Cast.Figure(canvas, "peripherals_oculus", "idle", 0, 44, -26, 1.2f, looksLeft: true);
        Cast.Figure(canvas, "peripherals_slavebot", "idle", 0, -40, 4, 1.4f, looksLeft: true);
        Cast.Figure(canvas, "peripherals_slavebot", "idle", 2, 14, 28, 1.4f, looksLeft: true);
    }
}
