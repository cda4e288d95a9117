/*
 * Draws an old man in a glass jar as layers: the base, the glass front, and one structure for each
 * thing he does. Piece gives them all the same Size and Reach, so they fit over one another. His
 * structures differ in the function that turns the time into a Mood; Thinker places the body from
 * it, and Arm and Head draw inside the body's moved and turned coordinates. The glass needs no
 * Mood, because Front picks whole, cracked or burst from Act alone. Nothing is kept between
 * drawings.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// He has been thinking under glass for ninety years. When released, he stretches, has something to say, and is beamed home. Jar,
/// thinker and glass are overlapping layers.
/// </summary>
internal static class OldThinker
{
    private const float Half = 37, High = 128, Floor = -14; // the jar, and its floor

    private static readonly Tone pale = new(0xf0d9c8, 0xffffff, 0xcaa6a8), gown = new(0x9a6fb8, 0xd8b4ee, 0x644480), beard = new(0xe8ecf2, 0xffffff, 0xb0bccc);
    private static readonly Tone glassTone = new(0x6fd8ee, 0xe8fdff, 0x2f8fb4), brass = new(0xc89a48, 0xffe6a0, 0x80602a);

    /// <summary>
    /// The break clip starts at an Act of .02, so cracks show from its first drawing, and it passes
    /// .3, where the glass bursts, at a time of about .29. In stretch the arguments of Ease go from
    /// 0 to 1 one after another: waking by .2, standing from .13 to .47, arms up from .23 to .48.
    /// The last factor lowers the arms again after .75.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        Piece("old_thinker_jar", static (pencil, _) => Jar(pencil), Motions.Still()),
        Piece("old_thinker_glass", Front, Motions.Loop("", 10, 5),
            new Motion("break", 16, 3, ClipWrap.Once, static time => new Moment { Act = .02f + time * .98f })),
        Body("idle", 10, 7, ClipWrap.Loop, static time => new Mood { Time = time }),
        Body("stretch", 18, 4, ClipWrap.Once, static time => new Mood
        {
            Time = time, Awake = Joints.Ease(time * 5), Stands = Joints.Ease(time * 3 - .4f), Up = Joints.Ease(time * 4 - .9f) * Joints.Ease((1 - time) * 4)
        }),
        Body("talk", 10, 4, ClipWrap.Loop, static time => new Mood { Time = time, Awake = 1, Stands = 1, Talks = 1 }),
        Body("beam", 12, 4, ClipWrap.Once, static time => new Mood { Time = time, Awake = 1, Stands = 1, Beam = time, Up = .5f * time })
    ];

    /// <summary>All run from 0 to 1. Up: his arms. Beam: how far he is on his way home.</summary>
    private readonly record struct Mood(float Time, float Awake, float Stands, float Up, float Talks, float Beam);

    private static Structure Piece(string name, Action<Pencil, Moment> body, params Motion[] motions) =>
        new(name, body) { Size = 1.35f, Reach = 300, Motions = motions };

    private static Structure Body(string action, int drawings, int hold, ClipWrap wrap, Func<float, Mood> mood) => Piece("old_thinker_" + action,
        (pencil, moment) => Thinker(pencil, mood(moment.Time)), new Motion("", drawings, hold, wrap, static time => new Moment { Time = time }));

    /// <summary>The base. Someone has kept it polished, and someone else has been waiting for this.</summary>
    private static void Jar(Pencil pencil)
    {
        pencil.At(6, 6, 0, () => pencil.Shadow(0, 66, 27));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Cable(new SKPoint(side * 40, 0), new SKPoint(side * 78, -8), new SKPoint(side * 74, 20), 7, Iron);
        pencil.Drum(0, 8, 55, 11, Steel);
        pencil.Drum(0, -2, 46, 9, brass);
        pencil.Ball(0, -11, 38, 15, new Tone(0x1b4860, 0x2f6a88, 0x12303f));
        pencil.Part(Shapes.Rounded(3, -17, 16, 17, 16, 16, 29, -16, 29), brass, () => // the year of his arrival
        {
            pencil.Mark(brass.Dark, 2.2f, -11, 20, 11, 20);
            pencil.Mark(brass.Dark, 2.2f, -8, 25, 8, 25);
        });
        pencil.Ball(-36, 13, 4, 4, pencil.Lit(Tones.Green));
        pencil.Ball(36, 13, 4, 4, pencil.Lit(Amber));
    }

    private static void Thinker(Pencil pencil, Mood mood)
    {
        // Up is negative. Asleep (floats is 1) he bobs between y -23 and -31; standing, he is at
        // Floor. The beam lifts him by 96 times its square, so he leaves slowly: at .5 he is 24
        // up, at 1 the full 96.
        float wave = mood.Time * Tau, floats = 1 - mood.Stands, high = Floor - floats * (13 + 4 * Sin(wave)) - 96 * mood.Beam * mood.Beam;
        if (mood.Beam > 0) pencil.Halo(0, high - 46, 54 + 30 * mood.Beam, Cyan, .9f);
        pencil.At(0, high, floats * 4 * Sin(wave) + mood.Talks * 2 * Sin(wave), () =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                pencil.Limb(new SKPoint(side * 7, -12), new SKPoint(side * (7 + 2 * floats), -1), 7, pale.Far);
                pencil.Box(side * (9 + 2 * floats), 1, 13, 7, 3, Crimson); // his slippers
            }
            var hem = 2 * floats * Sin(wave + 1);
            pencil.Part(Shapes.Soft(-12, -48, 12, -48, 17, -26, 22 + hem, -4, 0, 0, -22 + hem, -4, -17, -26), gown, () =>
            {
                pencil.Mark(gown.Dark, 2.4f, -9, -30, -13, -4, 8, -26, 13, -4);
                pencil.Mark(brass.Base, 3, -21, -6, 0, -3, 21, -6);
            });
            // Drawing order is depth. This arm goes behind head and beard, the other in front of
            // them, where the beard can't cover the hand that talks.
            Arm(pencil, mood, -1);
            Head(pencil, mood, wave, floats);
            Arm(pencil, mood, 1);
        });
        // The column of light is drawn outside the block above, so it stands still while he rises
        // in it.
        if (mood.Beam <= 0 || pencil.Inking) return;
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -280), new SKPoint(0, 0), [Colour.Of(Cyan, 0), Colour.Of(Cyan, .55f)],
            SKShaderTileMode.Clamp);
        using var light = new SKPaint { Blender = Additive.Blender, Shader = shader };
        pencil.Canvas.DrawRect(-30, -280, 60, 280, light);
    }

    /// <summary>While he sleeps, they are folded on his belly. When he speaks, one finger has to be up.</summary>
    private static void Arm(Pencil pencil, Mood mood, int side)
    {
        SKPoint folded = new(side * 4, -22), hip = new(side * 19, -20), up = new(side * 25, -86);
        var hand = Joints.Between(Joints.Between(folded, hip, mood.Stands), up, mood.Up);
        if (side > 0 && mood.Talks > 0) hand = new SKPoint(27, -52 - 7 * Abs(Sin(mood.Time * Tau)));
        var shoulder = new SKPoint(side * 13, -42);
        // Each bone gets .54 of the distance, so both together are a little longer than the gap
        // and the elbow stays bent. A fully raised arm spans 45.6 and gets 24.6; a folded one
        // spans 21.9, which would give 11.8, so the lower limit of 12 applies.
        pencil.Bones(shoulder, hand, Max(12, SKPoint.Distance(shoulder, hand) * .54f), side, 9, 8, gown);
        pencil.Ball(hand.X, hand.Y, 4.2f, 4.2f, pale);
        if (side > 0 && mood.Talks > 0) pencil.Limb(hand, new SKPoint(hand.X + 2, hand.Y - 9), 3, pale);
    }

    private static void Head(Pencil pencil, Mood mood, float wave, float floats) => pencil.At(0, -46, -6 * mood.Up, () =>
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) // hair, where there still is some
            pencil.Part(Shapes.Soft(side * 12, -24, side * 24, -30 - 5 * floats, side * (28 + 3 * floats * Sin(wave)), -14 - 8 * floats, side * 20, -4,
                side * 12, -8), beard);
        pencil.Soft(pale, -16, -8, -19, -34, -10, -54, 10, -54, 19, -34, 16, -8, 0, 0);
        // In the water his beard rises to one side; in the air it reaches his knees.
        float aside = 13 * floats + 4 * floats * Sin(wave) + 2 * mood.Talks * Sin(wave * 2), length = 38 - 15 * floats;
        pencil.Part(Shapes.Soft(-14, -15, 0, -10, 14, -15, 15 + aside * .3f, 4, 9 + aside, length - 8, 2 + aside * 1.6f, length + 4, -7 + aside,
            length - 8, -14 + aside * .2f, 4), beard,
            () => pencil.Mark(beard.Dark, 2, -5, -4, -3 + aside * .6f, length - 14, 5, -2, 4 + aside * .8f, length - 10));
        if (pencil.Inking) return;
        var mouth = Max(mood.Up, mood.Talks * Max(0, Sin(mood.Time * Tau * 3)));
        if (mouth > .1f) pencil.Inlay(Shapes.Oval(0, -9, 3 + 2 * mouth, 1 + 5 * mouth), new Tone(0x7c3040, 0x7c3040, 0x5a2030));
        pencil.Inlay(Shapes.Oval(0, -19, 4, 4.6f), new Tone(0xe8b8a8, 0xffe0d0, 0xc89088));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // His eyes are shut while he sleeps, and again at the top of the stretch, when Up
            // reaches .7. The beam takes Up no further than .5, so he travels with open eyes.
            if (mood.Awake > .5f && mood.Up < .7f)
            {
                pencil.Inlay(Shapes.Oval(side * 7.5f, -26, 3.2f, 4.2f), new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
                pencil.Mark(Colour.White, 1.6f, side * 7.5f - 1, -28, side * 7.5f - .8f, -28);
            }
            else pencil.Mark(Colour.Ink, 2, side * 4.5f, -25, side * 7.5f, -23.6f, side * 10.5f, -25);
            pencil.Inlay(Shapes.Soft(side * 3, -31, side * 9, -36 - 3 * mood.Up, side * 15, -31, side * 9, -30), beard); // brows
        }
    });

    private static void Front(Pencil pencil, Moment moment)
    {
        if (moment.Act > .3f)
        {
            Burst(pencil, (moment.Act - .3f) / .7f);
            return;
        }
        if (!pencil.Inking)
        {
            using SKPath glass = Shapes.Rounded(16, -Half, -8, -Half, -High, Half, -High, Half, -8, 0, 4),
                water = Shapes.Hard(-Half, 6, -Half, -High + 22, Half, -High + 22, Half, 6);
            using SKPaint tint = Colour.Fill(glassTone.Base, .22f), wet = Colour.Fill(0x2f9fc0, .24f), edge = Colour.Line(Colour.Ink, 2.8f),
                gleam = Colour.Line(Colour.White, 5, .85f),
                level = Colour.Line(0xd8fbff, 2, .8f);
            pencil.Canvas.DrawPath(glass, tint);
            pencil.Canvas.Save();
            // The water is a plain block and gets the jar's rounded shape from this clip. Restore
            // has to come before the edge is drawn, or the clip would cut off the outer half of
            // that line.
            pencil.Canvas.ClipPath(glass, antialias: true);
            pencil.Canvas.DrawPath(water, wet);
            pencil.Canvas.DrawLine(-Half, -High + 22, Half, -High + 22, level);
            for (var bubble = 0; bubble < 6; bubble++)
            {
                // The .37 spreads the bubbles over the climb, and the remainder sends each back to
                // the bottom. They rise from y -10 to -100 and so vanish just below the water
                // level at -106.
                float rise = (moment.Time + bubble * .37f) % 1, size = 1.6f + bubble % 3;
                using var air = Colour.Line(0xe8fdff, 1.4f, .9f);
                pencil.Canvas.DrawCircle(-26 + bubble * 11 + 3 * Sin(rise * 9 + bubble), -10 - rise * (High - 38), size, air);
            }
            pencil.Canvas.Restore();
            pencil.Canvas.DrawPath(glass, edge);
            pencil.Canvas.DrawLine(-27, -High + 18, -27, -46, gleam);
            pencil.Canvas.DrawLine(-27, -36, -27, -31, gleam);
            // Each row holds x and y in turn, starting at the same point, so a cut must leave
            // whole pairs. Below an Act of .15 the first four numbers make one straight piece;
            // after that the whole crack shows.
            if (moment.Act > 0) // it has made up its mind
                foreach (var way in (ReadOnlySpan<float[]>)[[8, -70, 20, -88, 14, -104, 30, -118], [8, -70, -12, -62, -18, -40, -32, -34],
                    [8, -70, 22, -52, 18, -30, 33, -16], [8, -70, -8, -92, -20, -98]])
                    pencil.Mark(Colour.White, 1 + moment.Act * 8, way.AsSpan(0, moment.Act < .15f ? 4 : way.Length));
        }
        Lid(pencil, 0, -High, 0);
    }

    private static void Lid(Pencil pencil, float x, float y, float turn) => pencil.At(x, y, turn, () =>
    {
        pencil.Box(0, 0, 80, 15, 5, brass);
        pencil.Box(0, -11, 48, 12, 5, Steel);
        pencil.Ball(0, -21, 7, 7, pencil.Lit(Cyan));
    });

    /// <summary>Shards and water everywhere. The lid lands next to the jar. Only a jagged rim and a puddle stay.</summary>
    private static void Burst(Pencil pencil, float way)
    {
        if (!pencil.Inking)
        {
            using SKPath puddle = new Rough(6).Blob(6, 30, 92 * Joints.Ease(way * 1.6f), 21 * Joints.Ease(way * 1.6f), 15, .13f);
            using SKPaint wet = Colour.Fill(0x4fb4d4, .5f), gleam = Colour.Line(0xe8fdff, 2.4f, .7f);
            pencil.Canvas.DrawPath(puddle, wet);
            if (way > .5f)
            {
                pencil.Canvas.DrawLine(-50, 32, -22, 34, gleam);
                pencil.Canvas.DrawLine(34, 38, 50, 37, gleam);
            }
            if (way < .6f)
            {
                using var splash = Colour.Fill(0x8fe4f6, .75f * (1 - way / .6f));
                for (var drop = 0; drop < 12; drop++)
                {
                    float angle = drop * 1.9f, far = (30 + drop % 4 * 12) * way * 2.2f;
                    pencil.Canvas.DrawCircle(Cos(angle) * (24 + far), -54 + Sin(angle) * 40 + 150 * way * way, 9 - drop % 4, splash);
                }
            }
        }
        pencil.Hard(glassTone, -Half, -2, -Half, -28, -28, -14, -20, -34, -10, -7, 3, 0, 14, -8, 22, -24, 29, -12, Half, -20, Half, -2, 22, 5, 0, 8, -22, 5);
        for (var shard = 0; shard < 13 && way < 1; shard++)
        {
            // A shard moves outward steadily, but is thrown up before it falls: at a way of .2 it
            // is 6 above its start, at .4 level with it again. Below y 26 it is left out, and at a
            // way of 1 the loop doesn't run, so the last drawing keeps only rim, puddle and lid.
            float angle = shard * 2.4f, x = Cos(angle) * (34 + 84 * way), y = -66 + Sin(angle) * 46 - 60 * way + 150 * way * way;
            if (y < 26) pencil.At(x, y, shard * 60 + way * 460, () => pencil.Hard(glassTone, -7, 5, 0, -10, 7, 4));
        }
        var fall = Min(1, way * 1.25f);
        // The lid has landed when way is .8. The middle term is an arc that is 0 at both ends:
        // halfway the lid is at y -137.5, still above its start at -128, and at the end it lies at
        // x 88, y 14, turned by 168.
        Lid(pencil, 88 * fall, -High - 90 * fall * (1 - fall) * 2 + (High + 14) * fall * fall, 168 * fall);
    }
}
