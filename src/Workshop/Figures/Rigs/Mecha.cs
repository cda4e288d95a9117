using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A walking suit as high as two soldiers. Its gear determines arms and back: flamer, missiles, fists or blades.</summary>
internal sealed class Mecha
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;
    private readonly float hip, bone;

    private Mecha(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        turn = new Turn(pose.Whirl ? pose.Phase * 360 - 90 : pose.Heading);
        hip = -50 - 4 * pose.Bob + pose.Breath * 1.5f + 17 * Sin(Min(1, pose.Fall * 1.2f) * PI) + 8 * pose.Fall + (pose.Aiming ? 3 : 0);
        bone = 22;
        if (!figure.IsClose) return;
        hip -= 13; // in a large picture he has knees
        bone = 28;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Mecha(pencil, figure, pose).Draw();

    private bool Has(Gear gear) => figure.Has(gear);

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        pencil.Shadow(0, 48 + pose.Fall * 14, 16);
        Leg(0);
        Leg(1);
        pencil.Box(0, hip, 42, 18, 8, Iron);
        var blow = Has(Gear.Fists | Gear.Blades) ? -10 * pose.Wind + 16 * pose.Hit : -5 * pose.Hit * (pose.Flash ? 0 : 1);
        pencil.At(0, hip - 2, (pose.Go * 3 + blow) * turn.Cos + Toppling - 9 * pose.Hurt - 11 * pose.Lift + 18 * pose.Buried, Torso);
        pencil.Smoke(-10, -70, pose.Fall);
        if (pose.Whirl)
            Trails();
    }

    /// <summary>Its knees give way, it bends forward, and then its own weight throws it onto its back.</summary>
    private float Toppling => 18 * Sin(Min(1, pose.Fall * 2) * PI) - 82 * Joints.Ease(pose.Fall * 1.8f - .75f);

    /// <summary>All that the eye can see of blades this fast.</summary>
    private void Trails() => pencil.At(0, hip - 40, 0, () =>
    {
        pencil.Canvas.Scale(1, .36f);
        for (var side = 0; side < 2; side++)
            pencil.Slash(112, 180 * side - pose.Phase * 360 + 5, 95, figure.Glow);
    });

    private void Leg(int side)
    {
        var step = figure.Step(pose, side * .5f, 13);
        float forward = step.X + (side == 0 ? 17 : -17) * (1 - pose.Go) + pose.Fall * (side == 0 ? 16 : -10), right = side == 0 ? -20 : 20;
        float x = turn.X(forward, right), y = step.Y - 12 - turn.Away(forward, right * .3f) - side * 40 * pose.Lift;
        pencil.Bones(new SKPoint(turn.X(side == 0 ? 13 : -13, right * .8f), hip), new SKPoint(x, y), bone, -1, 20, 17, Side(side, Steel));
        if (pencil.IsFine)
            Piston(side, new SKPoint(x, y));
        pencil.Box(x + 1, y - 9, 24, 22, 7, Has(Gear.Plates) ? figure.Trim : Side(side, figure.Main));
        pencil.Box(x + 5 * turn.Cos, y + 5, 36 - 6 * Abs(turn.Sin), 14, 5, Side(side, Iron));
        pencil.Seam(x - 10, y - 12, x + 1, y - 9, x + 12, y - 12);
        pencil.Rivets(x - 7, y - 16, x + 9, y - 16, x - 7, y - 5, x + 9, y - 5);
        pencil.Scratches(x + 1, y - 2, x + 6, y - 5, x + 4, y - 1, x + 7, y - 3);
        for (var k = 0; k < 3; k++)
            pencil.Seam(x - 4 + k * 9, y, x - 5 + k * 9, y + 6, x - 4 + k * 9, y + 11);
        pencil.Pin("foot", x, y);
    }

    /// <summary>Details of a leg for large pictures: the kneecap, and the cylinder that bends it.</summary>
    private void Piston(int side, SKPoint foot)
    {
        SKPoint top = new(turn.X(side == 0 ? 13 : -13), hip), knee = Joints.Bend(top, foot, bone, -1);
        SKPoint from = new(top.X - 9, top.Y + 5), to = new(foot.X - 9, foot.Y - 16);
        pencil.Limb(from, to, 5, Side(side, Enamel));
        pencil.Limb(from, Joints.Between(from, to, .5f), 8, Side(side, Iron));
        pencil.Ball(knee.X + 1, knee.Y, 12, 11, Side(side, figure.Trim));
        pencil.Ball(knee.X + 2, knee.Y, 5, 5, Side(side, Iron));
    }

    /// <summary>Measured from the hip, like everything that follows.</summary>
    private void Torso()
    {
        if (!turn.Back)
            Tanks();
        Arm(0);
        if (turn.Back)
            Arm(1);
        if (pencil.IsFine && !turn.Back)
            Chassis();
        else
            pencil.Soft(figure.Main, -34, 0, -47, -42, -32, -62, 18, -64, 43, -48, 34, -4, 0, 4);
        if (!turn.Back)
        {
            pencil.Box(turn.X(19), -24, 32, 20, 6, Steel);
            for (var k = 0; k < 3; k++)
                pencil.Mark(Colour.Ink, 2.5f, turn.X(19) - 9 + k * 9, -30, turn.X(19) - 9 + k * 9, -19);
        }
        else
        {
            pencil.Box(0, -30, 40, 26, 6, Steel);
            for (var k = 0; k < 3; k++)
                pencil.Mark(Colour.Ink, 2.5f, -12, -37 + k * 7, 12, -37 + k * 7);
        }
        Head();
        if (Has(Gear.Plates))
            ChestPlates();
        if (turn.Back)
            Tanks();
        if (Has(Gear.Missiles))
            Launcher();
        if (!turn.Back)
            Arm(1);
        if (Abs(turn.Sin) > .5f)
            Pad(-1);
        Pad(1);
    }

    /// <summary>The same torso up close: plates over a steel waist, a warning, and the marks of many battles.</summary>
    private void Chassis()
    {
        pencil.Part(Shapes.Rounded(5, -25, -16, 27, -16, 22, 6, -19, 6), Steel, () =>
        {
            for (var y = -9; y < 6; y += 5)
                pencil.Seam(-26, y, 1, y + 2, 28, y);
        });
        pencil.Part(Shapes.Rounded(9, -48, -44, -37, -65, 22, -67, 47, -50, 41, -24, 28, -10, -22, -8, -41, -20), figure.Main, () =>
        {
            pencil.Seam(-46, -36, -20, -31, 2, -36);
            pencil.Seam(-6, -34, -5, -20, -9, -6);
            pencil.Rivets(-36, -30, -12, -27, -33, -21, -12, -14, -22, -12);
            pencil.Scratches(-32, -22, -24, -27, -29, -20, -23, -23, -20, -15, -15, -18);
            for (var k = 0; k < 6; k++)
                pencil.Mark(k % 2 == 0 ? 0xffc640 : Colour.Ink, 4.4f, -4 + k * 7, -8, 1 + k * 7, -14);
        });
        pencil.Part(Shapes.Rounded(4, -4, -58, 34, -56, 40, -42, 32, -36, 4, -37), figure.Trim, () =>
        {
            pencil.Seam(-4, -46, 16, -43, 40, -46);
            pencil.Rivets(2, -52, 31, -51);
        });
    }

    private void Head()
    {
        if (figure.Face is { } face)
        {
            pencil.At(12 * turn.Cos, -68, 0, () => face.Draw(pencil, turn, figure.Glow, figure.Head));
            return;
        }
        pencil.Box(12 * turn.Cos, -66 - 5 * Max(0, turn.Sin), 42, 34, 14, figure.Main);
        if (!turn.Back)
            pencil.Box(turn.X(22), -65 + 2 * Max(0, -turn.Sin), 26, 15, 6, pencil.Lit(figure.Glow));
    }

    private void Pad(int side) => pencil.At(turn.X(-30, 38 * side), -52, 0, () =>
    {
        pencil.Soft(figure.Trim, -20, 18, -24, -4, -8, -18, 14, -14, 24, 4, 20, 18, 0, 14);
        pencil.Seam(-18, 8, 0, 4, 20, 8);
        pencil.Rivets(-13, 11, 0, 9, 14, 11);
        pencil.Scratches(4, -8, 11, -3, 6, -4, 10, -1, -12, -3, -7, -7);
        if (Has(Gear.Plates))
            pencil.Hard(Steel, -8, -12, -22, -36, 6, -16);
    });

    private void ChestPlates()
    {
        pencil.Soft(figure.Trim, 22, -34, 20, -54, 36, -66, 54, -56, 54, -38, 38, -42);
        if (!turn.Back)
            pencil.Hard(figure.Trim, -8, -47, 36, -47, 30, -34, 14, -28, -2, -36);
    }

    private void Tanks()
    {
        if (!Has(Gear.Flamer))
            return;
        for (var k = 0; k < 2; k++)
            pencil.Box(turn.X(-41, k * 14 - 7) + k * 14 * turn.Cos - 7 * turn.Cos, -42 - k * 3, 18, 56, 8, figure.Trim);
    }

    /// <summary>Tubes over the shoulder. Shells leave them upward, missiles forward.</summary>
    private void Launcher()
    {
        var mouth = new SKPoint(0, -85.5f);
        pencil.At(mouth.X - 22, mouth.Y + 8 - pose.Hit * 3 * (pose.Flash ? 0 : 1), -12 - 22 * pose.Raise, () =>
        {
            pencil.Box(0, 0, 58, 36, 6, figure.Main);
            pencil.Box(-12, 0, 9, 37, 2, figure.Trim);
            pencil.Box(24, 0, 14, 32, 4, Iron);
            for (var k = 0; k < 2; k++)
                pencil.Ball(27, -8 + k * 15, 6, 6, pose.Hit > .1f && k == (pose.Second ? 1 : 0) ? Night : figure.Trim);
        });
        if (pose.Raise > 0)
            pencil.Pin("muzzle", mouth.X, mouth.Y);
        if (pose.Flash)
            pencil.Burst(mouth.X + (pose.Raise > 0 ? 0 : 28), mouth.Y + (pose.Raise > 0 ? -6 : pose.Second ? 18 : 4), 19, figure.Glow);
    }

    /// <summary>Side 1 is the right arm, which is nearer to us when the mecha looks to the right.</summary>
    private void Arm(int side)
    {
        var x = turn.X(side == 0 ? 28 : -28, side == 0 ? -40 : 40);
        if (Has(Gear.Blades))
            Blade(side, x);
        else if (Has(Gear.Fists))
            Fist(side, x);
        else if (Has(Gear.Flamer))
            Flamer(side, x);
        else
            pencil.At(x, -30, -3 + pose.Sway * 2 - pose.Fall * 12, () =>
            {
                var kick = pose.Hit * -6;
                pencil.Limb(new SKPoint(0, -12), new SKPoint(8, 2), 15, Side(side, Steel));
                pencil.Box(24, 4, 38, 20, 7, Side(side, Steel));
                pencil.Box(14, 4, 8, 21, 3, Side(side, figure.Main));
                pencil.Box(48 + kick, 1, 16, 6, 2, Side(side, Iron));
                pencil.Box(48 + kick, 8, 16, 6, 2, Side(side, Iron));
            });
    }

    /// <summary>Stretched out to the side, it sweeps over the ground around the body.</summary>
    private void WhirledBlade(int side)
    {
        float right = side == 0 ? -1 : 1, x = turn.X(0, right), y = -turn.Away(0, right), length = Max(.35f, Sqrt(x * x + y * y));
        pencil.At(x * 30, -38 + y * 30, Atan2(y, x) * 180 / PI, () =>
        {
            pencil.Canvas.Scale(length, 1);
            pencil.Limb(new SKPoint(0, 0), new SKPoint(26, 0), 16, Steel);
            pencil.Part(Shapes.Hard(40, -12, 86, -14, 108, 6, 40, 12), Enamel, () => pencil.Mark(figure.Glow, 5, 44, 9, 106, 5));
            pencil.Box(36, 0, 30, 28, 7, figure.Main);
            pencil.Box(50, 0, 8, 30, 3, figure.Trim);
        });
    }

    /// <summary>A sword that grows from the forearm. The far one points up.</summary>
    private void Blade(int side, float x)
    {
        if (pose.Whirl)
        {
            WhirledBlade(side);
            return;
        }
        float far = figure.IsClose ? -58 : -34, near = figure.IsClose ? 64 : 20; // his chest is worth seeing
        var swing = (side == 0 ? far : near) + pose.Sway * (side == 0 ? -6 : 6) + pose.Breath * 2
            - (side == 0 ? 20 : 100) * Max(pose.Wind, pose.Raise) + 20 * pose.Hit - pose.Fall * 34;
        pencil.At(x + side * pose.Hit * 20, -42, swing, () =>
        {
            pencil.Limb(new SKPoint(0, 0), new SKPoint(26, 0), 16, Side(side, Steel));
            pencil.Part(Shapes.Hard(40, -12, 86, -14, 108, 6, 40, 12), Side(side, Enamel), () => pencil.Mark(figure.Glow, 5, 44, 9, 106, 5));
            pencil.Seam(46, -2, 70, -5, 92, -3);
            pencil.Scratches(60, -9, 66, -11, 74, -10, 78, -12, 70, 1, 74, -1);
            pencil.Box(36, 0, 30, 28, 7, Side(side, figure.Main));
            pencil.Box(50, 0, 8, 30, 3, Side(side, figure.Trim));
            pencil.Seam(24, -5, 36, -4, 46, -5);
            pencil.Seam(24, 5, 36, 6, 46, 5);
            pencil.Rivets(26, -10, 42, -10, 26, 10, 42, 10, 50, -10, 50, 0, 50, 10);
            if (side == 1 && pose.Flash)
                pencil.Slash(100, -70, 90, figure.Glow);
        });
    }

    private void Fist(int side, float x)
    {
        var swing = (side == 0 ? 34 + 26 * pose.Buried : 52 + 14 * pose.Buried) + pose.Sway * (side == 0 ? -9 : 9) + pose.Breath * 2
            - (side == 0 ? 20 : 120) * Max(pose.Wind, pose.Raise) - (side == 0 ? 0 : 62) * pose.Hit - pose.Fall * 25;
        pencil.At(x + side * pose.Hit * 30, -44, swing, () =>
        {
            pencil.Limb(new SKPoint(0, 0), new SKPoint(32, 0), 16, Side(side, Steel));
            pencil.Box(46, 0, 40, 36, 10, Side(side, figure.Trim));
            pencil.Box(36, 0, 10, 37, 3, Side(side, Steel));
            for (var n = -1; n < 2; n++)
                pencil.Box(66, n * 11, 12, 10, 4, Side(side, Iron));
            if (side == 1 && pose.Flash)
                pencil.Burst(84, 0, 20, figure.Glow);
        });
    }

    /// <summary>The nozzle on the right arm is where the flame starts.</summary>
    private void Flamer(int side, float x)
    {
        const float nozzle = 98;
        var shoulder = new SKPoint(x, -34);
        var aimed = figure.InRig(pose.Muzzle ?? figure.Muzzle);
        var target = new SKPoint(aimed.X, aimed.Y - hip + 2);
        float turn, length;
        if (side == 1)
        {
            turn = Atan2(target.Y - shoulder.Y, target.X - shoulder.X);
            length = Math.Clamp(SKPoint.Distance(shoulder, target) / nozzle, .6f, 1.2f); // foreshortened
            shoulder = Joints.Turned(target, turn * 180 / PI, -nozzle * length, 0);
        }
        else
        {
            turn = Atan2(target.Y - shoulder.Y, Abs(target.X) + 40) * .8f;
            length = .9f;
        }
        var loose = pose.Flash ? 0 : 1;
        pencil.At(shoulder.X, shoulder.Y, turn * 180 / PI + loose * pose.Sway * 2 + pose.Fall * 24 - (side == 0 ? 60 * pose.Raise : 0), () =>
        {
            pencil.Canvas.Scale(length, 1);
            pencil.Limb(new SKPoint(0, -8), new SKPoint(10, 0), 15, Side(side, Steel));
            pencil.Box(32, 0, 58, 25, 8, Side(side, Steel));
            pencil.Box(26, 0, 11, 26, 3, Side(side, figure.Trim));
            pencil.Box(70, 0, 28, 14, 3, Side(side, Iron));
            pencil.Box(86, 0, 9, 23, 3, Side(side, Steel));
            if (side == 0)
            {
                if (pose.Raise > 0 && pose.Flash)
                    pencil.Burst(104, 0, 18, figure.Glow);
                return;
            }
            pencil.Ball(nozzle, -1, 4, 4, pencil.Lit(0xffd060));
            if (pose.Raise > 0)
                return;
            pencil.Pin("muzzle", nozzle, 0);
            pencil.Canvas.Scale(1 / length, 1);
            pencil.Flame(nozzle * length - 3, 0, .4f * pose.Hit); // the burning stream is a separate effect
        });
    }
}
