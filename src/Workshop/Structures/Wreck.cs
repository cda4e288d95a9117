using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Structures;

/// <summary>The end of every structure: blasts, it sinks into itself, and a heap of its own material stays.</summary>
internal static class Wreck
{
    public static void Draw(SKCanvas canvas, Structure structure, Moment moment)
    {
        var scale = Structure.Unit * structure.Size;
        float fall = moment.Fall, foot = structure.Foot, height = structure.Height;
        var heap = Math.Clamp((fall - .3f) / .35f, 0, 1);

        using (var scorch = Colour.Fill(0x14101a, .42f * heap))
            canvas.DrawOval(0, foot * .04f * scale, foot * 1.12f * scale, foot * .52f * scale, scorch);
        if (fall < .72f)
            Sink(canvas, structure, moment, scale);
        if (heap > 0)
            Pencil.Draw(canvas, pencil => Heap(pencil, structure, heap), scale, 0);
        if (fall < 1)
            Pencil.Draw(canvas, pencil => Blasts(pencil, structure.Alive, foot, height, fall), scale);
    }

    private static void Sink(SKCanvas canvas, Structure structure, Moment moment, float scale)
    {
        var gone = Max(0, (moment.Fall - .25f) / .47f);
        canvas.Save();
        using (var ground = Above(structure.Reach * scale, structure.Foot * scale))
            canvas.ClipPath(ground, antialias: true);
        canvas.Translate(Sin(moment.Fall * 60) * 1.5f, gone * gone * structure.Height * scale);
        canvas.RotateDegrees(gone * 9);
        structure.Whole(canvas, moment with { Fall = 0 }, Max(0, 1 - moment.Fall * 4));
        canvas.Restore();
    }

    /// <summary>Everything over the ground and the round foot itself: what sinks lower is gone.</summary>
    private static SKPath Above(float reach, float foot)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        builder.AddRect(new SKRect(-reach, -reach, reach, 0));
        builder.AddOval(new SKRect(-foot * 1.25f, -foot * .64f, foot * 1.25f, foot * .64f));
        return builder.Detach();
    }

    private static void Heap(Pencil pencil, Structure structure, float size)
    {
        var rough = new Rough(structure.Name.Length * 7 + (int)structure.Foot);
        var foot = structure.Foot * (.6f + .4f * size);
        ReadOnlySpan<float> places =
            [-.45f, -.22f, .1f, -.26f, .5f, -.16f, -.72f, .02f, .74f, .06f, -.2f, .02f, .26f, .08f, -.5f, .24f, .02f, .28f, .48f, .26f];
        for (var i = 0; i < places.Length; i += 2)
        {
            float x = places[i] * foot, y = places[i + 1] * foot, width = foot * rough.Between(.4f, .62f), high = width * rough.Between(.5f, .9f) * size;
            var tone = rough.Pick(3) switch { 0 => structure.Rubble, 1 => structure.Alive
                ? structure.Rubble.Far : Tones.Steel, _ => structure.Alive ? structure.Rubble : Tones.Iron };
            if (structure.Alive)
                pencil.Part(rough.Blob(x, y - high * .4f, width * .5f, high * .55f, 8, .16f), tone);
            else if (i % 6 == 4)
                pencil.Limb(new SKPoint(x - width * .2f, y), new SKPoint(x + width * rough.Between(-.3f, .5f), y - high * 1.25f), foot * .08f, tone);
            else
                pencil.At(x, y, rough.Between(-16, 16),
                    () => pencil.Hard(tone, -width * .5f, 4, -width * .42f, -high * .7f, -width * .05f, -high, width * .36f, -high * .62f, width * .5f, 4));
        }
    }

    private static void Blasts(Pencil pencil, bool alive, float foot, float height, float fall)
    {
        ReadOnlySpan<float> places = [0, -.35f, .05f, .55f, -.55f, .22f, -.45f, -.75f, .36f, .15f, -.2f, .5f];
        for (var i = 0; i < places.Length; i += 3)
        {
            var age = (fall - places[i + 2]) / .24f;
            if (age is <= 0 or >= 1)
                continue;
            float x = places[i] * foot, y = places[i + 1] * height, radius = foot * (.3f + .34f * Sin(age * PI));
            pencil.Power = 1 - age * .5f;
            pencil.Burst(x, y, radius, alive ? 0xa8e04au : 0xff9a3cu);
        }
        pencil.Power = 1;
        pencil.Smoke(-foot * .3f, -foot * .4f, fall is > .5f and < .95f ? 1.2f - fall * .5f : 0);
        pencil.Smoke(foot * .25f, -foot * .2f, fall is > .4f and < .9f ? 1 : 0);
    }
}
