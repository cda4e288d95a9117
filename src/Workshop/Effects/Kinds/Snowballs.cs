using System.Numerics;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>A snowball as high as a house: rolling, in the air, and what is left where it lands.</summary>
internal static class Snowballs
{
    private const float Radius = 44;
    private const int Lumps = 46;

    private static readonly Tone snow = new(0xdbe7f4, 0xffffff, 0x8fa9c8);

    /// <summary>Down the screen and to the left.</summary>
    private static readonly Vector3 way = Vector3.Normalize(new(-.45f, .9f, 0));

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("borealis_snowball_roll", 100, static brush => // for the card that warns of them
        {
            brush.Shadow(5, 3, Radius * 1.05f, .34f);
            brush.At(0, -Radius * .84f, () => Ball(brush, 0));
            Spray(brush, 0);
        }),
        Effect.Loop("borealis_snowball_air", 12, 2, 64, static (brush, time) => Ball(brush, time)),
        new("borealis_snowball_impact", 10, 2, 130, static (brush, time) => Impact(brush, time, 1)),
        new("borealis_snowball_death", 14, 2, 150, static (brush, time) => Death(brush, time)),
        Effect.Still("borealis_snowball_frost", 104, Frost)
    ];

    /// <summary>The things that it has picked up turn with it.</summary>
    private static void Ball(Brush brush, float time) => brush.Solid(pencil => pencil.Part(Shapes.Oval(0, 0, Radius, Radius), snow, () =>
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Cross(Vector3.UnitZ, way), time * Tau);
        using SKPaint hollow = Colour.Fill(snow.Dark, .5f), crest = Colour.Fill(Colour.White, .85f);
        for (var i = 0; i < Lumps; i++)
        {
            var place = Vector3.Transform(Spot(i, Lumps), turn);
            if (place.Z < .05f) continue;
            var size = (4 + i % 4 * 1.6f) * (.4f + .6f * place.Z);
            pencil.Canvas.DrawOval(place.X * Radius + 1, place.Y * Radius + 1.6f, size, size * .8f, hollow);
            pencil.Canvas.DrawOval(place.X * Radius - .6f, place.Y * Radius - .6f, size * .8f, size * .6f, crest);
        }
        Find(pencil, turn, 2, Twig);
        Find(pencil, turn, 17, static p => Plank(p, 0xd8483c)); // someone's ski
        Find(pencil, turn, 30, Pot);
        Find(pencil, turn, 39, Twig);
        using var shade = Colour.Line(snow.Dark, 9, .45f);
        pencil.Canvas.DrawArc(new SKRect(-Radius + 3, -Radius + 3, Radius - 3, Radius - 3), -10, 110, false, shade);
    }));

    private static Vector3 Spot(int index, int count)
    {
        float height = 1 - 2 * (index + .5f) / count, around = Sqrt(1 - height * height), angle = index * 2.39996f;
        return new Vector3(Cos(angle) * around, height, Sin(angle) * around);
    }

    private static void Find(Pencil pencil, Quaternion turn, int spot, Action<Pencil> draw)
    {
        var place = Vector3.Transform(Spot(spot, Lumps), turn);
        if (place.Z < .12f) return;
        pencil.Canvas.Save();
        pencil.Canvas.Translate(place.X * Radius, place.Y * Radius);
        pencil.Canvas.RotateRadians(Atan2(place.Y, place.X));
        pencil.Canvas.Scale(Max(.25f, place.Z), 1); // seen from the side near the edge
        draw(pencil);
        pencil.Canvas.Restore();
    }

    private static void Twig(Pencil pencil)
    {
        pencil.Mark(0x27524e, 4, -10, -6, 10, 6, -2, -1, 3, -10, 3, 2, -4, 11);
        pencil.Mark(0x6fae98, 1.6f, -8, -5, 8, 5);
    }

    private static void Plank(Pencil pencil, uint colour)
    {
        pencil.Mark(Colour.Ink, 8, 0, -17, 0, 17);
        pencil.Mark(colour, 5, 0, -17, 0, 17);
        pencil.Mark(Colour.White, 1.4f, -1, -12, -1, 8);
    }

    private static void Pot(Pencil pencil)
    {
        using SKPaint ink = Colour.Fill(Colour.Ink), iron = Colour.Fill(0x5f6885), soup = Colour.Fill(0xe08a3c);
        pencil.Canvas.DrawCircle(0, 0, 9.5f, ink);
        pencil.Canvas.DrawCircle(0, 0, 7.8f, iron);
        pencil.Canvas.DrawCircle(0, 0, 5, soup);
    }

    /// <summary>The snow that flies up where it rolls.</summary>
    private static void Spray(Brush brush, float time) => brush.Cloud(Enumerable.Range(0, 8).Select(i =>
    {
        float age = Fraction(time * 2 + i * .37f), side = (i - 3.5f) / 3.5f;
        return new Brush.Puff(side * (Radius * .8f + 16 * age), 2 - (1 - side * side) * -6 - 9 * Swell(age), 8.5f * Swell(.2f + age * .8f));
    }), IceBlocks.Powder, .9f);

    private static void Impact(Brush brush, float time, float size)
    {
        brush.Ring(0, 0, 108 * size * Ease(time), 7 * (1 - time), Light.Ice, 1 - time);
        brush.Fountain(time, 74 * size, 92 * size, snow, 6);
        brush.Cloud(Enumerable.Range(0, 14).Select(i =>
        {
            float angle = i * Tau / 14, far = (30 + 52 * Ease(time)) * size;
            return new Brush.Puff(Cos(angle) * far, Sin(angle) * far * Brush.Slant - 6, (14 + i % 3 * 5) * size * Swell(.3f + time * .7f));
        }), IceBlocks.Powder, .9f * (1 - Part(time, .55f, 1)));
        brush.Debris(time, 9, 11, 100 * size, 60 * size, 9 * size, snow);
    }

    private static void Death(Brush brush, float time)
    {
        Impact(brush, time, 1.1f);
        brush.Debris(time, 12, 23, 118, 84, 17, snow);
        foreach (var (index, draw) in (ReadOnlySpan<(int, Action<Pencil>)>)[(1, static p => Plank(p, 0xd8483c)), (4, Pot), (6, Twig)])
        {
            var place = Brush.Thrown(index, 3, time, 96, 96);
            var alpha = 1 - Part(time, .8f, 1);
            if (alpha > 0) brush.Faded(alpha, () => brush.Solid(pencil => pencil.At(place.X, place.Y, time * 400 + index * 50, () =>
            {
                if (!pencil.Inking) draw(pencil);
            })));
        }
    }

    /// <summary>Needles that grow outward from the center.</summary>
    private static void Frost(Brush brush) => brush.Among(0, 0, 0, 1, .75f, () =>
    {
        var rough = new Rough(17);
        using (SKPath wide = rough.Blob(0, 0, 82, 82, 15, .12f), near = rough.Blob(0, 0, 54, 54, 13, .14f))
        using (SKPaint pale = Colour.Fill(0xbfe8fa, .45f), white = Colour.Fill(0xeefaff, .6f))
        {
            brush.Canvas.DrawPath(wide, pale);
            brush.Canvas.DrawPath(near, white);
        }
        for (var needle = 0; needle < 22; needle++)
        {
            float angle = needle * Tau / 22 + rough.Between(-.1f, .1f), length = rough.Between(62, 98);
            SKPoint foot = Brush.Polar(0, 0, 16, angle), tip = Brush.Polar(0, 0, length, angle);
            using SKPaint ice = Colour.Line(0xffffff, 2.6f, .85f), edge = Colour.Line(0x6db8ec, 4.4f, .5f);
            brush.Canvas.DrawLine(foot, tip, edge);
            brush.Canvas.DrawLine(foot, tip, ice);
            for (var twig = 1; twig < 3; twig++)
            {
                var joint = Brush.Polar(0, 0, 16 + (length - 16) * twig * .32f, angle);
                foreach (var side in (ReadOnlySpan<float>)[-.6f, .6f])
                    brush.Canvas.DrawLine(joint, Brush.Polar(joint.X, joint.Y, 15 - twig * 3, angle + side), ice);
            }
        }
    });
}
