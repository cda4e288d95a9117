/*
 * Draws a hero's glaive, her final burst, two colours of drones and a large ship with its light,
 * shadow and trail. The drone methods take a light, and Drone a hull tone too, so that both
 * colours share their shapes. The ship is split into separate effects, and Hull is the one shape
 * behind both the ship and its shadow. Each picture follows from the time alone, and loops turn by
 * whole steps so that they close.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Shatra's glaive in flight, her drones, and the ship that carries people off. Flying things are drawn around their own center.</summary>
internal static class ShatraEffects
{
    /// <summary>
    /// The reach in All adds 20 to this, so a longer trail enlarges its canvas too.
    /// </summary>
    private const float TrailLength = 230;

    private static readonly Light rose = new(0xff9ae8, 0xc23fe0);
    private static readonly Tone gilt = Tones.Gold;

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("hero_shatra_glaive", 8, 1, 44, static (brush, time) => Glaive(brush, time)),
        new("hero_shatra_glaive_hit", 7, 2, 48, static (brush, time) => GlaiveHit(brush, time)),
        new("hero_shatra_blast", 16, 2, 110, static (brush, time) => LastBlast(brush, time)),

        Effect.Loop("hero_shatra_drone", 4, 2, 44, static (brush, time) => Drone(brush, time, Tones.Violet, rose)),
        Effect.Loop("hero_shatra_drone_red", 4, 2, 44, static (brush, time) => Drone(brush, time, Tones.Crimson, Light.Fire)),
        Effect.Still("hero_shatra_drone_light", 60, static brush => DroneLight(brush, rose)),
        Effect.Still("hero_shatra_drone_light_red", 60, static brush => DroneLight(brush, Light.Red)),
        Effect.Still("hero_shatra_drone_shot", 24, static brush => Shot(brush, rose)),
        Effect.Still("hero_shatra_drone_shot_red", 24, static brush => Shot(brush, Light.Red)),
        new("hero_shatra_drone_blast", 9, 2, 66, static (brush, time) => Bomb(brush, time, rose)),
        new("hero_shatra_drone_blast_red", 9, 2, 66, static (brush, time) => Bomb(brush, time, Light.Red)),

        Effect.Loop("hero_shatra_mothership", 8, 3, 130, static (brush, time) => Ship(brush, time)),
        Effect.Still("hero_shatra_mothership_shadow", 130, static brush => ShipShadow(brush)),
        Effect.Still("hero_shatra_mothership_shine", 150, static brush =>
        {
            brush.Glow(0, 0, 144, rose);
            brush.Star(0, 0, 84, 8, Light.Violet);
        }),
        Effect.Still("hero_shatra_mothership_trail", TrailLength + 20, static brush => Trail(brush)),
        Effect.Loop("hero_shatra_mothership_ground", 8, 3, 110, static (brush, time) => Ground(brush, time)),
        Effect.Still("hero_shatra_beam", 90, static brush => Beam(brush)),
        new("hero_shatra_abduction", 11, 2, 70, static (brush, time) => Abduction(brush, time))
    ];

    /// <summary>The head of her glaive, spinning so fast that it leaves a ring.</summary>
    private static void Glaive(Brush brush, float time)
    {
        brush.Glow(0, 0, 36, Light.Violet, .7f);
        for (var piece = 0; piece < 14; piece++)
        {
            // Each piece trails the one before by .19 radians, so the last is 2.47 behind, about
            // 140 degrees. A streak spans .21, a little more than that step, which closes the
            // gaps. The width falls from 7 to .5.
            var angle = time * Tau - piece * .19f;
            brush.Streak(Brush.Polar(0, 0, 21, angle - .16f), Brush.Polar(0, 0, 21, angle + .05f), 7 - piece * .5f, Light.Violet);
        }
        // Turns once per loop, in step with the trail, which lies underneath because it is drawn
        // first.
        brush.At(0, 0, () => brush.Solid(static pencil =>
        {
            pencil.Box(-8, 0, 22, 4, 2, gilt);
            pencil.Soft(new Tone(0xe3c4ff, 0xffffff, 0xa878e0), -4, 13, 3, 17, 15, 13, 21, 0, 15, -14, 3, -18, 10, -7, 7, 5);
            pencil.Ball(2, 1, 3.4f, 3.4f, gilt);
        }), time * 360);
    }

    private static void GlaiveHit(Brush brush, float time)
    {
        // Starts at .05 instead of 0, so the first picture is already partway into the flash, and
        // still ends at 1.
        brush.Flash(0, 0, .05f + time * .95f, 18, Light.Violet);
        // The step of 2 skips 0 and leaves two cuts, at -32 and 32 degrees, which cross in the
        // middle.
        for (var cut = -1; cut < 2; cut += 2)
            brush.At(0, 0, () =>
            {
                var half = 34 * Ease(time * 2);
                brush.Streak(new SKPoint(-half, 0), new SKPoint(half, 0), 9 * (1 - time), Light.Violet);
            }, cut * 32);
        brush.Sparks(time, 7, 3, 34, 18, 3.4f, rose);
    }

    /// <summary>Her power gathers while she falls, and bursts at the clip's event.</summary>
    private static void LastBlast(Brush brush, float time)
    {
        const float burst = .4f;
        // The two phases never mix: the gathering returns early, and the burst measures its own
        // time from 0 to 1.
        if (time < burst)
        {
            var gathered = time / burst;
            brush.Glow(0, -16, 20 + 24 * gathered, Light.Violet, .4f + .5f * gathered);
            for (var i = 0; i < 10; i++)
            {
                // The offset of .3 staggers the streaks. Halfway through, streak 1 is at .8 of its
                // way, so its head is about 12 from the center and its tail 13 further out.
                float angle = i * Tau / 10 + gathered, far = 62 * (1 - Fraction(gathered + i * .3f));
                brush.Streak(Brush.Polar(0, -16, far + 13, angle), Brush.Polar(0, -16, far, angle), 4, rose);
            }
            return;
        }
        var after = Part(time, burst, 1);
        brush.Flash(0, -10, .03f + after * 1.2f, 52, Light.Violet);
        brush.Ring(0, 0, 82 * Ease(after), 11 * (1 - after), Light.Violet);
        brush.Ring(0, 0, 58 * Ease(after), 5 * (1 - after), Light.White, .8f);
        brush.Sparks(after, 18, 5, 88, 46, 5.4f, rose);
        brush.Cloud(Enumerable.Range(0, 8).Select(i =>
        {
            var place = Brush.Polar(0, 0, 56 * Ease(after), i * Tau / 8);
            // Swell gets .15 at the start, so the smoke already has some size when it appears. The
            // cloud's strength falls to 0 by the end.
            return new Brush.Puff(place.X, place.Y * Brush.Slant - 8 * after, 11 * Swell(.15f + after * .85f));
        }), new Tone(0x6d4a94, 0xa884d0, 0x472d66), .75f * (1 - after));
    }

    /// <summary>A small crescent that flies with its points forward.</summary>
    private static void Drone(Brush brush, float time, Tone hull, Light light)
    {
        // Lies between .6 and 1, so the jet's tail moves between about -26 and -32 and comes back
        // to the same length after a loop.
        var flicker = .8f + .2f * Sin(time * Tau);
        brush.Streak(new SKPoint(-18 - 14 * flicker, 1), new SKPoint(-10, 1), 8, light);
        brush.Glow(-14, 1, 15, light, .6f);
        brush.Solid(pencil =>
        {
            // The far wing comes first and the near one after the body, because later shapes cover
            // earlier ones.
            pencil.Soft(hull.Far, -15, -3, -6, -15, 14, -17, 22, -13, 8, -10, 0, -2);
            pencil.Soft(hull, -17, 2, -11, -8, 3, -10, 13, -4, 15, 2, 8, 8, -8, 9);
            pencil.Soft(hull, -16, 3, -9, 12, 10, 16, 25, 11, 9, 8, 0, 3);
            pencil.Hard(gilt, -12, 4, -8, 12, 8, 14, 16, 12, 4, 9);
            // Takes its colour from the light, so it matches the jet in both variants.
            pencil.Ball(5, -2, 6, 4.6f, pencil.Lit(light.Colour));
        });
    }

    /// <summary>
    /// Holds no hull, so this light is a picture of its own. It reaches further behind than ahead,
    /// like the jet.
    /// </summary>
    private static void DroneLight(Brush brush, Light light)
    {
        brush.Glow(0, 0, 44, light);
        brush.Streak(new SKPoint(-56, 0), new SKPoint(26, 0), 32, light);
    }

    private static void Shot(Brush brush, Light light)
    {
        brush.Glow(0, 0, 15, light, .8f);
        brush.Streak(new SKPoint(-17, 0), new SKPoint(7, 0), 7, light);
    }

    private static void Bomb(Brush brush, float time, Light light)
    {
        brush.Flash(0, -5, .04f + time, 30, light);
        brush.Ring(0, 0, 46 * Ease(time * 1.3f), 6 * (1 - time), light);
        brush.Sparks(time, 9, 4, 46, 32, 4, light);
        brush.Debris(time, 4, 6, 34, 26, 3, Tones.Basalt);
        // Subtracting 1.5 centers the four puffs: they drift towards -19.5, -6.5, 6.5 and 19.5.
        // The smoke keeps its strength until .45 and then fades.
        brush.Cloud(Enumerable.Range(0, 4).Select(i => new Brush.Puff((i - 1.5f) * 13 * Ease(time), -5 - 13 * time * (1 + Chance(i)),
            8 * Swell(.1f + time * .9f))), new Tone(0x6b5a7a, 0x9d8cb0, 0x463a55), .7f * (1 - Part(time, .45f, 1)));
    }

    /// <summary>A crescent as wide as a house, points down, with a golden crown. Lights run along its edge.</summary>
    private static void Ship(Brush brush, float time)
    {
        brush.Glow(0, 26, 62, rose, .55f + .15f * Sin(time * Tau));
        Hull(brush);
        for (var lamp = 0; lamp < 9; lamp++)
        {
            // The delay depends on the distance from the middle, so light runs outward on both
            // sides at once and reaches the tips half a loop later.
            float side = (lamp - 4) / 4f, lit = Swell(Fraction(time - Abs(side) * .5f));
            // The square bends the row of lamps along the hull: 9 below the center in the middle,
            // and 24 at the tips, 84 to either side.
            brush.Glow(side * 84, 9 + 15 * side * side, 5 + 6 * lit, Light.Gold, .35f + .6f * lit);
            brush.Dot(side * 84, 9 + 15 * side * side, 2.2f, Colour.White, .5f + .5f * lit);
        }
        // Drawn after the hull, so it shines over the opening, while the wide glow at the start
        // stays behind the ship.
        brush.Glow(0, 27, 30, rose, .9f);
        brush.Ring(0, 27, 17 + 2 * Sin(time * Tau), 3.4f, rose);
    }

    private static void Hull(Brush brush) => brush.Solid(static pencil =>
    {
        // Multiplying x by -1 and 1 mirrors the fins and spikes. They come before the body, which
        // covers their feet.
        for (var side = -1; side < 2; side += 2)
        {
            pencil.Hard(Tones.Violet.Far, side * 40, -16, side * 74, -42, side * 66, -8);
            pencil.Hard(gilt, side * 12, -32, side * 22, -62, side * 32, -28);
        }
        pencil.Hard(gilt, -13, -34, 0, -76, 13, -34);
        pencil.Soft(Tones.Violet, -112, 48, -104, 10, -66, -22, 0, -36, 66, -22, 104, 10, 112, 48, 84, 24, 44, 19, 0, 22, -44, 19, -84, 24);
        pencil.Soft(Tones.Plum, -86, 14, -44, -2, 0, -6, 44, -2, 86, 14, 44, 12, 0, 15, -44, 12);
        pencil.Ball(0, 25, 27, 11, gilt);
        pencil.Ball(0, 27, 18, 7, pencil.Lit(0xff9ae8));
        pencil.Ball(0, -20, 17, 9, pencil.Lit(Tones.Pale));
    });

    private static void ShipShadow(Brush brush)
    {
        // The hull gets a layer of its own, because the colour below goes wherever the layer
        // already has pixels. Straight on the canvas, it would also stain whatever had been drawn
        // there.
        brush.Canvas.SaveLayer(null);
        Hull(brush);
        // SrcATop keeps the hull's outline and its soft edges. At .96 a trace of the shading
        // remains.
        brush.Canvas.DrawColor(Colour.Of(0x24103f, .96f), SKBlendMode.SrcATop);
        brush.Canvas.Restore();
    }

    /// <summary>Upward, to where it came from and will return to.</summary>
    private static void Trail(Brush brush)
    {
        // Seven rays fan out downward. The middle one runs from -230 to 12 and is 19 wide, and the
        // outermost from -152 to 0, 10 wide, and they start 27 but end 81 from the middle.
        for (var ray = -3; ray < 4; ray++)
            brush.Streak(new SKPoint(ray * 9, -TrailLength + 26 * Abs(ray)), new SKPoint(ray * 27, 12 - 4 * Abs(ray)), 19 - 3 * Abs(ray), Light.Violet, .8f);
    }

    private static void Ground(Brush brush, float time)
    {
        brush.Shadow(0, 0, 88, .34f);
        brush.Ring(0, 0, 74 - 4 * time, 2.6f, rose, .5f + .3f * Sin(time * Tau));
        brush.Among(0, 0, 0, 1, Brush.Slant, () =>
        {
            for (var mark = 0; mark < 6; mark++)
            {
                // Six marks move on by a sixth of a turn per loop, so each ends where the next one
                // began.
                var angle = (mark + time) * Tau / 6;
                // The tail is at 86 and the head at 62, so the marks point inward. Among flattens
                // them after they are placed on a round circle.
                brush.Streak(Brush.Polar(0, 0, 86, angle), Brush.Polar(0, 0, 62, angle), 7, rose);
            }
        });
    }

    private static void Beam(Brush brush)
    {
        brush.Glow(0, 0, 42, rose);
        // Runs from below to above, so the streak's head points up towards the ship.
        brush.Streak(new SKPoint(0, 52), new SKPoint(0, -34), 25, rose);
        brush.Star(0, -12, 20, 6, Light.White);
    }

    /// <summary>Light takes hold of someone from the ground up, and leaves nothing behind.</summary>
    private static void Abduction(Brush brush, float time)
    {
        // Reaches its end at .95, a little before the effect does. Ring, column and streaks share
        // it, so they take hold and let go together.
        var held = Swell(Part(time, 0, .95f));
        brush.Ring(0, 16, 28 * (1 - .6f * time), 3.4f * held, rose);
        brush.At(0, 16, () => brush.Column(0, 32 * held, 74, rose, .75f));
        for (var i = 0; i < 9; i++)
        {
            // A streak narrows towards the middle as it rises: one that starts 15 to the side ends
            // 6 from it. Chance staggers the starts, and 1.6 lets each rise more than once.
            float risen = Fraction(time * 1.6f + Chance(i)), x = (Chance(i, 3) - .5f) * 30 * (1 - risen * .6f);
            // Each streak is 12 long and climbs 66 in one rise, with its head above its tail.
            brush.Streak(new SKPoint(x, 20 - 66 * risen), new SKPoint(x, 8 - 66 * risen), 4 * held * Swell(risen), Light.White);
        }
    }
}
