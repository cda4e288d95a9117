using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The heroes' gear on their backs: large enough to recognize each hero by his outline alone. Measured from the hip.</summary>
internal sealed partial class Soldier
{
    /// <summary>When he lies on his back, things worn there are pressed flat.</summary>
    private void HeroBack()
    {
        pencil.Canvas.Save();
        pencil.Canvas.Scale(1 - .55f * pose.Fall, 1);
        if (Has(Gear.Banner))
            Banner();
        if (Has(Gear.Tail))
            Tail();
        if (Has(Gear.Slung))
            SlungRifle();
        if (Has(Gear.Jets))
            Jets();
        if (Has(Gear.Pods))
            Pods();
        if (Has(Gear.Locks))
            Locks();
        if (Has(Gear.Scarf))
            Scarf();
        pencil.Canvas.Restore();
    }

    /// <summary>A pennant on an antenna, so that soldiers can find him.</summary>
    private void Banner()
    {
        float x = turn.X(-31, -8), sway = pose.Sway * 4 + pose.Breath * 2;
        pencil.Hard(figure.Trim, x, -99, x - 14, -95 + sway, x - 36, -98 - sway, x - 27, -86 - sway, x - 33, -74 - sway, x - 12, -72 + sway, x + 4, -76);
        pencil.Limb(new SKPoint(turn.X(-20, -8), -30), new SKPoint(x, -100), 3, Steel);
        pencil.Ball(x, -101, 4, 4, pencil.Lit(figure.Glow));
    }

    /// <summary>The tails of a long open coat, behind the legs.</summary>
    private void Duster()
    {
        float y = Hang - sink * 6, blown = pose.Go * 10 - pose.Fall * 14, sway = pose.Sway * 4;
        var middle = turn.X(-8) + 8 * pose.Fall;
        pencil.Part(Shapes.Hard(middle - 14, -40 + y, middle + 16, -40 + y, middle + 18, -18, middle + 6, -8, middle - 10 + sway, -12,
            middle - 20 - blown + sway, -4, middle - 36 - blown + sway, -12), figure.Main.Far);
    }

    /// <summary>Two ends that flutter behind the neck.</summary>
    private void Scarf()
    {
        float x = turn.X(-8), sway = pose.Sway * 5 + pose.Breath * 3, blown = pose.Go * 8;
        pencil.Soft(figure.Trim.Far, x, -36, x - 20, -30 + sway, x - 40 - blown, -18 - sway, x - 46 - blown, -8 - sway, x - 30 - blown, -10, x - 10, -22);
        pencil.Soft(figure.Trim, x, -44, x - 18, -48 - sway, x - 38 - blown, -38 + sway,
            x - 56 - blown, -42 + sway, x - 50 - blown, -26 + sway, x - 26, -28, x, -30);
        pencil.Fold(x - 6, -39, x - 24, -42 - sway, x - 46 - blown, -35 + sway, 1.6f);
        pencil.Fold(x - 6, -34, x - 22, -34, x - 38 - blown, -31 + sway, 1.2f);
    }

    /// <summary>A bushy tail that rises behind the back.</summary>
    private void Tail()
    {
        float x = turn.X(-14) * bulk, sway = pose.Sway * 5 + pose.Breath * 3, drop = pose.Fall * 20;
        pencil.Soft(figure.Main, x + 6, -10, x - 18, 8, x - 44, 2 + drop, x - 54 - sway, -28 + drop, x - 40 - sway, -54 + drop, x - 24 - sway, -58 + drop,
            x - 30 - sway, -34 + drop, x - 20, -18, x + 4, -20);
        pencil.Fold(x - 8, -6, x - 34, 4, x - 42 - sway, -22 + drop, 2);
        pencil.Fold(x - 14, -12, x - 30, -8, x - 34 - sway, -28 + drop, 1.6f);
        pencil.Soft(Tones.Bone, x - 50 - sway, -36 + drop, x - 42 - sway, -58 + drop,
            x - 20 - sway, -62 + drop, x - 28 - sway, -46 + drop, x - 34 - sway, -36 + drop);
    }

    private void Locks()
    {
        float x = turn.X(-12), sway = pose.Sway * 5 + pose.Breath * 2, blown = pose.Go * 6;
        pencil.Soft(figure.Face?.Suit ?? figure.Main, x + 10, -58, x - 14, -60, x - 26 - blown, -34, x - 32 - blown + sway, -6, x - 40 - blown + sway, 10,
            x - 14 - blown + sway, 4, x - 4, -14, x + 8, -30);
    }

    private void SlungRifle() => pencil.At(turn.X(-20) * bulk, -16, -116 - pose.Sway * 2, () =>
    {
        pencil.Canvas.Scale(1.1f);
        Weapons.Long.Draw(pencil, figure.Glow);
    });

    /// <summary>Two burners with fins. They spit fire while he walks.</summary>
    private void Jets()
    {
        for (var side = -1; side < 2; side += 2)
        {
            float x = turn.X(-26, side * 12) * bulk - (side < 0 ? 7 * turn.Cos : 0), y = -20 - side * 2;
            pencil.At(x, y + 27, 90, () => pencil.Jet(0, 0, 16 + 14 * pose.Go + 4 * (pose.Sway + pose.Breath) * side, 13));
            if (side > 0)
                pencil.Hard(figure.Trim, x - 2, y + 10, x - 26, y + 2, x - 52, y - 36, x - 26, y - 22, x - 2, y - 10);
            pencil.Box(x, y + 24, 13, 10, 3, Iron);
            pencil.Box(x, y, 19, 46, 8, side < 0 ? Steel.Far : Steel);
            pencil.Seam(x - 9, y + 8, x, y + 10, x + 9, y + 8);
            pencil.Rivets(x - 5, y + 14, x + 5, y + 14, x - 5, y - 4, x + 5, y - 4);
            pencil.Scratches(x - 4, y + 4, x + 2, y, x - 1, y + 5, x + 3, y + 3);
            pencil.Soft(side < 0 ? figure.Main.Far : figure.Main, x - 10, y - 10, x - 9, y - 24, x, y - 33, x + 9, y - 24, x + 10, y - 10);
        }
    }

    /// <summary>A box of missiles over each shoulder, spread like wings.</summary>
    private void Pods()
    {
        for (var side = -1; side < 2; side += 2)
        {
            var fires = pose.Flash && pose.Second == side > 0;
            var spread = pose.Whirl ? side * Cos(pose.Phase * Tau) : side;
            pencil.Limb(new SKPoint(spread * 6, -30), new SKPoint(spread * 28, -48), 9, Steel);
            pencil.At(spread * 34, -63 + (fires ? 5 : 0) - pose.Hit * 4, spread * 15, () =>
            {
                Pod(pencil, figure);
                if (fires)
                    pencil.Burst(0, -40, 15, figure.Glow);
            });
        }
    }

    /// <summary>Turns around once, toward us first. To the left he is his own mirror image.</summary>
    public static void DrawSpinning(Pencil pencil, Figure figure, Pose pose)
    {
        var angle = -pose.Phase * 360;
        var isMirrored = Cos(angle * PI / 180) < 0;
        pencil.Canvas.Save();
        if (isMirrored)
            pencil.Canvas.Scale(-1, 1);
        new Soldier(pencil, figure, pose with { Heading = isMirrored ? -180 - angle : angle }).Draw();
        pencil.Canvas.Restore();
        pencil.At(0, -84, 0, () =>
        {
            pencil.Canvas.Scale(1, .36f);
            pencil.Slash(66, pose.Phase * 360, 130, figure.Glow);
            pencil.Slash(66, pose.Phase * 360 + 180, 130, figure.Glow);
        });
    }

    /// <summary>Drawn around its center.</summary>
    internal static void Pod(Pencil pencil, Figure figure)
    {
        for (var k = -1; k < 2; k += 2)
            pencil.Soft(Crimson, k * 7 - 7, -14, k * 7 - 5, -29, k * 7, -36, k * 7 + 5, -29, k * 7 + 7, -14);
        pencil.Box(0, 0, 30, 42, 5, Enamel);
        pencil.Box(0, 10, 31, 8, 2, figure.Trim);
        pencil.Seam(0, -20, 0, -8, 0, 5);
        pencil.Seam(-14, -12, 0, -12, 14, -12);
        pencil.Rivets(-11, -17, 11, -17, -11, 1, 11, 1, -11, 18, 11, 18);
        pencil.Scratches(5, -3, 10, -7, 7, -2, 10, -4);
    }

    /// <summary>It reaches over the head to where its shots start.</summary>
    private void Feeler()
    {
        var rest = figure.InRig(figure.Muzzle);
        var tip = pose.Aiming && pose.Muzzle is { } aimed ? figure.InRig(aimed) : new SKPoint(rest.X + pose.Sway * 3, rest.Y + pose.Breath * 3);
        tip = Joints.Between(tip, new SKPoint(20, -122), pose.Fall); // when he is dead, the arm is on the ground next to him
        SKPoint root = At(1, -22, -26, 0), elbow = new(root.X - 17 * (1 - pose.Fall), root.Y - 55),
            bow = new((elbow.X + tip.X) / 2, elbow.Y - 44 * (1 - pose.Fall));
        pencil.Cable(root, new SKPoint(root.X - 22, root.Y - 20), elbow, 9, Steel);
        pencil.Cable(elbow, bow, tip, 8, Steel);
        pencil.Ball(elbow.X, elbow.Y, 7, 7, figure.Trim);
        pencil.At(tip.X, tip.Y, Atan2(tip.Y - bow.Y, tip.X - bow.X) * 180 / PI - 24, () =>
        {
            pencil.Hard(Steel, -4, -8, 6, -19, 24, -9, 9, -9, 4, 0);
            pencil.Hard(Steel, -4, 8, 6, 19, 24, 9, 9, 9, 4, 0);
            pencil.Ball(0, 0, 11, 11, Iron);
            pencil.Ball(3, 0, 7, 7, pencil.Lit(figure.Glow));
        });
        pencil.Pin("muzzle", tip.X, tip.Y);
        if (pose.Flash)
            pencil.Burst(tip.X + 8, tip.Y, 15, figure.Glow);
    }
}
