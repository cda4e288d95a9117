using System.Numerics;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Structures.Enemies;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The nest from the battles as a breathing figure. Now and then it sighs, and spores rise.</summary>
internal static class BreathingNest
{
    private const int Width = 240, Height = 290, Spores = 5;

    public static readonly Puppet Puppet = new("breathing_nest",
        [
            Part("ground", static pencil => Nest.Ground(pencil, 0)), Part("left_horns", static pencil => Horns(pencil, -1)),
            Part("right_horns", static pencil => Horns(pencil, 1)),
            Part("ring_0", static pencil => Nest.Ring(pencil, 0, 0)), Part("ring_1", static pencil => Nest.Ring(pencil, 1, 0)),
            Part("ring_2", static pencil =>
            {
                Nest.Ring(pencil, 2, 0);
                Nest.Crown(pencil, 0);
            }),
            Part("mouth", static pencil => Nest.Mouth(pencil, 0, .3f)), Part("lamps", static pencil => Nest.Lamps(pencil, 0)), Part("feet", Nest.Feet),
            new("spore", 40, 40, Nest.Spore)
        ],
        [
            new("Breathe", 44, 1 / 12f, static t => Pose(Sin(t * Tau))) { Loops = true },
            new("Sigh", 48, 1 / 16f, static t => Pose(Cut.Keys(t, (0, 0), (.4f, 3), (.5f, 3), (.7f, -1.6f), (1, 0)), Cut.Phase(t, .45f, 1)))
        ]);

    private static PuppetPart Part(string name, Action<Pencil> draw) => new(name, Width, Height, draw);

    private static void Horns(Pencil pencil, int side)
    {
        for (var i = 0; i < Nest.Rings; i++) Nest.DrawHorn(pencil, i, side, 0);
    }

    /// <param name="breath">1 is full, -1 empty, and a sigh goes beyond that.</param>
    /// <param name="spores">How far they have risen, from 0 to 1. They are invisible at both ends.</param>
    private static IEnumerable<Placement> Pose(float breath, float spores = 0)
    {
        yield return Cut.Put("ground", 0, 0);
        yield return Around("left_horns", -30, -20, turn: -1.6f * breath);
        yield return Around("right_horns", 30, -20, turn: 1.6f * breath);
        yield return Around("ring_0", 0, 0, wide: 1 + .008f * breath);
        yield return Around("ring_1", 0, -30, wide: 1 + .022f * breath, high: 1 + .045f * breath);
        yield return Around("ring_2", 0, -62, wide: 1 + .035f * breath, high: 1 + .06f * breath, lift: 2.4f * breath);
        yield return Around("mouth", 0, 5, wide: 1 + .03f * breath, high: 1 + .05f * breath);
        yield return Around("lamps", 0, -30, high: 1 + .03f * breath);
        yield return Cut.Put("feet", 0, 0);
        if (spores is <= 0 or >= 1) yield break;
        for (var i = 0; i < Spores; i++)
        {
            var way = spores * (1 - .09f * i);
            var (x, y) = ((i - 2) * 16 * way + 5 * Sin(way * 9 + i), -100 - (52 + i * 3 % 7 * 5) * way);
            yield return Cut.Put("spore", x, y, size: .6f + .5f * way, alpha: Min(1, 3 * (1 - way)));
        }
    }

    /// <summary>A part that is drawn in its place, then rotated and stretched around one of its points.</summary>
    private static Placement Around(string part, float x, float y, float turn = 0, float wide = 1, float high = 1, float lift = 0) =>
        new(part, Matrix3x2.CreateTranslation(-x, -y) * Matrix3x2.CreateScale(wide, high) * Matrix3x2.CreateRotation(turn * PI / 180)
            * Matrix3x2.CreateTranslation(x, y - lift));
}
