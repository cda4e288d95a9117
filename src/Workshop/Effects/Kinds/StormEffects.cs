using SkiaSharp;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>The weather around a machine that drinks a planet: lightning as high as a tower, which does strike the same place twice.</summary>
internal static class StormEffects
{
    private const float Height = 430;

    public static IReadOnlyList<Effect> All { get; } = [new("storm_lightning", 9, 2, Height + 20, static (brush, time) => Strike(brush, time))];

    /// <summary>A strike, a moment of darkness, a weaker strike next to it, and an afterglow.</summary>
    private static void Strike(Brush brush, float time)
    {
        float first = 1 - Part(time, .12f, .4f), second = time < .45f ? 0 : 1 - Part(time, .5f, .85f);
        var power = Math.Max(first, second * .7f);
        brush.Among(0, 0, 0, 1, Brush.Slant, () => brush.Glow(0, 0, 60 + 40 * power, Light.Violet, .75f * power + .2f * (1 - time)));
        if (first > .05f) Fork(brush, new SKPoint(46, -Height), 11 * first, 3, first);
        if (second > .05f) Fork(brush, new SKPoint(-38, -Height), 7 * second, 11, second);
        brush.Sparks(time, 7, 5, 44, 50, 2.6f, Light.Violet);
        if (power > .1f) brush.Star(0, 0, 26 * power, 7, Light.White, time * 4);
    }

    private static void Fork(Brush brush, SKPoint cloud, float width, int seed, float power)
    {
        var middle = new SKPoint(cloud.X * .35f, cloud.Y * .42f);
        brush.Bolt(cloud, middle, width * .8f, 70, seed, Light.Violet, power);
        brush.Bolt(middle, new SKPoint(0, 0), width, 46, seed + 1, Light.Violet, power);
        brush.Bolt(middle, new SKPoint(middle.X + 90 * Math.Sign(cloud.X), middle.Y * .45f), width * .4f, 34, seed + 2, Light.Violet, power * .8f);
        brush.Bolt(new SKPoint(cloud.X * .7f, cloud.Y * .75f), new SKPoint(cloud.X - 120 * Math.Sign(cloud.X), cloud.Y * .5f), width * .35f, 40, seed + 3,
            Light.Violet, power * .7f);
    }
}
