using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>
/// Rings of stone around a passage to elsewhere. When one is closed, its stones lie dark in the snow. They rise when it opens,
/// and light gathers between them until someone can step out. The one that an elite leaves behind has no base: it appears out of
/// nothing and disappears the same way.
/// </summary>
internal static class RaadPortals
{
    private const int Stones = 11, Top = 5;
    private const float MiddleY = -70, RadiusX = 53, RadiusY = 65;

    /// <summary>How far it is open when the ring has risen and light begins to gather.</summary>
    private const float Charging = .5f;

    /// <summary>How far the great one is always open.</summary>
    private const float Ajar = .8f;

    /// <summary>The places of the upper stones while it is closed: x, y, turn.</summary>
    private static readonly float[] fallen = [-92, 1, 24, -40, 15, -12, 14, 20, 200, 62, 13, 100, 98, -2, 160];

    public static Structure Plain { get; } = new("raad_spawner", static (pencil, moment) => Draw(pencil, moment, isStanding: true))
    {
        Rubble = Slate, Size = 1.4f, Foot = 70, Height = 150, Reach = 220, Motions = [Still("idle"), .. Work()]
    };

    /// <summary>Only the Tachyon Elite tears it open.</summary>
    public static Structure Rift { get; } = new("raad_rift", static (pencil, moment) => Draw(pencil, moment, isStanding: false))
    {
        Rubble = Slate, Size = 1.2f, Foot = 50, Height = 140, Reach = 220, Motions = [Still("gone"), .. Work()]
    };

    /// <summary>As large as a house, and always upright. When nobody comes through, light gathers in it.</summary>
    public static Structure Great { get; } = new("raad_great_portal", static (pencil, moment) => Draw(pencil, moment, isStanding: true))
    {
        Rubble = Slate, Size = 2.5f, Foot = 70, Height = 150, Reach = 220, Motions =
        [
            Loop("idle", drawings: 8, hold: 4, open: Ajar),
            new("open", 6, 4, ClipWrap.Once, static time => new Moment { Open = Ajar, Act = .5f * time, Time = time }),
            new("spawn", 5, 3, ClipWrap.Once, static time => new Moment { Open = Ajar + (1 - Ajar) * time, Act = .5f * (1 - time), Time = time }),
            Loop("open_loop", open: 1),
            new("close", 6, 3, ClipWrap.Once, static time => new Moment { Open = 1 - (1 - Ajar) * time, Time = 1 - time })
        ]
    };

    private static Motion[] Work() =>
    [
        new("open", 10, 3, ClipWrap.Once, static time => new Moment { Open = Charging * time, Time = time }),
        Loop("charge_loop", drawings: 8, hold: 3, open: Charging),
        new("spawn", 6, 3, ClipWrap.Once, static time => new Moment { Open = Charging + (1 - Charging) * time, Act = Sin(time * PI), Time = time }),
        Loop("open_loop", open: 1),
        new("close", 10, 3, ClipWrap.Once, static time => new Moment { Open = 1 - time, Time = 1 - time }),
        new("death", 10, 3, ClipWrap.Once, static time => new Moment { Open = 1, Fall = time })
    ];

    private static void Draw(Pencil pencil, Moment moment, bool isStanding)
    {
        var risen = Math.Clamp(moment.Open / Charging, 0, 1);
        var open = Math.Clamp((moment.Open - Charging) / (1 - Charging), 0, 1);
        var light = Math.Clamp(risen * 1.6f - .6f, 0, 1);
        if (isStanding) pencil.At(6, 4, 0, () => pencil.Shadow(0, 84, 28));
        else pencil.At(0, 4, 0, () => pencil.Shadow(0, 56 * risen, 18 * risen));
        pencil.Halo(0, MiddleY, 104, Pale, light * (.25f + .4f * open + .35f * moment.Act));
        if (light > 0) Way(pencil, moment, light, open);
        for (var i = 0; i < Stones; i++)
            if (!CanFall(i)) Stone(pencil, i, risen, light, isStanding);
        if (isStanding) Foot(pencil, risen, light);
        for (var i = 0; i < Stones; i++)
            if (CanFall(i)) Stone(pencil, i, risen, light, isStanding); // in front of the base, if they are on the ground there
    }

    /// <summary>The space between the stones: dark, with sparks that fall to its center, and finally a bright whirl.</summary>
    private static void Way(Pencil pencil, Moment moment, float light, float open) =>
        pencil.Part(Shapes.Oval(0, MiddleY, 44 * light, 56 * light), new Tone(0x26123c, 0x26123c, 0x160a26), () =>
        {
            pencil.Glow(0, MiddleY, 30 + 46 * open, 0x9a4fff, .45f + .45f * open);
            if (open < 1) Gather(pencil, moment, 1 - open);
            for (var i = 0; i < 4 && open > 0; i++)
            {
                using var streak = Colour.Line(i % 2 == 1 ? Colour.White : pencil.Lit(Pale).Base, 6 - i, open * .9f);
                pencil.Canvas.DrawArc(new SKRect(-36 + i * 8, MiddleY - 47 + i * 11, 36 - i * 8, MiddleY + 47 - i * 11),
                    i * 95 + moment.Time * 360, 200 - i * 25, false, streak);
            }
            pencil.Glow(0, MiddleY, 26, Colour.White, .5f * open);
            if (moment.Act > 0) pencil.Glow(0, MiddleY, 62, Colour.White, moment.Act);
        });

    private static void Gather(Pencil pencil, Moment moment, float power)
    {
        const int sparks = 9;
        for (var i = 0; i < sparks; i++)
        {
            var near = (moment.Time + i * .37f) % 1;
            var angle = i * Tau / sparks + near * 1.4f;
            float far = 1 - near * near, tail = Min(1, far + .22f);
            using var streak = Colour.Line(i % 3 == 0 ? Colour.White : pencil.Lit(Pale).Base, 2 + 3 * near, power);
            pencil.Canvas.DrawLine(Cos(angle - .3f) * 42 * tail, MiddleY + Sin(angle - .3f) * 54 * tail,
                Cos(angle) * 42 * far, MiddleY + Sin(angle) * 54 * far, streak);
        }
        pencil.Glow(0, MiddleY, 15 + 5 * Sin(moment.Time * Tau), Colour.White, .9f * power);
    }

    private static void Stone(Pencil pencil, int index, float risen, float light, bool isStanding)
    {
        float degrees = index * 30 - 240, angle = degrees * PI / 180;
        var (x, y, turn, size) = (Cos(angle) * RadiusX, MiddleY + Sin(angle) * RadiusY, degrees + 90, 1f);
        var fromTop = Math.Abs(index - Top);
        var up = Rise(risen, isStanding ? Max(0, 2 - fromTop) * .2f : (Top - fromTop) * .08f);
        if (!isStanding)
            (x, y, turn, size) = (x * (2 - up), MiddleY + (y - MiddleY) * (2 - up), turn - 140 * (1 - up), up); // out of the air around it
        else if (CanFall(index))
        {
            var place = (index - Top + 2) * 3;
            x = fallen[place] + (x - fallen[place]) * up;
            y = fallen[place + 1] + (y - fallen[place + 1]) * up;
            turn = fallen[place + 2] + (turn - fallen[place + 2]) * up;
        }
        else
            turn += (1 - up) * (index < Top ? -9 : 7);
        if (size < .05f) return;
        var isLarge = index % 2 == 0;
        pencil.At(x, y, turn, () =>
        {
            pencil.Canvas.Scale(size);
            pencil.Hard(isLarge ? Slate : Night, -15, -12, 13, -15, 16, 11, -13, 14);
            if (fromTop == 1) pencil.Hard(Slate, -9, -12, index < Top ? 14 : -14, -40, 9, -13);
            if (isLarge) Crack(pencil, light, 3, -6, -8, 2, 0, -3, 8);
        });
        if (isStanding) Snow(pencil, x, y - 12, 13, 1 - up);
    }

    private static bool CanFall(int stone) => Math.Abs(stone - Top) <= 2;

    /// <summary>The top one comes last.</summary>
    private static float Rise(float risen, float later)
    {
        var up = Math.Clamp(risen * 1.4f - later, 0, 1);
        return up * up * (3 - 2 * up);
    }

    private static void Foot(Pencil pencil, float risen, float light)
    {
        pencil.Part(Shapes.Rounded(3, -66, 7, -70, -8, -46, -16, 46, -16, 70, -8, 66, 7),
            Slate, () => Crack(pencil, light, 3, -44, 2, -30, -6, -12, 0, 8, -7, 30, -2));
        Snow(pencil, -30, -13, 26, 1 - risen);
        Snow(pencil, 34, -12, 22, 1 - risen);
    }

    private static void Crack(Pencil pencil, float light, float width, params ReadOnlySpan<float> points)
    {
        if (light < .1f) pencil.Mark(0x1f172a, width * .8f, points);
        else pencil.Vein(Colour.Mix(0x1f172a, Pale, light), width, points);
    }

    /// <summary>Covers things that haven't moved for a long time.</summary>
    private static void Snow(Pencil pencil, float x, float y, float width, float left)
    {
        if (left <= .3f) return;
        width *= left;
        pencil.Soft(Tones.Snow, x - width, y + 4, x - width * .5f, y - 5 * left, x + width * .6f, y - 4 * left, x + width, y + 4);
    }
}
