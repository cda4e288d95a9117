using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A mountain of fur on short legs, with a beard, a crown of horns, and arms that reach the ground.</summary>
internal sealed class Chieftain
{
    private const float HipHeight = 54;

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float lean, sink;

    private Chieftain(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        lean = 4 * pose.Go + 17 * pose.Hit - 9 * pose.Wind - 9 * pose.Hurt + 34 * pose.Lift + pose.Sway * 2;
        sink = pose.Lift * 12 - pose.Bob * 3 + pose.Breath * 1.5f;
    }

    private WeaponUse Use => figure.Weapon!.Use;

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Chieftain(pencil, figure, pose).Draw();

    private void Draw()
    {
        var fall = pose.Fall;
        pencil.Shadow(-6 * fall, 58 + fall * 24, 18);
        pencil.At(fall * 62, -fall * 36 - 12 * Sin(fall * PI), -82 * fall, () =>
        {
            Leg(0);
            Leg(1);
            pencil.At(0, -HipHeight + sink, lean, Upper);
        });
    }

    private void Leg(int side)
    {
        Tone fur = side == 0 ? figure.Main.Far : figure.Main, boot = side == 0 ? Leather.Far : Leather;
        var step = figure.Step(pose, side * .5f, 10);
        float stand = (side == 0 ? 27 : -25) * (1 - pose.Go), x = step.X + stand + pose.Fall * (side == 0 ? 9 : -4), y = step.Y - 7;
        pencil.Bones(new SKPoint(side == 0 ? 15 : -15, -HipHeight + sink), new SKPoint(x, y), 25, -1, 32, 27, fur);
        pencil.Box(x + 5, y + 1, 37, 15, 7, boot);
        pencil.Hard(figure.Trim, x - 17, y - 3, x - 15, y - 13, x + 15, y - 13, x + 18, y - 3, x + 11, y - 7, x + 4, y - 2, x - 4, y - 7, x - 10, y - 2);
        pencil.Pin("foot", x, y);
    }

    /// <summary>Everything above the belt, measured from the hip.</summary>
    private void Upper()
    {
        Cape();
        if (Use != WeaponUse.Swing) pencil.At(-14, -22, -128, () => Enlarged(Weapons.Mace)); // on his back while his hands are full
        if (Use == WeaponUse.Throw)
        {
            Body();
            Arm(1, 13, -3);
            Rock();
            Arm(-1, -17, 3);
            return;
        }
        Arm(1, 44 + pose.Sway * 5, -6 - pose.Sway * 3);
        Body();
        if (Use == WeaponUse.Hold) Eat();
        else if (Use == WeaponUse.Blow) Blow();
        else Strike();
    }

    private void Cape()
    {
        var sway = pose.Sway * 4 + pose.Go * 6;
        pencil.Soft(figure.Trim, 4, -84, -36, -86, -62 - sway * .5f, -40, -66 - sway, 8, -56 - sway, 34, -36 - sway, 26, -20, 33, -8, 10);
    }

    private void Body()
    {
        var belly = pose.Breath * 1.5f;
        pencil.Part(Shapes.Soft(-46, 12, -58 - belly, -34, -40, -84, -6, -98, 34, -90, 56 + belly, -44, 50 + belly, 10, 2, 24), figure.Main, () =>
        {
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-34, -52), (-20, -28), (-38, -18), (32, -60), (12, -32), (38, -26)])
                pencil.Mark(figure.Main.Dark, 3, x, y, x + 4, y + 10, x + 9, y + 1);
        });
        pencil.Part(Shapes.Rounded(4, -50, -6, 53, -8, 52, 6, -48, 8), Leather, () => pencil.Mark(Gold.Base, 3, -46, 1, 50, -1));
        pencil.Ball(16, 0, 10, 10, Gold);
        if (Use != WeaponUse.Blow)
        {
            pencil.Cable(new SKPoint(-18, 4), new SKPoint(-2, 26), new SKPoint(-32, 27), 10, Bone); // the horn that calls the clans
            pencil.Ball(-33, 27, 5, 7, Gold);
        }
        pencil.Hard(Snow, -48, -70, -40, -92, -8, -104, 26, -100, 50, -78, 50, -60, 40, -66, 34, -54,
            24, -64, 14, -52, 4, -64, -8, -54, -18, -66, -30, -54, -38, -64);
        pencil.At(15, -92 + pose.Hurt * 4, pose.Hit * 6 - lean * .5f + 8 * pose.Wind, Head);
    }

    private void Head()
    {
        var bite = Use == WeaponUse.Hold ? pose.Wind * 7 : (pose.Hit + pose.Hurt) * 5;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var horn = side > 0 ? Bone.Far : Bone;
            pencil.Cable(new SKPoint(side * 20, -32), new SKPoint(side * 52, -32), new SKPoint(side * 48, -64), 12, horn);
            pencil.Hard(horn, side * 42, -60, side * 43, -86, side * 54, -61);
        }
        pencil.Soft(Skin, -26, -6, -28, -40, -4, -56, 28, -44, 32, -8, 4, 8);
        pencil.Part(Shapes.Soft(-28, -2 + bite, -32, -20, -18, -22, -4, -10, 12, -10, 28, -12, 36, -2 + bite, 26, 28 + bite,
            8, 52 + bite + pose.Sway * 2, -12, 30 + bite), Snow, () =>
        {
            pencil.Mark(Snow.Dark, 3, -10, 4, 0, 32 + bite);
            pencil.Mark(Snow.Dark, 3, 18, 4, 11, 32 + bite);
        });
        if (bite > 1) pencil.Ball(13, 2 + bite * .5f, 9, 2 + bite * .6f, new Tone(0x5a1c24, 0x7c2630, 0x3a1018));
        pencil.Ball(19, -11, 10, 7.5f, new Tone(0xd07a58, 0xf6b090, 0x9c5038));
        pencil.Ball(5, -21, 5, 4.5f, pencil.Lit(figure.Glow));
        pencil.Ball(24, -21, 4, 4.5f, pencil.Lit(figure.Glow));
        pencil.Mark(Snow.Base, 6, -4, -27, 10, -28);
        pencil.Mark(Snow.Base, 6, 19, -28, 29, -27);
        pencil.Part(Shapes.Hard(-27, -32, -31, -56, -19, -46, -10, -68, 1, -48, 12, -68, 21, -46, 33, -56, 29, -32, 1, -36), Gold,
            () => pencil.Mark(figure.Trim.Base, 5, -28, -37, 1, -41, 1, -41, 30, -37));
    }

    /// <summary>The mace goes back over his shoulder and comes down in front of him.</summary>
    private void Strike()
    {
        var arm = 62 + pose.Breath * 2 - pose.Sway * 4 - 170 * pose.Wind - 34 * pose.Hit - 40 * pose.Raise + 20 * pose.Fall;
        pencil.At(-28, -74, arm, () =>
        {
            pencil.At(66, 0, -112 + 88 * pose.Hit + 26 * pose.Wind + pose.Fall * 40, () => Enlarged(figure.Weapon!));
            if (pose.Flash) pencil.Slash(122, -96, 100, figure.Glow);
            pencil.Limb(new SKPoint(0, 0), new SKPoint(34, 3), 31, figure.Main);
            pencil.Limb(new SKPoint(32, 3), new SKPoint(60, 0), 25, figure.Main);
            pencil.Ball(66, 0, 13, 12, Skin);
        });
    }

    private void Eat()
    {
        var hand = Joints.Between(new SKPoint(-6, -8), new SKPoint(66 - pose.Wind * 5, -66), pose.Raise);
        ReachFor(new SKPoint(-28, -74), hand, 1, figure.Main);
        pencil.At(hand.X, hand.Y, -30 - 120 * pose.Raise, () => Enlarged(figure.Weapon!));
        pencil.Ball(hand.X, hand.Y, 13, 12, Skin);
        if (!pose.Flash) return;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(20, -116), (8, -70), (34, -62), (52, -104)]) pencil.Ball(x, y, 3.5f, 3, Crimson);
    }

    /// <summary>The horn is held out in front of him, over a fire if there is one, or raised to his mouth.</summary>
    private void Blow()
    {
        var hand = Joints.Between(new SKPoint(78, -40 + 2 * pose.Sway), new SKPoint(82, -101), pose.Raise);
        pencil.At(hand.X, hand.Y, 12 - 16 * pose.Raise - 3 * pose.Wind, () => Enlarged(figure.Weapon!));
        ReachFor(new SKPoint(-28, -74), new SKPoint(hand.X - 10, hand.Y + 14), 1, figure.Main);
    }

    /// <summary>Torn out of the ground, held before his belly, and thrown.</summary>
    private void Rock()
    {
        var hands = Hands();
        pencil.Pin("muzzle", hands.X, hands.Y - 30);
        if (pose.Wind > 0 && !pose.Flash) pencil.At(hands.X, hands.Y - 30, -lean, () => Enlarged(figure.Weapon!));
    }

    private void Arm(int side, float across, float up)
    {
        var shoulder = new SKPoint(side > 0 ? 32 : -28, -74);
        if (Use != WeaponUse.Throw)
        {
            ReachFor(shoulder, new SKPoint(across, up), -1, figure.Main.Far);
            return;
        }
        var hands = Hands();
        ReachFor(shoulder, new SKPoint(hands.X + across * 1.6f, hands.Y + up), side > 0 ? 1 : -1, side > 0 ? figure.Main.Far : figure.Main);
    }

    /// <summary>The point between both hands: at his belt, on the ground in front of him, below the rock, or stretched out after the throw.</summary>
    private SKPoint Hands()
    {
        var low = Joints.Between(new SKPoint(20, -10), new SKPoint(66, 4), pose.Lift);
        var high = Joints.Between(low, new SKPoint(0, 8), pose.Raise);
        return Joints.Between(high, new SKPoint(74, -70), pose.Hit);
    }

    private void ReachFor(SKPoint shoulder, SKPoint hand, float side, Tone fur)
    {
        pencil.Bones(shoulder, hand, Max(37, SKPoint.Distance(shoulder, hand) * .52f), side, 30, 25, fur);
        pencil.Ball(hand.X, hand.Y, 13, 12, Skin);
    }

    private void Enlarged(Weapon weapon)
    {
        const float larger = 1.5f;
        pencil.Canvas.Save();
        pencil.Canvas.Scale(larger);
        weapon.Draw(pencil, figure.Glow);
        pencil.Canvas.Restore();
    }
}
