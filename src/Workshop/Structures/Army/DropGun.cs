using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>The small tower that falls from orbit and can walk.</summary>
internal static class DropGun
{
    private const int Steps = 12;

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("reinforcement_tower", Legs)
        {
            Reach = 110, Foot = 44, Height = 60,
            Motions =
            [
                Still("idle"),
                // The gun is mounted on the body, and the game raises it with these frames.
                new("walk", Steps, 1, ClipWrap.Loop,
                    static time => new Moment { Time = time, Act = 1 }) { Events = [new(0, "step"), new(2, "step"), new(6, "step"), new(8, "step")] }
            ]
        },
        new("reinforcement_tower_base", static (pencil, _) => Foot(pencil)) { Reach = 80, Motions = [Still()] },
        new("reinforcement_tower_gun", Guns.Minigun) { Size = .8f, Reach = 90, Motions = [Turn()] },
        new("reinforcement_tower", Land) { Reach = 190, Motions = [new("spawn_hit", 8, 2, ClipWrap.Once, static time => new Moment { Time = time })] }
    ];

    private static void Foot(Pencil pencil)
    {
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 40, 16));
        pencil.Drum(0, 0, 36, 12, Steel);
        pencil.Box(0, -22, 44, 26, 7, Iron);
        pencil.Lamp(-12, -20, 4, Cyan);
        pencil.Lamp(12, -20, 4, Cyan);
    }

    private static void Legs(Pencil pencil, Moment moment)
    {
        var lift = moment.Act * (Sin(moment.Time * Tau * 2 - PI / 4) + 1) * 2;
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 48, 18));
        for (var i = 0; i < 4; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var back = i < 2;
            var phase = (moment.Time + (i is 0 or 3 ? 0 : .5f)) * Tau;
            SKPoint hip = new(side * 15, -34 - lift);
            SKPoint foot = new(side * (back ? 27 : 50) + moment.Act * Cos(phase) * 8, (back ? -12 : 9) - moment.Act * Max(0, Sin(phase)) * 9);
            SKPoint knee = new(side * (back ? 26 : 44), -48 - lift);
            pencil.Limb(hip, knee, 9, back ? Iron.Far : Iron);
            pencil.Limb(knee, foot, 8, back ? Iron : Steel);
            pencil.Ball(foot.X, foot.Y, 8, 4.5f, Steel);
        }
        pencil.Drum(0, -28 - lift, 24, 12, Blue);
        pencil.Lamp(0, -31 - lift, 4.5f, Cyan);
    }

    /// <summary>Its capsule has fallen and bursts open on the ground.</summary>
    private static void Land(Pencil pencil, Moment moment)
    {
        var gone = moment.Time;
        pencil.Power = 1 - gone;
        if (gone < .5f)
            pencil.Burst(0, -16, 54 * (1 - gone), 0xffb050);
        if (pencil.Inking)
            return;
        using var ring = Colour.Line(0xffe0b0, 10 * (1 - gone), 1 - gone);
        pencil.Canvas.DrawOval(0, 0, 40 + gone * 80, (40 + gone * 80) * Solids.Slant, ring);
        for (var i = 0; i < 9; i++)
        {
            var angle = i * Tau / 9;
            using var dust = Colour.Fill(0xc8a888, .5f * (1 - gone));
            pencil.Canvas.DrawCircle(Cos(angle) * (34 + gone * 66), Sin(angle) * (16 + gone * 28) - gone * 14, 12 + gone * 8, dust);
        }
    }
}
