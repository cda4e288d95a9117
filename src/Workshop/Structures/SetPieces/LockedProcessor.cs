using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// A processor with a password, and what Tinka says about it. A speech balloon's ground
/// point is the tip of its tail. In game units.
/// </summary>
internal static class LockedProcessor
{
    private const string Name = "stage_12_cinematic_";
    private const float Text = -31; // the center of a balloon
    private static readonly Tone hollow = new(0x10261f, 0x1f4a3c, 0x0a1a16), chip = new(0x2e6a5a, 0x7fc8a4, 0x1b443f),
        paperTone = new(0xffffff, 0xffffff, 0xd4dcec);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Of("processor_Idle", static (pencil, moment) => Processor(pencil, moment.Time, 0), new Motion("", 8, 5, ClipWrap.Loop, static time => new Moment { Time = time })
        {
            Events = [new ClipEvent(5, "spark")]
        }),
        Of("processor_activated", static (pencil, moment) => Processor(pencil, moment.Time, moment.Act),
            new Motion("", 10, 6, ClipWrap.Once, static time => new Moment { Time = time, Act = time }) { Events = [new ClipEvent(7, "wave")] }),
        Of("processor_light", static (pencil, _) =>
        {
            Processor(pencil, 0, 0);
            if (!pencil.Inking) pencil.Canvas.DrawColor(Colour.Of(0xd8fff0), SKBlendMode.SrcATop);
        }, Motions.Still()),
        Of("codes", Codes, new Motion("", 4, 3, ClipWrap.Loop, static time => new Moment { Time = time })),

        Of("balloon", static (pencil, _) => Balloon(pencil, 1, paperTone), Motions.Still()),
        Of("last_balloon", static (pencil, moment) => Last(pencil, moment.Time), new Motion("", 6, 3, ClipWrap.Loop, static time => new Moment { Time = time })),
        Of("processor_speech_baloon_1", static (pencil, moment) => Password(pencil, moment.Time), Thought(10)),
        Of("processor_speech_baloon_2", static (pencil, moment) => Hourglass(pencil, moment.Time), Thought(10)),
        Of("processor_speech_baloon_3", static (pencil, moment) => Coffee(pencil, moment.Time), Thought(6)),
        Of("processor_speech_baloon_4", static (pencil, moment) => Progress(pencil, moment.Time), Thought(8))
    ];

    private static Motion Thought(int drawings) => new("", drawings, 6, ClipWrap.Loop, static time => new Moment { Time = time });

    private static Structure Of(string name, Action<Pencil, Moment> body, Motion motion) =>
        new(Name + name, body) { Size = 2, Reach = 250, Motions = [motion] };

    /// <summary>
    /// Power runs from 0 to 1: the stars on its screen turn green one by one, and its ball
    /// fills with light until it can't hold anymore.
    /// </summary>
    private static void Processor(Pencil pencil, float time, float power)
    {
        var shake = power is > .2f and < .8f ? Sin(time * 90) * 2 : 0;
        var light = power > 0 ? Tones.Green : Amber;
        if (power > 0) pencil.Halo(0, -142, 24 + 50 * power, Light(power), .8f * power);
        pencil.At(6, 5, 0, () => pencil.Shadow(0, 78, 30));
        pencil.Drum(0, 6, 70, 14, chip);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var pin = 0; pin < 5; pin++)
                pencil.Limb(new SKPoint(side * 44, -88 + pin * 18), new SKPoint(side * 62, -84 + pin * 18), 6, Gold);
        pencil.At(shake, 0, 0, () =>
        {
            pencil.Drum(0, -108, 16, 12, Steel);
            pencil.Ball(0, -142, 21, 20, power > 0 ? Glowing(power) : Shell);
            pencil.Ball(0, -142, 27, 6, Gold);
            pencil.Part(Shapes.Rounded(8, -50, 0, -50, -108, -40, -116, 40, -116, 50, -108, 50, 0), chip, () =>
            {
                foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-42, -100), (42, -100), (-42, -8), (42, -8)])
                    pencil.Mark(Gold.Light, 5, x, y, x + .5f, y);
                pencil.Mark(chip.Light, 2, -30, -18, -30, -34, -30, -34, -14, -34);
                pencil.Mark(chip.Light, 2, 30, -12, 30, -30, 30, -30, 12, -30);
                pencil.Mark(chip.Light, 2, -20, -10, 8, -10, 8, -10, 14, -18);
            });
            pencil.Box(0, -76, 82, 36, 5, Steel);
            pencil.Box(0, -76, 72, 27, 3, hollow);
            for (var star = 0; star < 4; star++)
            {
                var solved = power > star * .15f;
                var lit = solved || power == 0 && (int)(time * 8) % 5 != star;
                if (lit) pencil.Inlay(Shapes.Star((star - 1.5f) * 16, -76, 8, 6, .4f), pencil.Lit(solved ? Tones.Green : Lens));
            }
            pencil.Box(0, -36, 22, 19, 4, Gold); // still locked, or not anymore
            pencil.At(power > .6f ? -9 : 0, power > .6f ? -49 : -45, power > .6f ? -34 : 0, () => Shackle(pencil));
        });
        pencil.Lamp(0, 6 + 26, 5, light);
        if (power == 0 && time is > .6f and < .75f) pencil.Burst(-62, -12, 9, Cyan);
        if (power > .7f && power < .92f) pencil.Burst(0, -142, 44 * (power - .5f) * 2, Colour.White);
    }

    private static uint Light(float power) => Colour.Mix(0x6ff0ff, Colour.White, power * .6f);

    private static Tone Glowing(float power) => new(Colour.Mix(Shell.Base, Light(power), power), Colour.White, Colour.Mix(Shell.Dark, 0x6ff0ff, power));

    private static void Shackle(Pencil pencil)
    {
        using var arc = new SKPathBuilder();
        arc.AddArc(new SKRect(-7, -8, 7, 8), 180, 180);
        using var path = arc.Detach();
        using var line = Colour.Line(pencil.Inking ? Colour.Ink : Steel.Light, pencil.Inking ? 6.4f : 4);
        pencil.Canvas.DrawPath(path, line);
    }

    /// <summary>Columns of numbers that scroll over it. Anyone who can read them knows what the machines have for lunch.</summary>
    private static void Codes(Pencil pencil, Moment moment)
    {
        if (pencil.Inking) return;
        for (var column = 0; column < 9; column++)
            for (var row = 0; row < 8; row++)
            {
                float x = (column - 4) * 11, y = -112 + (row + moment.Time + column % 3 * .3f) * 13;
                var alpha = .95f - row * .1f;
                using var ink = Colour.Line(0x9dffb0, 2.2f, alpha);
                if ((row * 7 + column * 5 + (int)(moment.Time * 4)) % 3 == 0) pencil.Canvas.DrawLine(x, y - 4, x, y + 4, ink);
                else pencil.Canvas.DrawOval(x, y, 2.6f, 4, ink);
            }
    }

    private static void Balloon(Pencil pencil, float size, Tone paper)
    {
        pencil.Canvas.Save();
        pencil.Canvas.Scale(size);
        pencil.Part(Shapes.Free("M0,0 L-3,-13 H-26 C-34,-13 -37,-17 -37,-24 V-38 C-37,-46 -33,-49 -26,-49 H26 C34,-49 37,-45 37,-38 V-24 C37,-16 33,-13 26,-13 H10Z"), paper);
        pencil.Canvas.Restore();
    }

    /// <summary>She is in.</summary>
    private static void Last(Pencil pencil, float time)
    {
        pencil.Halo(0, Text * 1.25f, 66, Amber, .5f);
        Balloon(pencil, 1.25f, new Tone(0xffe86a, 0xfff8c0, 0xf0b43a));
        pencil.At(0, Text * 1.25f + 4, 6 * Sin(time * Tau), () =>
        {
            pencil.Box(0, 4, 24, 19, 4, Gold);
            pencil.Mark(Colour.Ink, 4, 0, 2, 0, 7);
            pencil.At(-10, -9, -36, () => Shackle(pencil));
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Inlay(Shapes.Star(side * 31, Text * 1.25f + side * 4 * Sin(time * Tau), 8, 5, .45f), new Tone(Colour.White, Colour.White, 0xffd060));
    }

    private static void Password(Pencil pencil, float time)
    {
        if (pencil.Inking) return;
        var typed = Math.Min(4, 1 + (int)(time * 8));
        for (var star = 0; star < typed; star++)
            pencil.Inlay(Shapes.Star((star - 1.5f) * 13, Text, 7, 6, .4f), time > .7f ? Crimson : Steel);
        if (time > .7f) pencil.Mark(Lens, 5, -20, Text - 11, 20, Text + 11, 20, Text + 11, 20, Text + 11);
    }

    private static void Hourglass(Pencil pencil, float time) => pencil.At(0, Text, time < .8f ? 0 : (time - .8f) * 900, () =>
    {
        var run = Math.Min(1, time / .8f);
        pencil.Hard(Ice, -9, -11, 9, -11, 2, 0, 9, 11, -9, 11, -2, 0);
        pencil.Inlay(Shapes.Hard(-7 * (1 - run), -9 + 8 * run, 7 * (1 - run), -9 + 8 * run, 0, -1), Gold);
        pencil.Inlay(Shapes.Hard(-7, 10, 7, 10, 5 * run, 10 - 7 * run, -5 * run, 10 - 7 * run), Gold);
        pencil.Box(0, -12, 22, 4, 1, Wood);
        pencil.Box(0, 12, 22, 4, 1, Wood);
    });

    private static void Coffee(Pencil pencil, float time)
    {
        pencil.Ball(11, Text + 3, 5, 5, Enamel);
        pencil.Part(Shapes.Rounded(4, -11, Text - 4, 9, Text - 4, 7, Text + 12, -9, Text + 12), Enamel, () =>
            pencil.Mark(Crimson.Base, 4, -12, Text + 4, 10, Text + 4));
        if (pencil.Inking) return;
        foreach (var x in (ReadOnlySpan<float>)[-6, 0, 6])
        {
            using var steam = Shapes.Open(true, x, Text - 6, x + 4 * Sin(time * Tau + x), Text - 10, x - 3 * Sin(time * Tau + x), Text - 14);
            using var line = Colour.Line(0x8b96ac, 2);
            pencil.Canvas.DrawPath(steam, line);
        }
    }

    /// <summary>It has been at that point for an hour.</summary>
    private static void Progress(Pencil pencil, float time)
    {
        pencil.Box(0, Text, 56, 15, 4, Steel);
        pencil.Inlay(Shapes.Box(0, Text, 50, 9, 2), new Tone(0x28304a, 0x28304a, 0x1c2238));
        pencil.Inlay(Shapes.Box(-2, Text, 45 + (time > .5f ? 1.5f : 0), 8, 2), new Tone(0x6fd04a, 0xc4ff9a, 0x2f8f3a));
    }
}
