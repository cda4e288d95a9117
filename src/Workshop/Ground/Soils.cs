using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Ground;

/// <summary>Patterns that the elements draw on a floor, faint enough for battles on top of them.</summary>
internal static class Soils
{
    /// <summary>Flat steps that water has left.</summary>
    public static void Shelves(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        using SKPaint shade = Colour.Fill(Colour.Mix(tone.Dark, Colour.Ink, .25f), .3f), top = Colour.Fill(tone.Light, .42f);
        for (var i = Landscape.Amount(4, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), wide = rough.Between(90, 210);
            for (var step = 0; step < 3; step++)
            {
                using var shelf = rough.Blob(x + step * 8, y - step * 7, wide * (1 - step * .27f), wide * (.42f - step * .12f), 15, .13f);
                canvas.Save();
                canvas.Translate(2, 3.5f);
                canvas.DrawPath(shelf, shade);
                canvas.Restore();
                canvas.DrawPath(shelf, top);
            }
        }
    }

    /// <summary>Small dunes, one behind the other.</summary>
    public static void Ripples(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        using SKPaint light = Colour.Line(tone.Light, 3.2f, .8f), dark = Colour.Line(Colour.Mix(tone.Dark, Colour.Ink, .12f), 2.6f, .6f);
        for (var i = Landscape.Amount(13, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), wide = rough.Between(50, 120);
            var rows = 4 + rough.Pick(5);
            for (var row = 0; row < rows; row++)
            {
                float half = wide * Sin((row + 1) * PI / (rows + 1)) * rough.Between(.75f, 1.1f), at = x + row * 7 + rough.Between(-9, 9), low = y + row * 11;
                using var crest = Shapes.Open(true, at - half, low + 5, at - half * .5f, low - 4, at, low + 2, at + half * .5f, low + 7, at + half, low - 1);
                canvas.Save();
                canvas.Translate(1, 3);
                canvas.DrawPath(crest, dark);
                canvas.Restore();
                canvas.DrawPath(crest, light);
            }
        }
    }

    /// <summary>Dried salt that breaks into plates with raised rims.</summary>
    public static void Crust(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const float wide = 44, high = 52;
        int across = (int)(land.Width / wide) + 2, down = (int)(land.Height / high) + 2;
        var corners = new SKPoint[down + 1, across];
        for (var row = 0; row <= down; row++)
            for (var i = 0; i < across; i++)
                corners[row, i] = new SKPoint(i * wide + rough.Between(-9, 9), row * high + ((row + i) % 2 == 0 ? 9 : -9) + rough.Between(-7, 7));
        using SKPaint rim = Colour.Line(tone.Light, 3.4f), shade = Colour.Line(Colour.Mix(tone.Dark, Colour.Ink, .18f), 2, .55f);
        for (var row = 0; row < down; row++)
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(corners[row, 0]);
            for (var i = 1; i < across; i++)
                builder.LineTo(corners[row, i]);
            for (var i = 0; i < across; i++)
                if ((row + i) % 2 == 0)
                {
                    builder.MoveTo(corners[row, i]);
                    builder.LineTo(corners[row + 1, i]);
                }
            using var plates = builder.Detach();
            canvas.Save();
            canvas.Translate(1.2f, 2.4f);
            canvas.DrawPath(plates, shade);
            canvas.Restore();
            canvas.DrawPath(plates, rim);
        }
    }

    /// <summary>Ash that the wind has blown into streaks.</summary>
    public static void Soot(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        using SKPaint soot = Colour.Fill(Colour.Mix(tone.Dark, Colour.Ink, .45f), .2f), ash = Colour.Fill(tone.Light, .5f);
        for (var i = Landscape.Amount(26, land); i > 0; i--)
        {
            canvas.Save();
            canvas.Translate(rough.Between(0, land.Width), rough.Between(0, land.Height));
            canvas.RotateDegrees(-9);
            using var streak = rough.Blob(0, 0, rough.Between(60, 150), rough.Between(5, 15), 14, .3f);
            canvas.DrawPath(streak, i % 2 == 0 ? soot : ash);
            canvas.Restore();
        }
    }

    /// <summary>Something lives below and sends its arms everywhere.</summary>
    public static void Veins(SKCanvas canvas, Land land, Rough rough, Tone tone)
    {
        const uint blood = 0x8d3f68;
        for (var i = Landscape.Amount(5, land); i > 0; i--)
        {
            float x = rough.Between(0, land.Width), y = rough.Between(0, land.Height), turn = rough.Between(0, Tau);
            for (var arm = 0; arm < 5; arm++)
                Vein(x, y, turn + arm * Tau / 5 + rough.Between(-.3f, .3f), rough.Between(70, 150), 7);
        }

        void Vein(float x, float y, float turn, float length, float width)
        {
            float bend = turn + rough.Between(-.7f, .7f), midX = x + Cos(turn) * length * .5f, midY = y + Sin(turn) * length * .3f,
                endX = midX + Cos(bend) * length * .5f, endY = midY + Sin(bend) * length * .3f;
            using var way = Shapes.Open(true, x, y, midX, midY, endX, endY);
            using SKPaint skin = Colour.Line(Colour.Mix(tone.Dark, blood, .5f), width, .4f), shine = Colour.Line(tone.Light, width * .3f, .5f);
            canvas.DrawPath(way, skin);
            canvas.Save();
            canvas.Translate(-width * .15f, -width * .2f);
            canvas.DrawPath(way, shine);
            canvas.Restore();
            if (width < 4)
                return;
            Vein(endX, endY, bend + .5f, length * .55f, width * .55f);
            Vein(endX, endY, bend - .6f, length * .5f, width * .5f);
        }
    }
}
