using System.Diagnostics.CodeAnalysis;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>The floors that the machines have laid: plates, light strips, walls with panels.</summary>
internal sealed class WorksLandscape : Landscape
{
    private const float PlateWidth = 124, PlateHeight = 76;
    private const uint Groove = 0x949db2, Gleam = 0xffffff, Warning = 0xd8a13a;

    [SetsRequiredMembers]
    public WorksLandscape()
    {
        Floor = new Tone(0xd2d7e0, 0xdbe0e8, 0xc9cfda);
        Road = new Tone(0xe4e8ee, 0xf0f3f6, 0x7a859c);
        Wall = new Tone(0x4a5270, 0x8290b8, 0x2f3550);
        High = new Tone(0x353b52, 0x465070, 0x2a2f44);
        Edge = 0x9aa6c8;
        Rounding = 12;
        WallHeight = 66;
        WallWidth = 60;
        Unevenness = 0;
        RoadEnd = 0;
        Terrace = 100;
        Fringe = ["block", "pipe", "fan", "crate", "cooler", "block"];
        Scatter = [("scratch", 40)];
        HangingWalls = true;
        LandmarkInChasm = true;
    }

    /// <summary>The light along the roads and in the walls.</summary>
    public uint Lamp { get; init; } = 0x6ff0e0;

    /// <summary>How the floor is laid; plates by default.</summary>
    public Action<SKCanvas, Land, Rough, Tone>? Paving { get; init; }

    public Action<Pencil, Panel> Panel { get; init; } = Panels.Lights;

    public override void PaintFloor(SKCanvas canvas, Land land, Rough rough)
    {
        if (Paving is not null)
        {
            Paving(canvas, land, rough, Floor);
            return;
        }
        for (float y = 0; y < land.Height; y += PlateHeight)
            for (float x = 0; x < land.Width; x += PlateWidth)
                PaintPlates(canvas, x, y, rough);
    }

    private void PaintPlates(SKCanvas canvas, float x, float y, Rough rough)
    {
        const float w = PlateWidth, h = PlateHeight;
        var kind = rough.Pick(9);
        if (kind < 2)
        {
            Plate(x, y, w / 2, h);
            Plate(x + w / 2, y, w / 2, h);
        }
        else if (kind < 4)
        {
            Plate(x, y, w, h / 2);
            Plate(x, y + h / 2, w, h / 2);
        }
        else
            Plate(x, y, w, h);
        using SKPaint grill = Colour.Line(Groove, 4), stripe = Colour.Line(Warning, 5, .6f);
        for (var i = 0; i < 5 && kind == 5; i++)
            canvas.DrawLine(x + 24, y + 20 + i * 9, x + w - 24, y + 20 + i * 9, grill);
        for (var i = 0; i < 4 && kind == 6; i++)
            canvas.DrawLine(x + 30 + i * 18, y + h - 16, x + 40 + i * 18, y + h - 26, stripe);

        void Plate(float left, float top, float width, float height)
        {
            using var shape = Shapes.Box(left + width / 2, top + height / 2, width - 4, height - 4, 6);
            using SKPaint metal = Colour.Fill(Colour.Mix(Floor.Dark, Floor.Light, rough.Next())),
                gleam = Colour.Line(Gleam, 2, .5f), bolt = Colour.Fill(Groove);
            canvas.DrawPath(shape, metal);
            canvas.DrawLine(left + 7, top + 3, left + width - 8, top + 3, gleam);
            canvas.DrawLine(left + 3, top + 8, left + 3, top + height - 8, gleam);
            foreach (var (u, v) in (ReadOnlySpan<(float, float)>)[(9, 9), (width - 9, 9), (9, height - 9), (width - 9, height - 9)])
                canvas.DrawCircle(left + u, top + v, 1.8f, bolt);
        }
    }

    public override void PaintLane(SKCanvas canvas, SKPath way, float width, SKPath taken)
    {
        using var seam = Colour.Line(Colour.Mix(Road.Base, Road.Dark, .6f), 2.5f);
        var half = width * .48f;
        Along(way, 0, 70, (at, to) => canvas.DrawLine(at.X - to.Y * half, at.Y + to.X * half, at.X + to.Y * half, at.Y - to.X * half, seam), taken, half);
    }

    public override void PaintKerb(SKCanvas canvas, SKPath road)
    {
        using SKPaint strip = Colour.Line(Lamp, 3.5f), glow = Colour.Line(Lamp, 14, .12f), wide = Colour.Line(Lamp, 26, .07f);
        Along(road, 0, 44, (at, to) =>
        {
            foreach (var paint in (ReadOnlySpan<SKPaint>)[wide, glow, strip])
                canvas.DrawLine(at.X - to.X * 13, at.Y - to.Y * 13, at.X + to.X * 13, at.Y + to.Y * 13, paint);
        });
    }

    public override void BuildWall(SKCanvas canvas, SKPoint left, SKPoint right, float height, int number, Tone tone) => Pencil.Draw(canvas, pencil =>
        pencil.Part(Shapes.Hard(left.X, left.Y, left.X, left.Y - height, right.X, right.Y - height, right.X, right.Y),
            new Tone(tone.Base, tone.Base, tone.Base), () =>
        {
            var panel = new Panel(left, right, height, number, tone, Lamp);
            Band(0, .34f, tone.Dark);
            Band(.62f, .8f, Colour.Mix(tone.Base, tone.Light, .28f));
            Band(.86f, 1, tone.Light);
            if (right.X - left.X > 40)
                Panel(pencil, panel);

            void Band(float low, float high, uint colour)
            {
                SKPoint a = panel.At(0, low), b = panel.At(1, low), c = panel.At(1, high), d = panel.At(0, high);
                using var band = Shapes.Hard(a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y);
                using var paint = Colour.Fill(colour);
                canvas.DrawPath(band, paint);
            }
        }));
}
