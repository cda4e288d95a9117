using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Two legs, two arms, a big head. It can face any direction, from toward us to away from us.</summary>
internal sealed partial class Soldier
{
    private const float HipHeight = 31, ShoulderHeight = 31, Bone = 11;

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;
    private readonly float bulk, thick, tip, sink, lean;
    private readonly SKPoint hip;

    private Soldier(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        turn = new Turn(pose.Heading);
        bulk = figure.Bulk;
        thick = Sqrt(figure.Bulk);
        tip = pose.Gentle ? Joints.Ease(pose.Fall * 2 - 1) : 0; // first onto the knees, then forward
        sink = pose.Gentle ? Joints.Ease(pose.Fall * 2.2f) * (1 - tip * .85f) : pose.Kneel;
        hip = new SKPoint(0, -HipHeight - 3 * pose.Bob + pose.Breath * 1.2f + Crouch() + sink * 17);
        var blow = figure.Weapon?.Use is WeaponUse.Swing or WeaponUse.Throw ? 14 * pose.Hit - 12 * pose.Wind : (pose.Flash ? -4 : -13) * pose.Hit;
        lean = (pose.Go * 5 + blow + (pose.Aiming ? 7 : 0)) * turn.Cos - 16 * pose.Hurt + sink * 16;
        if (IsShot)
            (hip, lean) = Collapse();
        if (!figure.IsClose) return;
        hip.Y -= 7; // large pictures have room for knees
        if (figure.Stand is null) return;
        stand = figure.Stand;
        this.figure = figure with { Weapon = stand.Holds ?? figure.Weapon, Gear = figure.Gear & ~stand.Without };
        hip = new SKPoint(0, -stand.Hip);
        lean = stand.Lean;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Soldier(pencil, figure, pose).Draw();

    private bool Has(Gear gear) => figure.Has(gear);

    /// <summary>A soldier who shoots from the hip crouches down to his weapon, so that his arms stay bent.</summary>
    private float Crouch() => pose.Aiming ? Math.Clamp(figure.InRig(figure.Muzzle).Y + 40, 3, 9) : 0;

    private void Draw()
    {
        var fall = pose.Fall;
        if (!pose.Flying)
            pencil.Shadow((IsShot ? -20 : -4) * fall, 26 + bulk * 8 + fall * (IsShot ? 22 : 16), 11);
        if (pose.Chute > 0)
            Hanging();
        else if (IsShot)
            Body();
        else if (pose.Gentle)
            pencil.At(-44 * tip, -17 * tip, 86 * tip, Body);
        else
            pencil.At(fall * 40, -fall * 18 - 9 * Sin(fall * PI), -84 * fall, Body);
        if (Has(Gear.Drone))
            Drone(new SKPoint(48 + fall * 8, -112 + pose.Breath * 3 + fall * 96));
    }

    /// <summary>Swings below his parachute. After landing, it sinks down behind him.</summary>
    private void Hanging()
    {
        var up = pose.Height / figure.Scale;
        pencil.At(0, -up - 190 * pose.Chute, 8 * pose.Sway, () =>
        {
            float width = 62 - 14 * (1 - pose.Chute), height = 46 * pose.Chute + 6;
            foreach (var line in (ReadOnlySpan<float>)[-width, -width / 3, width / 3, width])
                pencil.Mark(Colour.Ink, 2, line, 0, 0, 100 * pose.Chute);
            pencil.Part(Shapes.Soft(-width, 4, -width * .9f, -height * .6f, -width * .4f, -height, width * .4f, -height, width * .9f, -height * .6f, width, 4,
                width * .5f, -3, 0, 4, -width * .5f, -3), figure.Main, () =>
            {
                pencil.Mark(figure.Trim.Base, 7, -width * .33f, 0, -width * .2f, -height);
                pencil.Mark(figure.Trim.Base, 7, width * .33f, 0, width * .2f, -height);
            });
        });
        pencil.At(0, -up, -6 * pose.Sway, Body);
    }

    private void Body()
    {
        Lower();
        Upper();
    }

    /// <summary>The walking part, and what hangs behind it.</summary>
    private void Lower()
    {
        if (!turn.Back && Has(Gear.Cape))
            Hung(Cape);
        if (Has(Gear.Duster) && IsClose)
            CloseTails();
        else if (Has(Gear.Duster))
            Hung(Duster);
        Leg(0);
        Leg(1);
        if (Has(Gear.Coat))
            Skirt();
    }

    /// <summary>The aiming part.</summary>
    private void Upper()
    {
        if (turn.Back)
            Arms();
        if (stand is { LeftBehind: true })
            LeftArm(stand, FromHip(stand.Left));
        pencil.At(hip.X, hip.Y, lean, Torso);
        if (!turn.Back)
            Arms();
        pencil.At(hip.X, hip.Y, lean, () =>
        {
            ShoulderPad(1);
            if (Has(Gear.Shield))
            {
                pencil.Ball(20, -14, 17, 21, figure.Trim);
                pencil.Ball(20, -14, 6, 7, figure.Main);
            }
        });
        if (turn.Back && Has(Gear.Cape))
            Cape();
        if (Has(Gear.Feeler))
            Feeler();
    }

    /// <summary>Side 0 is the left leg, which is farther from us when the figure walks to the right.</summary>
    private void Leg(int side)
    {
        var far = side == 0 && Abs(turn.Sin) < .5f;
        Tone main = far ? figure.Main.Far : figure.Main, trim = far ? figure.Trim.Far : figure.Trim;
        var step = figure.Step(pose, side * .5f, 9);
        var stand = (side == 0 ? 9 : -8) * (1 - pose.Go) * (pose.Aiming ? 1.3f : 1);
        float forward = step.X + stand + pose.Fall * (side == 0 ? 7 : -3) - sink * 9, right = side == 0 ? -8 : 8;
        var foot = new SKPoint(turn.X(forward, right), step.Y - 6 + pose.Fall * 2 - turn.Away(forward * .6f, right * .4f));
        var hip = new SKPoint(turn.X(side == 0 ? 5 : -5, right * .8f), this.hip.Y);
        if (IsShot)
        {
            hip.X += this.hip.X;
            foot = FallenFoot(side, foot);
        }
        if (IsClose)
        {
            if (this.stand is { } own)
            {
                foot = (side == 0 ? own.LeftFoot : own.RightFoot) + new SKPoint(0, -6);
                hip = new SKPoint(this.hip.X + (side == 0 ? 7 : -6) * bulk, this.hip.Y + 5);
            }
            CloseLeg(hip, foot, this.stand is null ? 13.6f : 17, far);
            return;
        }
        var whole = Abs(turn.Sin) > .5f; // from the front or behind, knees point outward
        pencil.Bones(hip, foot, whole ? 12.8f : 13.6f, whole && foot.X < 0 ? 1 : -1, 12 * thick, 11 * thick, main);
        if (IsShot && side == 1)
            pencil.At(foot.X, foot.Y, -70 * Laid, () => Block(3, 1, 18, 10, 4, trim));
        else
            Block(foot.X + 3 * turn.Cos, foot.Y + 1, 18 - 4 * Abs(turn.Sin), 10, 4, trim);
        pencil.Pin("foot", foot.X, foot.Y);
        if (Has(Gear.Plates))
            pencil.Box(foot.X + 3 * turn.Cos, foot.Y - 11, 12, 13, 4, figure.Trim);
    }

    private void Skirt()
    {
        if (IsClose)
        {
            CloseSkirt();
            return;
        }
        float sway = pose.Sway * 3, y = hip.Y + 31 + sink * -8;
        pencil.Soft(figure.Main, -18, -40 + y, 18, -40 + y, 20 + sway, -12, 8 + sway, -8, -16 - sway, -8, -24 - sway, -14);
    }

    /// <summary>How much lower clothes hang than on a soldier who stands straight.</summary>
    private float Hang => IsShot ? 0 : hip.Y + 31;

    private void Cape()
    {
        if (IsClose)
        {
            CloseCape();
            return;
        }
        float y = Hang, sway = pose.Sway * 3;
        if (Abs(turn.Sin) <= .35f)
        {
            pencil.Soft(figure.Trim, -2, -68 + y, -22, -64 + y, -34 - pose.Go * 8, -34, -36 - pose.Go * 12 + sway, -8, -14 + sway, -10, 0, -30);
            return;
        }
        // Seen in full from the front or behind, it falls from the shoulders in two folds.
        float half = 12 + 11 * Abs(turn.Sin), middle = turn.X(-9);
        var tone = turn.Back ? figure.Trim : figure.Trim.Far;
        pencil.Part(Shapes.Hard(middle - half * .55f, -64 + y, middle + half * .55f, -64 + y, middle + half * .9f, -36, middle + half + sway, -13,
            middle + half * .4f + sway, -9, middle + sway, -14, middle - half * .4f + sway,
                -9, middle - half + sway, -13, middle - half * .9f, -36), tone, () =>
        {
            pencil.Mark(tone.Dark, 3, middle - half * .3f, -50 + y, middle - half * .45f + sway, -12);
            pencil.Mark(tone.Dark, 3, middle + half * .3f, -50 + y, middle + half * .45f + sway, -12);
        });
    }

    /// <summary>Everything above the belt, measured from the hip.</summary>
    private void Torso()
    {
        if (!turn.Back)
            Back();
        if (Abs(turn.Sin) > .35f)
            ShoulderPad(-1);
        if (IsClose)
            CloseTorso();
        else
            Block(0, -21, 37 * bulk, 42, 13, figure.Main);
        if (!turn.Back && !IsClose)
            Chest();
        if (Has(Gear.Fur))
            pencil.Hard(figure.Trim, -22, -30, -18, -42, -6, -38, 2, -44, 10, -38, 20, -40, 20, -30, 14, -24, 8, -30, 0, -24, -8, -30, -16, -22);
        if (turn.Back)
            Back();
        pencil.At(3 * turn.Cos, (stand is null ? -53 : -57) + sink * 4, sink * 14 - 10 * pose.Hurt + (stand?.Nod ?? 0), () =>
        {
            pencil.Canvas.Scale(stand is null ? figure.Head : figure.Head * .9f);
            Head();
        });
    }

    private void Back()
    {
        var behind = turn.X(-21) * bulk;
        var tone = turn.Back ? figure.Trim : figure.Trim.Far;
        if (Has(Gear.Pack))
        {
            pencil.Box(behind, -23, 16 + 12 * Abs(turn.Sin), 32, 5, tone);
            pencil.Seam(behind - 8, -29, behind, -27, behind + 8, -29);
            pencil.Rivets(behind - 4, -23, behind - 4, -12);
        }
        if (Has(Gear.Load))
            Basket(turn.X(-26) * bulk);
        if (Has(Gear.Drum))
        {
            behind = turn.X(-25) * bulk;
            pencil.Ball(behind, -22, 15 + 4 * Abs(turn.Sin), 19, Gold);
            pencil.Ball(behind, -22, 7, 9, Steel);
        }
        HeroBack();
    }

    /// <summary>Wicker, with more in it than fits.</summary>
    private void Basket(float x)
    {
        var half = 15 + 5 * Abs(turn.Sin);
        foreach (var (aside, up) in (ReadOnlySpan<(float, float)>)[(-.7f, 57), (.65f, 59), (0, 66), (-.3f, 54), (.35f, 53)])
            pencil.Ball(x + aside * half, -up, 8, 8.5f, Orange);
        pencil.Part(Shapes.Rounded(4, x - half * .75f, -4, x - half * 1.1f, -52, x + half * 1.1f, -52, x + half * .75f, -4), Wood, () =>
        {
            for (var row = 0; row < 3; row++)
                pencil.Mark(Wood.Dark, 2.5f, x - half, -41 + row * 13, x, -38 + row * 13, x + half, -41 + row * 13);
            pencil.Mark(Wood.Light, 3, x - half * 1.1f, -50, x + half * 1.1f, -50);
        });
    }

    private void Chest()
    {
        var front = Max(0, -turn.Sin);
        if (Has(Gear.Stone))
            pencil.Vein(figure.Glow, 4, -8, -34, 0, -24, -6, -14, 4, -6);
        else if (Has(Gear.Sash))
            pencil.Hard(figure.Trim, -14 * bulk, -38, -4 * bulk, -40, 18 * bulk, -8, 10 * bulk, -4);
        else if (Has(Gear.Coat | Gear.Fur))
            pencil.Box(0, -4, 35 * bulk, 7, 3, figure.Trim);
        else
            pencil.Box(turn.X(9) * bulk, -24, (17 + 7 * front) * bulk, 18, 6, figure.Trim);
    }

    /// <summary>Side 1 is the right shoulder, which is nearer to us when the figure looks to the right.</summary>
    private void ShoulderPad(int side)
    {
        if (IsClose)
        {
            ClosePad(side);
            return;
        }
        float x = turn.X(-6, 17 * side) * bulk, y = -32;
        if (Has(Gear.Stone))
            pencil.Stone(x, y - 1, 24 * bulk, 22 * bulk, figure.Trim);
        else if (!Has(Gear.Fur))
            pencil.Ball(x, y, 11 * bulk, 10 * bulk, Has(Gear.Coat) ? figure.Main : figure.Trim);
        if (Has(Gear.Plates) && side > 0)
            pencil.Soft(figure.Trim, x - 18 * bulk, y + 6, x - 16 * bulk, y - 12, x, y - 18, x + 16 * bulk, y - 8, x + 14 * bulk, y + 2, x - 2 * bulk, y - 2);
        if (Has(Gear.Star) && side > 0)
            pencil.Part(Shapes.Star(x, y, 9 * bulk), figure.Main);
    }

    private void Drone(SKPoint at) => pencil.At(at.X, at.Y, -6 + pose.Go * 8, () =>
    {
        pencil.Canvas.Scale(.85f);
        Machines.Rotors(pencil, 19, -12);
        pencil.Ball(0, 0, 17, 13, Cloth);
        pencil.Ball(7, 1, 7, 6, pencil.Lit(figure.Glow));
        if (pose.Flash)
            pencil.Burst(28, 4, 10, figure.Glow);
    });

    private void Block(float x, float y, float width, float height, float radius, Tone tone)
    {
        if (Has(Gear.Stone))
            pencil.Stone(x, y, width, height, tone);
        else
            pencil.Box(x, y, width, height, radius, tone);
    }
}
