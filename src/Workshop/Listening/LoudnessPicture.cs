using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Listening;

/// <summary>Draws how loud songs and sounds were over a battle: a curve for each, and the song that began.</summary>
internal static class LoudnessPicture
{
    private const int SecondWidth = 2, DecibelHeight = 8, Margin = 40, Letters = 13;
    private const double Loudest = -5;

    private static readonly uint[] inks = [0x4fb3ff, 0x66cc77, 0xff9a4a];

    public static void Write(string path, LoudnessCourse course)
    {
        var (seconds, height) = (course.Seconds[0].Count, (int)(Loudest - LoudnessCourse.Silence) * DecibelHeight);
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(seconds * SecondWidth, 600) + Margin * 2, height + Margin * 2));
        var canvas = surface.Canvas;
        canvas.Clear(Colour.Of(Colour.Ink));
        canvas.Translate(Margin, Margin);
        using var thin = Colour.Line(Colour.White, 1, 0.2f);
        for (var level = -10; level > LoudnessCourse.Silence; level -= 10)
        {
            canvas.DrawLine(0, Y(level), seconds * SecondWidth, Y(level), thin);
            Lettering.Write(canvas, $"{level}", -Margin + 4, Y(level) + 4, Letters);
        }
        for (var minute = 0; minute * 60 <= seconds; minute++)
        {
            canvas.DrawLine(minute * 60 * SecondWidth, 0, minute * 60 * SecondWidth, height, thin);
            Lettering.Write(canvas, $"{minute}:00", minute * 60 * SecondWidth, height + Letters + 4, Letters);
        }

        for (var i = 0; i < course.Names.Count; i++)
        {
            using var ink = Colour.Line(inks[i], 1.5f);
            using var builder = new SKPathBuilder();
            for (var second = 0; second < seconds; second++)
            {
                var point = new SKPoint(second * SecondWidth, Y(Math.Max(course.Seconds[i][second], LoudnessCourse.Silence)));
                if (second == 0) builder.MoveTo(point);
                else builder.LineTo(point);
            }
            using var curve = builder.Detach();
            canvas.DrawPath(curve, ink);
            Lettering.Write(canvas, course.Names[i], i * 130, -Margin + Letters + 4, Letters, inks[i]);
        }
        // Songs may change quickly: three lines of names don't overlap.
        foreach (var (i, (second, text)) in course.Marks.Index())
            Lettering.Write(canvas, text, second * SecondWidth, (i % 3) * (Letters + 2) - 6, Letters, inks[0]);

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    private static float Y(double level) => (float)(Loudest - level) * DecibelHeight;
}
