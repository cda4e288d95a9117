using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Structures;

/// <summary>How structures come into being: machines print them from the ground up, and nests swell.</summary>
internal static class Construction
{
    private const uint Beam = 0x8ff0ff;

    public static void Draw(SKCanvas canvas, Structure structure, Moment moment)
    {
        if (structure.Alive)
            Grow(canvas, structure, moment);
        else
            Print(canvas, structure, moment);
    }

    private static void Grow(SKCanvas canvas, Structure structure, Moment moment)
    {
        var size = Max(.05f, moment.Built);
        var wobble = Sin(moment.Built * Tau * 2) * .07f * (1 - moment.Built);
        canvas.Scale(size * (1 + wobble), size * (1 - wobble));
        structure.Whole(canvas, moment with { Built = 1 });
    }

    private static void Print(SKCanvas canvas, Structure structure, Moment moment)
    {
        var scale = Structure.Unit * structure.Size;
        float reach = structure.Reach * scale, foot = structure.Foot * scale, low = foot * .55f;
        var line = low - (structure.Height * scale + low) * moment.Built;
        var whole = moment with { Built = 1 };

        Plan(canvas, structure, whole, moment.Built == 0 ? .62f : .4f);
        if (moment.Built == 0)
            return;
        canvas.Save();
        canvas.ClipRect(new SKRect(-reach, line, reach, reach));
        structure.Whole(canvas, whole);
        canvas.Restore();
        using SKPaint wide = Colour.Line(Beam, 3, .6f), core = Colour.Line(Colour.White, 1.2f);
        canvas.DrawLine(-foot, line, foot, line, wide);
        canvas.DrawLine(-foot, line, foot, line, core);
    }

    /// <summary>The blueprint: the structure in pale blue, transparent light.</summary>
    private static void Plan(SKCanvas canvas, Structure structure, Moment moment, float alpha)
    {
        using var blue = SKColorFilter.CreateColorMatrix([
            .14f, .2f, .06f, 0, .2f,
            .2f, .36f, .1f, 0, .38f,
            .2f, .3f, .2f, 0, .52f,
            0, 0, 0, alpha, 0]);
        using var paint = new SKPaint { ColorFilter = blue };
        canvas.SaveLayer(paint);
        structure.Whole(canvas, moment, 0);
        canvas.Restore();
    }
}
