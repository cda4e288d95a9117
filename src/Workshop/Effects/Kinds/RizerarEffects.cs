/*
 * Draws one hero's quills, breath, spit and glowing ground, each from the time alone. The small
 * and big variants share a method and differ in a radius, a factor or a count. Flying pieces such
 * as Ball and Spit face right or spin around the center, and Burst and Splash draw their hits.
 * Ground and Motes are two separate loops of equal length that share GlowReach, so they cover the
 * same area when shown together.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Quills stuck in the ground, balls of energy, and what a meal does to a dragon.</summary>
internal static class RizerarEffects
{
    private const float GlowReach = 65; // the game's radius for it

    /// <summary>
    /// Shared by the spit, its splash and the glowing ground, which ties them together by colour.
    /// </summary>
    private static readonly Light sick = new(0xd8ff7a, 0x4fc81e);
    private static readonly Tone slime = new(0x8fd23c, 0xe4ff9a, 0x4c8a24);

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("hero_rizerar_quills", 26, static brush => Stuck(brush, 3, 1)),
        Effect.Still("hero_rizerar_quills_big", 36, static brush => Stuck(brush, 5, 1.3f)),

        Effect.Loop("hero_rizerar_breath", 6, 1, 44, static (brush, time) => Ball(brush, time, 9)),
        Effect.Loop("hero_rizerar_breath_big", 6, 1, 60, static (brush, time) => Ball(brush, time, 13)),
        Effect.Still("hero_rizerar_breath_trail", 24, static brush => brush.Glow(0, 0, 20, Light.Cyan, .9f)),
        new("hero_rizerar_breath_hit", 9, 2, 62, static (brush, time) => Burst(brush, time, 1)),
        new("hero_rizerar_breath_big_hit", 10, 2, 84, static (brush, time) => Burst(brush, time, 1.35f)),

        Effect.Loop("hero_rizerar_spit", 6, 2, 34, static (brush, time) => Spit(brush, time)),
        new("hero_rizerar_spit_hit", 12, 2, 76, static (brush, time) => Splash(brush, time)),

        Effect.Loop("hero_rizerar_glow_ground", 12, 3, GlowReach + 16, static (brush, time) => Ground(brush, time)),
        Effect.Loop("hero_rizerar_glow_motes", 12, 3, GlowReach + 26, static (brush, time) => Motes(brush, time)),
    ];

    /// <summary>Orange quills in small holes, each at its own angle.</summary>
    private static void Stuck(Brush brush, int quills, float size)
    {
        for (var i = 0; i < quills; i++)
        {
            // Places are centered around 0, and the rows alternate: three quills of size 1 stand
            // at x -9, 0 and 9, with y -4, 4 and -4. The turn depends on the quill's number alone,
            // so it is the same on each run.
            float x = (i - (quills - 1) / 2f) * 9 * size, y = (i % 2 * 2 - 1) * 4 * size, turn = (Chance(i, 7) - .5f) * 70;
            brush.Shadow(x + 2, y, 7 * size, .4f);
            // The quill is drawn upright with its foot near the origin, so At turns it around the
            // point where it is stuck. The shadow comes first and isn't turned.
            brush.At(x, y, () => brush.Solid(static pencil =>
            {
                pencil.Hard(Tones.Orange, -2.6f, 1, -1.4f, -14, 0, -17, 1.4f, -14, 2.6f, 1);
                pencil.Mark(Tones.Bone.Base, 1.6f, -1, -13, 1, -13);
            }), turn, size);
        }
    }

    private static void Ball(Brush brush, float time, float radius)
    {
        brush.Glow(0, 0, radius * 3.4f, Light.Cyan, .8f);
        // The tail reaches 3.4 radii to the left and the head 1 to the right, so the ball is drawn
        // as flying right.
        brush.Streak(new SKPoint(-radius * 3.4f, 0), new SKPoint(radius, 0), radius * 1.9f, Light.Cyan);
        // Seven points and a seventh of a turn per loop, so the end meets the beginning.
        brush.Star(0, 0, radius * (1.35f + .15f * Sin(time * Tau)), 7, Light.Cyan, time * Tau / 7, .62f);
        for (var i = 0; i < 3; i++)
        {
            var angle = time * Tau + i * Tau / 3;
            // The seed changes with each sixth of the loop, which makes the lightning flicker
            // while its three ends turn evenly.
            brush.Bolt(new SKPoint(0, 0), Brush.Polar(0, 0, radius * 2, angle), 1.8f, radius * .8f, i + (int)(time * 6), Light.Ice);
        }
    }

    /// <summary>
    /// The size scales the distances but not the thickness of lines, so a big hit reaches further
    /// without coarser strokes.
    /// </summary>
    private static void Burst(Brush brush, float time, float size)
    {
        brush.Glow(0, 0, 56 * size, Light.Cyan, 1 - time);
        // The parts end one after another: the star by .45, the ring's line and the bolts by .6,
        // and the glow and the sparks last.
        brush.Star(0, 0, 30 * size * (1 - Part(time, 0, .45f)), 9, Light.Cyan, .3f);
        brush.Ring(0, 0, 34 * size * Ease(time), 6 * (1 - Part(time, 0, .6f)), Light.Cyan, 1, .8f);
        for (var i = 0; i < 5 && time < .6f; i++)
        {
            float angle = i * Tau / 5 + .4f, reach = (16 + 24 * Ease(time)) * size;
            // Dividing by .6, the limit in the loop, lets the bolts thin out to nothing just as
            // they stop: 1.5 wide at time .3.
            brush.Bolt(Brush.Polar(0, 0, 8, angle), Brush.Polar(0, 0, reach, angle), 3 * (1 - time / .6f), 12, i + (int)(time * 9), Light.Ice);
        }
        brush.Sparks(time, 9, 3, 46 * size, 30, 3.6f, Light.Cyan);
    }

    /// <summary>A lump of slime with splinters of crystal in it.</summary>
    private static void Spit(Brush brush, float time)
    {
        brush.Glow(0, 0, 28, sick, .8f);
        brush.At(0, 0, () => brush.Solid(pencil =>
        {
            // The sides move out while the corners above and below move in, so the lump seems to
            // keep its volume. At a quarter of the loop it is 1.6, and the left side is at -13.6.
            // After a full loop it is back at 0.
            var wobble = 1.6f * Sin(time * Tau);
            pencil.Soft(slime, -12 - wobble, 0, -8, -10 + wobble, 4, -11, 13 + wobble, -3, 10, 9 - wobble, -4, 12);
            // Drawn after the slime, so that the splinters lie on top of it. They turn with the
            // lump, once per loop.
            pencil.Hard(pencil.Hot(Tones.Cyan), -3, -4, 3, -9, 6, -1, 0, 2);
            pencil.Hard(pencil.Hot(Tones.Cyan), -7, 2, -3, 3, -4, 8);
        }), time * 360);
    }

    private static void Splash(Brush brush, float time)
    {
        brush.Glow(0, -4, 64, sick, 1 - time);
        brush.Star(0, -4, 28 * (1 - Part(time, 0, .3f)), 8, sick, .2f);
        brush.Ring(0, 0, 50 * Ease(time), 6 * (1 - time), sick);
        brush.Cloud(Enumerable.Range(0, 9).Select(i =>
        {
            // Chance gets the puff's number and not the time, so a puff keeps its own distance,
            // height and size from picture to picture.
            var place = Brush.Polar(0, 0, 10 + 30 * Ease(time) * (.7f + .4f * Chance(i)), i * Tau / 9);
            // The flattening applies to the place on the ground but not to the lift. Puffs shrink
            // to a fifth of their size, and from .6 on the whole cloud fades as well.
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 3 - 18 * Swell(time) * Chance(i, 2), (8 + 4 * Chance(i, 3)) * (1 - .8f * time));
        }), slime, 1 - Part(time, .6f, 1));
        brush.Debris(time, 7, 5, 58, 40, 4.4f, Tones.Ice, Brush.Piece.Splinter);
    }

    /// <summary>Rings spread out to the edge of its range.</summary>
    private static void Ground(Brush brush, float time)
    {
        // The glow is round, so the squeeze by Slant is what lays it on the ground.
        brush.Among(0, 0, 0, 1, Brush.Slant, () => brush.Glow(0, 0, GlowReach + 12, sick, .5f + .08f * Sin(time * Tau)));
        // Stands still at the exact range, while the rings below only run up to it.
        brush.Ring(0, 0, GlowReach, 2.6f, sick, .9f);
        for (var i = 0; i < 2; i++)
        {
            // Two rings, half a loop apart, each running from 13 to 65. At time .5 they have
            // changed places.
            var run = Fraction(time + i / 2f);
            brush.Ring(0, 0, GlowReach * (.2f + .8f * run), 3.4f * Swell(run), sick, .7f * Swell(run));
        }
    }

    private static void Motes(Brush brush, float time)
    {
        for (var i = 0; i < 14; i++)
        {
            // The root spreads the motes evenly over the area, where equal steps would crowd the
            // middle. The first stands about 11 from the center and the last about 59, inside the
            // range of 65.
            float risen = Fraction(time + Chance(i)), angle = i * 2.4f, far = GlowReach * .92f * Sqrt((i + .5f) / 14);
            float x = Cos(angle) * far + 4 * Sin((risen + i) * Tau), y = Sin(angle) * far * Brush.Slant - 34 * risen;
            // Size and strength both follow Swell, so they change together as the mote rises by 34
            // and starts again from the ground.
            brush.Glow(x, y, 8 * Swell(risen), sick, .8f * Swell(risen));
            brush.Dot(x, y, 2 * Swell(risen), Colour.Mix(sick.Colour, Colour.White, .5f));
        }
    }
}
