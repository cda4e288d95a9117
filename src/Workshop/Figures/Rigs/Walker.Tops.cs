using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The upper halves, measured from the hip.</summary>
internal sealed partial class Walker
{
    private void Top()
    {
        if (figure.Has(Gear.Coils))
            Coils();
        else if (figure.Has(Gear.Dish))
            Dish();
        else if (figure.Has(Gear.Whips))
            Whips();
        else if (figure.Has(Gear.Pods))
            Pods();
        else if (figure.Has(Gear.Ram))
            Ram();
        else if (figure.Has(Gear.Mortar))
            Mortar();
        else
            Claw();
    }

    private Tone Lamp => pencil.Lit(figure.Glow);

    /// <summary>Names the place where shots leave, and draws them.</summary>
    private void Muzzle(float x, float y, float radius)
    {
        pencil.Pin("muzzle", x, y);
        if (pose.Flash)
            pencil.Burst(x + radius * .6f, y, radius, figure.Glow);
    }

    private void Claw()
    {
        pencil.Plate(-22, -22, 18, 30, 4, figure.Trim.Far);
        pencil.Plate(0, -20, 40, 36, 8, figure.Main);
        pencil.Plate(6, -46, 34, 24, 7, figure.Main);
        pencil.Limb(new SKPoint(-6, -58), new SKPoint(-10, -70), 3, Steel);
        pencil.Lens(14, -46, 8, 7, figure.Glow);
        pencil.Plate(2, -8, 26, 7, 2, figure.Trim);
        var shoots = pose.Muzzle is not null; // the eye shoots, the claw pinches
        if (shoots)
        {
            pencil.Glow(15, -47, 10 + 18 * pose.Wind, figure.Glow, .9f * pose.Wind);
            Muzzle(15, -47, 13);
        }
        pencil.At(-4, -24, 24 + pose.Sway * 8 - (shoots ? 0 : 60 * pose.Wind + 24 * pose.Hit), () =>
        {
            pencil.Limb(new SKPoint(0, 0), new SKPoint(26, 4), 9, Steel);
            pencil.Ball(28, 4, 9, 9, figure.Trim);
            pencil.Hard(figure.Trim, 30, -2, 46, -14, 60, -4, 46, -3, 36, 6);
            pencil.Hard(figure.Trim, 32, 8, 44, 4, 58, 8, 48, 20, 36, 18);
            if (pose.Flash && !shoots)
                pencil.Burst(62, 2, 13, figure.Glow);
        });
    }

    private void Coils()
    {
        pencil.Plate(0, -18, 48, 34, 11, figure.Main);
        pencil.Hard(figure.Trim, -18, -33, 18, -33, 12, -48, -12, -48);
        pencil.Lens(15, -19, 9, 8, figure.Glow);
        for (var i = 0; i < 2; i++)
        {
            pencil.At(i == 0 ? 8 : -10, -44, i == 0 ? 28 : -22, () =>
            {
                pencil.Limb(new SKPoint(0, 0), new SKPoint(0, -28), 6, Steel);
                for (var k = 0; k < 3; k++)
                    pencil.Box(0, -7 - k * 8, 15, 5, 2, figure.Trim);
                pencil.Ball(0, -32, 7, 7, pencil.Lit(Cyan));
            });
        }
        var arc = 6 + pose.Wind * 8 + pose.Breath * 2;
        if (pencil.Power > .5f)
            pencil.Vein(Cyan, 4, -21, -74, -10, -74 - arc, 1, -74 + arc * .4f, 12, -74 - arc, 23, -74);
        if (!pose.Flash)
            return;
        pencil.Vein(Cyan, 6, 24, -72, 38, -54, 48, -62, 62, -44);
        pencil.Burst(68, -40, 18, Cyan);
    }

    private void Dish()
    {
        pencil.Plate(-10, -40, 48, 22, 6, figure.Trim);
        pencil.Plate(0, -18, 86, 36, 11, figure.Main);
        pencil.Plate(-22, -18, 26, 22, 6, figure.Trim);
        pencil.Lens(31, -14, 7, 7, figure.Glow);
        pencil.At(2 - pose.Hit * 8, -48, -5, () => Barrel(0));
    }

    /// <summary>The dish's gun; its lens is 67 in front of the joint.</summary>
    private void Barrel(float turn)
    {
        pencil.Plate(12, 0, 56, 24, 6, figure.Main);
        pencil.Hard(figure.Trim, 34, -8, 58, -22, 64, -20, 64, 20, 58, 22, 34, 8);
        if (turn < 45)
            pencil.Lens(63, 0, 6, 15, figure.Glow);
        Muzzle(67, 0, 22);
    }

    /// <summary>When dug in, only the gun looks out, turned toward the target.</summary>
    private void Turret()
    {
        var muzzle = figure.InRig(pose.Muzzle ?? new SKPoint(28, 23));
        var pivot = new SKPoint(0, -23 / figure.Scale);
        float x = muzzle.X - pivot.X, y = muzzle.Y - pivot.Y, reach = Sqrt(x * x + y * y), turn = Atan2(y, x) * 180 / PI;
        var away = pose.Heading > 20;
        if (away)
            Gun();
        pencil.Plate(0, -12, 62, 30, 8, figure.Trim);
        pencil.Plate(0, -34, 54, 34, 11, figure.Main);
        if (!away)
            Gun();

        void Gun() => pencil.At(pivot.X, pivot.Y, turn, () =>
        {
            pencil.Canvas.Scale(Max(.55f, reach / 67), 1);
            Barrel(pose.Heading);
        });
    }

    private void Whips()
    {
        var hand = new SKPoint(58 - pose.Wind * 10, -50 + pose.Sway * 2 + pose.Breath - 40 * pose.Raise);
        pencil.Bones(new SKPoint(20, -58), hand, 21, 1, 9, 7, figure.Trim.Far);
        pencil.Plate(hand.X + 5, hand.Y, 18, 13, 4, figure.Main.Far);
        pencil.Plate(0, -4, 34, 16, 5, Steel);
        pencil.Hard(figure.Main, -16, -10, -28, -58, -10, -74, 12, -74, 26, -56, 16, -10);
        Hatch(2, -34, pose.Raise);
        pencil.Hard(figure.Trim, -28, -56, -46, -84, -8, -74);
        pencil.Hard(figure.Trim, 22, -60, 38, -80, 10, -74);
        pencil.Plate(6, -84, 34, 26, 8, figure.Main);
        pencil.Plate(13, -84, 22, 8, 3, Lamp);
        pencil.At(-18, -56, 0, () =>
        {
            var tip = Lash(-50, -36, -70, -30, 116, 10);
            pencil.Cable(new SKPoint(0, 0), Lash(-34, 56, -20, -60, 40, -44), tip, 8, figure.Trim);
            pencil.Ball(tip.X, tip.Y, 8, 8, Lamp);
            if (pose.Flash && pose.Raise < .1f)
                pencil.Burst(tip.X + 8, tip.Y, 16, figure.Glow);
        });
    }

    /// <summary>In the chest. Its door opens upward, and there is light behind it.</summary>
    private void Hatch(float x, float y, float open)
    {
        if (open > .05f)
        {
            pencil.Plate(x, y, 27, 29, 5, Night);
            pencil.Ball(x, y + 3, 9 * open, 10 * open, pencil.Lit(Cyan));
            pencil.Glow(x, y, 44 * open, Cyan, .9f * open);
        }
        pencil.Plate(x, y - 17 * open, 20 + 7 * open, 24 - 14 * open, 5 - 2 * open, figure.Trim);
        if (open > .5f && pose.Flash)
            pencil.Burst(x + 6, y, 20, Cyan);
    }

    /// <summary>A place that moves between three positions: at rest, wound up and struck.</summary>
    private SKPoint Lash(float x, float y, float woundX, float woundY, float struckX, float struckY)
    {
        float wind = pose.Wind, hit = pose.Hit, rest = 1 - wind - hit;
        return new SKPoint(x * rest + woundX * wind + struckX * hit + pose.Sway * 4, y * rest + woundY * wind + struckY * hit + pose.Breath * 4);
    }

    /// <summary>Walks with its pods raised, strikes the ground with them, and flies on them.</summary>
    private void Pods()
    {
        var power = Min(1, air * 4);
        if (power * pose.Wind > .1f && !pencil.Inking) Call(pose.Wind);
        for (var i = -1; i < 2; i += 2)
        {
            if (power > 0 && !pencil.Inking && pencil.Power > .4f)
            {
                pencil.Glow(i * 46, 6, 26 * power, Cyan, .8f);
                using var jet = Shapes.Soft(i * 46 - 7, -8, i * 46 + 7, -8, i * 46, -8 + (34 + pose.Sway * 4) * power);
                using var fire = Colour.Fill(Cyan);
                pencil.Canvas.DrawPath(jet, fire);
            }
            pencil.At(i * 30, -22, i * (1 - power) * (-38 - 44 * pose.Wind + 84 * pose.Hit), () =>
            {
                pencil.Limb(new SKPoint(0, 0), new SKPoint(i * 16, 0), 7, Steel);
                pencil.Plate(i * 18, 4, 22, 28, 6, figure.Trim);
            });
        }
        pencil.Hard(figure.Main, -38, -14, -24, -38, 18, -42, 38, -22, 32, -4, -28, -2);
        pencil.Hard(figure.Trim, -18, -38, -4, -54, 14, -41);
        pencil.Ball(18, -21, 13, 13, Night);
        pencil.Lens(20, -21, 9, 9, figure.Glow);
        pencil.Plate(-16, -15, 22, 9, 3, figure.Trim);
    }

    /// <summary>A light from his belly down to the ground.</summary>
    private void Call(float power)
    {
        using var cone = Shapes.Hard(-9, -4, 9, -4, 44 + 3 * pose.Sway, -hip, -44 - 3 * pose.Sway, -hip);
        using var light = Colour.Fill(Cyan, .34f * power);
        pencil.Canvas.DrawPath(cone, light);
        pencil.Glow(0, -2, 22, Cyan, power);
    }

    /// <summary>A walking door: two heavy plates that slam together, or onto the ground.</summary>
    private void Ram()
    {
        var open = 12 * pose.Wind + 3 * pose.Breath;
        var pounds = pose.Raise > 0;
        var swing = pounds ? 45 * pose.Hit - 75 * pose.Raise : 14 * pose.Hit - 50 * pose.Wind;
        pencil.Plate(-20, -30, 40, 58, 10, figure.Trim.Far);
        pencil.Plate(0, -34, 56, 62, 14, figure.Main);
        pencil.Plate(4, -74, 36, 22, 7, figure.Main);
        pencil.Plate(11, -74, 24, 9, 3, Lamp);
        for (var i = 0; i < 2; i++)
        {
            pencil.At(6 - i * 16, -46 + i * 8, (i == 0 ? -1 : 1) * open * 2 + swing, () =>
            {
                pencil.Limb(new SKPoint(0, 0), new SKPoint(26 + 14 * pose.Hit, 4), 11, Steel);
                pencil.Plate(40 + 16 * pose.Hit, 4, 20, 48, 6, Side(i, figure.Trim));
                pencil.Plate(49 + 16 * pose.Hit, 4, 7, 36, 3, Side(i, Steel));
            });
        }
        if (pose.Flash && pounds)
        {
            for (var k = 0; k < 6; k++) // earth jumps up all around
                pencil.Stone(-64 + k * 26, -hip - 8 - k % 2 * 14, 16 - k % 3 * 3, 11, Slate);
            pencil.Burst(46, -hip - 22, 24, figure.Glow);
        }
        else if (pose.Flash)
        {
            pencil.Burst(76, -36, 22, figure.Glow);
        }
    }

    /// <summary>A broad back with an upright coil. The charge leaves from its tip.</summary>
    private void Mortar()
    {
        var tip = figure.InRig(figure.Muzzle);
        tip.Y -= hip;
        pencil.Plate(-16, -20, 70, 36, 10, figure.Trim.Far);
        pencil.Plate(0, -24, 84, 44, 13, figure.Main);
        pencil.Plate(26, -18, 26, 20, 6, figure.Trim);
        pencil.Lens(32, -19, 7, 7, figure.Glow);
        var root = new SKPoint(-18, -44);
        pencil.Limb(root, Joints.Between(root, tip, .95f), 16, Steel);
        for (var k = 1; k < 5; k++)
        {
            var at = Joints.Between(root, tip, k * .2f);
            pencil.Plate(at.X, at.Y, 34 - k * 3, 10, 3, figure.Trim);
        }
        pencil.Glow(tip.X, tip.Y, 34 + 24 * pose.Wind, Cyan, .3f + .5f * pose.Wind);
        pencil.Ball(tip.X, tip.Y, 13 + 3 * pose.Wind, 13 + 3 * pose.Wind, pencil.Lit(Cyan));
        pencil.Pin("muzzle", tip.X, tip.Y);
        if (pose.Flash)
            pencil.Burst(tip.X, tip.Y, 26, Cyan);
    }
}
