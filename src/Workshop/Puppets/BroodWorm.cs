using System.Numerics;
using Quellmarch.Workshop.Drawing;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>A Fellwright worm that rises out of the ground: a chain of rings, and a head with jaws.</summary>
internal static class BroodWorm
{
    private const int Rings = 7;
    private const float RingStep = 17;

    public static readonly Puppet Puppet = new("brood_worm",
        [
            new("hole", 160, 84, DrawHole),
            new("ring", 80, 60, DrawRing),
            new("head", 110, 100, DrawHead),
            new("jaw", 60, 40, DrawJaw)
        ],
        [
            new("Idle", 30, 1 / 15f, t => Pose(lean: 6 * Sin(t * Tau), wave: 5 * Sin(t * Tau + 1), jaws: 8 + 6 * Sin(t * Tau * 2), height: 1)) { Loops = true },
            new("Attack", 18, 1 / 20f,
                t => Pose(lean: Strike(t), wave: 4 * Sin(t * Tau), jaws: t < .45f ? 50 * t / .45f : 50 * Max(0, 1 - (t - .45f) * 4), height: 1))
            {
                Events = new Dictionary<int, string> { [9] = "hit" }
            },
            new("Rise", 20, 1 / 20f, t => Pose(lean: 0, wave: 12 * (1 - t), jaws: 30 * (1 - t), height: Smooth(t + .05f))) { Events = new Dictionary<int,
                string> { [0] = "rise" } },
            new("Sink", 20, 1 / 20f, t => Pose(lean: 0, wave: 12 * t, jaws: 12, height: Smooth(1 - t))),
            new("Death", 24, 1 / 20f, t => Pose(lean: -70 * Smooth(t * 1.2f), wave: 10 * Sin(t * 9) * (1 - t),
                jaws: 35, height: 1 - .75f * Smooth((t - .3f) / .7f), alpha: Min(1, 4 * (1 - t))))
        ]);

    // Back, then quickly forward over the victim, and slowly up again.
    private static float Strike(float t) => t < .4f ? -22 * Smooth(t / .4f) : t < .55f
        ? -22 + 80 * Smooth((t - .4f) / .15f) : 58 * (1 - Smooth((t - .55f) / .45f));

    /// <param name="lean">Degrees from upright to the head, positive to the right.</param>
    /// <param name="wave">How far the body winds.</param>
    /// <param name="height">The part of the body that is above the ground.</param>
    private static IEnumerable<Placement> Pose(float lean, float wave, float jaws, float height, float alpha = 1)
    {
        yield return new("hole", Matrix3x2.Identity, alpha);
        var place = new Vector2(0, 6);
        var shown = Rings * height;
        for (var i = 0; i < shown; i++)
        {
            var part = (i + 1f) / Rings;
            var angle = (lean * part + wave * Sin(part * 4)) * PI / 180;
            place += new Vector2(Sin(angle), -Cos(angle)) * RingStep * Min(1, shown - i);
            var size = 1.05f - .3f * part;
            yield return new("ring", Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(place), alpha);
        }
        var head = Matrix3x2.CreateRotation(lean * PI / 180) * Matrix3x2.CreateTranslation(place + new Vector2(4, -14));
        yield return new("jaw", Matrix3x2.CreateRotation(-jaws * PI / 180) * Matrix3x2.CreateTranslation(24, -2) * head, alpha);
        yield return new("jaw", Matrix3x2.CreateScale(1, -1) * Matrix3x2.CreateRotation(jaws * PI / 180) * Matrix3x2.CreateTranslation(24, 6) * head, alpha);
        yield return new("head", head, alpha);
        yield return new("mouth", Matrix3x2.CreateTranslation(40, 2) * head, IsPoint: true);
    }

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static void DrawHole(Pencil pencil)
    {
        pencil.Ball(0, 4, 66, 22, Tones.Plum);
        pencil.Inlay(Shapes.Oval(0, 2, 48, 13), Tones.Night);
        for (var i = 0; i < 9; i++)
        {
            var turn = i * Tau / 9 + .3f;
            if (Sin(turn) > -.2f) pencil.Stone(Cos(turn) * 64, 4 + Sin(turn) * 20, 17, 13, Tones.Basalt);
        }
    }

    private static void DrawRing(Pencil pencil)
    {
        pencil.Hard(Tones.Bone, -34, 2, -26, -16, -18, 2);
        pencil.Ball(0, 0, 28, 19, Tones.Purple);
        pencil.Ball(15, 4, 11, 12, Tones.Flesh);
    }

    private static void DrawHead(Pencil pencil)
    {
        pencil.Hard(Tones.Bone, -28, -14, -44, -38, -12, -24);
        pencil.Hard(Tones.Bone, -10, -22, -14, -46, 8, -26);
        pencil.Soft(Tones.Purple, -34, -8, -18, -30, 14, -28, 34, -10, 32, 14, 8, 28, -22, 24);
        pencil.Ball(27, 2, 10, 13, Tones.Night);
        pencil.Ball(8, -13, 7, 7, pencil.Lit(Tones.Green));
        pencil.Ball(-7, -16, 5, 5, pencil.Lit(Tones.Green));
    }

    private static void DrawJaw(Pencil pencil) => pencil.Soft(Tones.Bone, -6, -7, 12, -13, 26, -2, 14, -3, 4, 6, -6, 5);
}
