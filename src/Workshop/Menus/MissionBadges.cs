using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.InterfaceKit;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using Tint = Quellmarch.Engine.Interface.Tone;

namespace Quellmarch.Workshop.Menus;

/// <summary>Special missions are squares on their corner, so that nobody mistakes them for the campaign's round markers.</summary>
internal static class MissionBadges
{
    private const int Size = 84;
    private const float Reach = 36, Corner = 11;

    public static IEnumerable<Picture> All(Func<string, int, int, Action<SKCanvas>, Picture> make) =>
        ((Tint[])[Tint.Violet, Tint.Blue, Tint.Grey]).Select(tint =>
            make($"map_mission_{tint.ToString().ToLowerInvariant()}", Size, Size, canvas => Draw(canvas, Tints.All[tint])));

    private static void Draw(SKCanvas canvas, Drawing.Tone tone)
    {
        canvas.Sign(Plate(0, 1.5f, Reach), tone.Dark);
        using SKPath face = Plate(0, -1.5f, Reach - 1), rim = Plate(0, -1, Reach - 3);
        using SKPaint body = Colour.Fill(tone.Base), gloss = Colour.Fill(Colour.Mix(tone.Base, tone.Light, .38f)), light = Colour.Line(tone.Light, 2.2f);
        canvas.DrawPath(face, body);
        canvas.Save();
        canvas.ClipPath(face, antialias: true);
        canvas.DrawOval(0, -Reach * .72f, Reach, Reach * .62f, gloss);
        canvas.Restore();
        canvas.DrawPath(rim, light);
    }

    private static SKPath Plate(float x, float y, float reach) => Shapes.Rounded(Corner, x, y - reach, x + reach, y, x, y + reach, x - reach, y);
}
