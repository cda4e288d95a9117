using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The flying office's staff: paperweights that hover, look and fall on people, and crawlers that close a tower's site for good.</summary>
internal static class ClerkZeroStaff
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("clerk_minion_idle", 12, 4, 30, static (brush, time) => Minion(brush,
            new() { Look = 5 * Sin(time * Tau), Lid = time is > .4f and < .5f ? 1 : .3f })),
        new("clerk_minion_arrive", 10, 2, 44, static (brush, time) =>
        {
            brush.Ring(0, 0, 36 * Ease(time), 5 * (1 - time), Light.Cyan, flat: 1);
            brush.At(0, 0, () => Minion(brush, new() { Lid = 1 - Part(time, .5f, .8f) * .7f }), 200 * (1 - Ease(time)),
                .5f + .5f * Ease(time) + .18f * Swell(time));
        }),
        new("clerk_minion_shoot", 5, 2, 44, static (brush, time) =>
        {
            Minion(brush, new() { Lid = .45f, Pushed = -4 * Swell(time) });
            brush.Flash(17, 4, time * 1.3f, 11, Light.Red);
        }),
        Effect.Loop("clerk_minion_sacrifice", 8, 2, 52, static (brush, time) =>
        {
            brush.Glow(0, 0, 44, Light.Red, .5f + .4f * Sin(time * Tau * 2));
            brush.At(2 * Sin(time * Tau * 3), 1.6f * Cos(time * Tau * 2), () => Minion(brush, new() { Hot = .6f + .4f * Sin(time * Tau * 2), Spikes = 1 }));
        }),

        new("clerk_crawler_arrive", 14, 2, 64, static (brush, time) =>
        {
            brush.Debris(time, 7, 5, 44, 20, 4, Steel, Brush.Piece.Plate);
            var up = Part(time, .25f, .8f);
            Crawler(brush, new() { Rise = Ease(up) * (1 + .2f * Swell(up)), Barrier = Part(time, .7f, 1) * .5f });
        }),
        Effect.Loop("clerk_crawler_idle", 8, 4, 60, static (brush, time) => Crawler(brush, new() { Rise = 1 + .06f * Sin(time * Tau), Barrier = .5f })),
        Effect.Loop("clerk_crawler_walk", 10, 2, 60, static (brush, time) => Crawler(brush,
            new() { Step = time, Rise = 1 + .07f * Sin(time * Tau * 2), Barrier = .5f })),
        new("clerk_crawler_shoot", 10, 2, 60, static (brush, time) =>
        {
            Crawler(brush, new() { Rise = 1 - .35f * Swell(Part(time, .1f, .9f)), Barrier = .5f, Hot = 1 - Part(time, .4f, .9f),
                Pushed = -6 * Swell(Part(time, .35f, .8f)) });
            brush.Flash(16, -12, Part(time, .35f, .85f), 17, Light.Red);
        }),
        new("clerk_crawler_settle", 16, 2, 66, static (brush, time) =>
        {
            // It sits down, digs its feet in, and closes the barrier.
            Crawler(brush, new() { Rise = 1 - Ease(Part(time, .1f, .45f)), Spread = Ease(Part(time, .1f, .45f)),
                Barrier = .5f + .5f * Ease(Part(time, .5f, .8f)) });
            if (time > .38f)
                brush.Cloud(Enumerable.Range(0, 8).Select(i => new Brush.Puff(Cos(i * Tau / 8) * (26 + 22 * time), Sin(i * Tau / 8) * 12, 7 * (1 - time))),
                    Steel, 1 - time);
        }),
        Effect.Loop("clerk_crawler_hold", 8, 4, 66, static (brush, time) => Crawler(brush, new() { Rise = 0, Spread = 1, Barrier = 1, Blink = time < .5f })),
        new("clerk_crawler_death", 14, 2, 84, static (brush, time) =>
        {
            if (time < .3f)
                Crawler(brush, new() { Rise = 1 - time, Barrier = .5f, Pushed = 3 * Sin(time * 60) });
            brush.At(0, -12, () => Explosions.Burst(brush, time, 30, Light.Fire, Steel, Shell, 7));
            brush.Debris(time, 6, 9, 56, 44, 6, Teal, Brush.Piece.Plate);
        }),
    ];

    private readonly record struct Weight()
    {
        public float Look { get; init; }
        public float Lid { get; init; }
        public float Pushed { get; init; }

        /// <summary>How red it glows.</summary>
        public float Hot { get; init; }
        public float Spikes { get; init; }
    }

    private static void Minion(Brush brush, Weight mood) => brush.At(mood.Pushed, 0, () => brush.Solid(pencil =>
    {
        for (var i = 0; i < 7 && mood.Spikes > 0; i++)
            pencil.At(0, 0, i * 360 / 7f + 12, () => pencil.Hard(Steel, -5, -15, 5, -15, 0, -15 - 12 * mood.Spikes));
        var hull = new Tone(Colour.Mix(Shell.Base, 0xf05040, mood.Hot), Colour.Mix(Shell.Light, 0xffd0a0, mood.Hot),
            Colour.Mix(Shell.Dark, 0x9c2030, mood.Hot));
        pencil.Ball(0, 0, 18, 18, hull);
        pencil.Box(0, 17, 17, 6, 2, Teal);
        pencil.Ball(2 + mood.Look, 2, 9.5f, 9.5f, Night);
        pencil.Ball(2 + mood.Look, 2, 6.5f, 6.5f, pencil.Lit(Lens));
        pencil.Inlay(Shapes.Oval(mood.Look, 0, 2, 2), new Tone(Colour.White, Colour.White, Colour.White));
        var low = -10 + 20 * mood.Lid;
        pencil.Soft(Teal, -19, -4, -15, -19, 15, -19, 19, -4, 12, low, -12, low);
        pencil.Glow(2 + mood.Look, 2, 22, Lens, .5f);
    }));

    private readonly record struct Beetle()
    {
        /// <summary>How high it stands on its legs, and how far apart they are.</summary>
        public float Rise { get; init; }
        public float Spread { get; init; }

        /// <summary>The progress through one step, from 0 to 1. Below 0 it stands.</summary>
        public float Step { get; init; } = -1;

        /// <summary>How wide its barrier is. 1 closes the site.</summary>
        public float Barrier { get; init; }
        public bool Blink { get; init; }
        public float Hot { get; init; }
        public float Pushed { get; init; }
    }

    private static void Crawler(Brush brush, Beetle mood)
    {
        var body = -9 - 10 * mood.Rise;
        brush.Shadow(0, 0, 34 + 10 * mood.Spread);
        brush.At(mood.Pushed, 0, () => brush.Solid(pencil =>
        {
            for (var k = 1; k >= 0; k--) // the far legs first
                foreach (var side in (int[])[-1, 1])
                {
                    var pace = mood.Step < 0 ? 0 : mood.Step * Tau + k * PI + (side > 0 ? PI / 2 : 0);
                    float lift = mood.Step < 0 ? 0 : 7 * Max(0, Sin(pace)), forward = mood.Step < 0 ? 0 : 6 * Cos(pace);
                    float foot = side * (24 + k * 11 + 9 * mood.Spread) + forward, knee = side * (20 + k * 9 + 5 * mood.Spread) + forward * .5f;
                    pencil.Limb(new SKPoint(side * 10, body), new SKPoint(knee, body - 10 + k * 4 - lift), 6.5f, Steel);
                    pencil.Limb(new SKPoint(knee, body - 10 + k * 4 - lift), new SKPoint(foot, 4 - k * 8 - lift), 5.5f, Teal);
                }
            pencil.Ball(0, body, 18, 14, Shell);
            pencil.Soft(Teal, -18, body - 2, -13, body - 15, 13, body - 15, 18, body - 2, 0, body - 6);
            pencil.Ball(3, body + 3, 7.5f, 7, Night);
            pencil.Ball(3, body + 3, 5 + mood.Hot, 5 + mood.Hot, pencil.Lit(Lens));
            pencil.Glow(3, body + 3, 14 + 14 * mood.Hot, Lens, .4f + .5f * mood.Hot);
            if (mood.Barrier <= 0)
                return;
            float width = 16 + 84 * mood.Barrier * mood.Barrier, high = body - 25;
            pencil.Limb(new SKPoint(0, body - 12), new SKPoint(0, high), 4, Steel);
            pencil.Part(Shapes.Box(0, high - 4, width, 13, 3), Cloth, () =>
            {
                for (var x = -width / 2 - 6; x < width / 2; x += 18)
                    pencil.Inlay(Shapes.Hard(x, high + 4, x + 8, high - 12, x + 17, high - 12, x + 9, high + 4), Crimson);
            });
            if (mood.Barrier < 1)
                return;
            foreach (var side in (int[])[-1, 1])
            {
                pencil.Ball(side * 42, high - 13, 5, 5, mood.Blink == side > 0 ? pencil.Lit(Amber) : Iron);
                if (mood.Blink == side > 0)
                    pencil.Glow(side * 42, high - 13, 15, Amber, .7f);
            }
        }));
    }
}
