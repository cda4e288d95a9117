using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>Small things that squads press, cross and land with.</summary>
internal static class Devices
{
    /// <summary>A lever. When open, it is on: to the right and green.</summary>
    public static void Switch(Pencil pencil, Moment moment)
    {
        var light = moment.Open > .5f ? Green : Lens;
        float angle = (moment.Open * 2 - 1) * .75f;
        SKPoint joint = new(0, -46), grip = new(Sin(angle) * 34, -46 - Cos(angle) * 34);
        pencil.Halo(grip.X, grip.Y, 26 + moment.Sway * 3, light, .5f);
        Foundations.Pad(pencil, 34, 8, Steel);
        pencil.Limb(joint, grip, 7, Steel);
        pencil.Lamp(grip.X, grip.Y, 9, light);
        pencil.Part(Shapes.Rounded(6, -22, -6, -18, -46, 18, -46, 22, -6), Iron);
        pencil.Box(0, -27, 24, 14, 3, pencil.Lit(light));
    }

    /// <summary>A charge with a plunger. Open arms it.</summary>
    public static void Detonator(Pencil pencil, Moment moment)
    {
        var armed = moment.Open;
        pencil.Halo(0, -52, 44, Lens, .25f + armed * (.2f + .15f * moment.Sway));
        Foundations.Pad(pencil, 42, 8, Steel);
        pencil.Box(0, -30, 54, 44, 6, Crimson);
        pencil.Part(Shapes.Box(0, -16, 54, 11, 2), Gold, () =>
        {
            for (var i = -2; i < 4; i++)
                pencil.Mark(Colour.Ink, 5, i * 12 - 4, -8, i * 12 + 4, -24);
        });
        pencil.Box(0, -38, 34, 14, 4, new Tone(0x20263a, 0x20263a, Colour.Ink));
        for (var i = 0; i < 3; i++)
            pencil.Lamp(i * 10 - 10, -38, 3.5f, armed * 3 > i ? Green : 0x8a3030u);
        var up = 24 - armed * 14;
        pencil.Limb(new SKPoint(0, -52), new SKPoint(0, -54 - up), 6, Steel);
        pencil.Limb(new SKPoint(-17, -56 - up), new SKPoint(17, -56 - up), 9, Iron);
    }

    /// <summary>Stuck in the rock, nose down. Its lamp blinks.</summary>
    public static void Bomb(Pencil pencil, Moment moment)
    {
        var lamp = moment.Time < .5f ? Lens : new Tone(0x6a2222, 0x6a2222, Colour.Ink).Base;
        pencil.At(5, 2, 0, () => pencil.Shadow(0, 50, 17));
        pencil.At(0, 0, 9, () =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.Hard(Iron, side * 12, -84, side * 34, -108, side * 34, -78, side * 18, -58);
            pencil.Part(Shapes.Rounded(9, -22, 0, -29, -40, -17, -88, 17, -88, 29, -40, 22, 0), Crimson, () =>
            {
                pencil.Mark(Gold.Base, 9, -34, -34, 34, -34);
                pencil.Mark(Colour.Ink, 3, -34, -28, 34, -28);
                pencil.Mark(Colour.Ink, 3, -34, -40, 34, -40);
            });
            pencil.Box(0, -90, 24, 12, 4, Steel);
            pencil.Hard(Iron, -5, -94, 5, -94, 4, -116, -4, -116);
            pencil.Halo(0, -62, 24, Lens, moment.Time < .5f ? .5f : .1f);
            pencil.Lamp(0, -62, 7, lamp);
        });
        foreach (var (x, radius, seed) in (ReadOnlySpan<(float, float, int)>)[(-26, 13, 3), (4, 16, 5), (28, 11, 8)])
            pencil.Boulder(x, 2, radius, Ground.EarthDecorations.Rock, seed);
    }

    /// <summary>One post of a barrier; the beams between two posts are drawn by the game.</summary>
    public static void BarrierPost(Pencil pencil, Moment moment)
    {
        Foundations.Pad(pencil, 24, 8, Steel);
        pencil.Part(Shapes.Rounded(5, -14, -5, -11, -70, 11, -70, 14, -5), Iron);
        pencil.Box(0, -76, 34, 22, 7, Steel);
        pencil.Lamp(0, -76, 5.5f, Buildings.Ember);
        for (var i = 0; i < 3; i++)
            pencil.Lamp(0, -20 - i * 17, (int)(moment.Time * 3) == i ? 5.5f : 4, Buildings.Ember);
    }

    /// <summary>Brings marines down. Open lowers its hatch.</summary>
    public static void Pod(Pencil pencil, Moment moment)
    {
        pencil.At(5, 5, 0, () => pencil.Shadow(0, 62, 24));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 22, -34), new SKPoint(side * 50, -5), 8, Iron);
            pencil.Box(side * 50, -3, 26, 10, 4, Steel);
        }
        pencil.Part(Shapes.Rounded(14, -32, -14, -37, -64, -15, -112, 15, -112, 37, -64, 32, -14), Blue, () => pencil.Mark(Cyan, 4, -11, -97, 11, -97));
        pencil.Hard(Iron, -34, -26, 34, -26, 24, -4, -24, -4);
        pencil.Box(0, -52, 32, 46, 9, moment.Open > .5f ? new Tone(0x20283c, 0x20283c, Colour.Ink) : Steel);
        if (moment.Open > .5f)
            pencil.Hard(Steel, -15, -30, 15, -30, 22, 12, -22, 12);
        else
            pencil.Box(0, -60, 19, 15, 5, pencil.Lit(Amber));
        pencil.Lamp(0, -117, 5.5f, Buildings.Ember);
    }

    /// <summary>The squads' ship. Below 1, Built would mean that it is in flight; but the game lifts it, so Act shows the flames.</summary>
    public static void Dropship(Pencil pencil, Moment moment)
    {
        var flying = moment.Act > 0;
        var lift = flying ? moment.Sway * 2 : 0;
        pencil.At(8, 4, 0, () => pencil.Shadow(0, 112, 32, flying ? .2f : .32f));
        pencil.At(0, lift, 0, () =>
        {
            foreach (var x in (ReadOnlySpan<int>)[-66, 30])
                if (flying)
                    pencil.At(x, -26, 90, () => pencil.Flame(0, 0, .45f + .08f * moment.Sway));
            if (!flying)
                foreach (var x in (ReadOnlySpan<int>)[-56, 52])
                {
                    pencil.Limb(new SKPoint(x, -34), new SKPoint(x, -6), 8, Iron);
                    pencil.Box(x, -3, 30, 10, 4, Steel);
                }
            pencil.At(0, -66, 0, () => ShipHull.Draw(pencil));
            foreach (var x in (ReadOnlySpan<int>)[-66, 30])
            {
                pencil.Hard(Iron, x - 15, -26, x + 15, -26, x + 19, -13, x - 19, -13);
                pencil.Box(x, -42, 44, 40, 12, Steel);
                pencil.Mark(pencil.Lit(Cyan).Base, 4, x - 10, -46, x + 10, -46);
            }
        });
    }
}
