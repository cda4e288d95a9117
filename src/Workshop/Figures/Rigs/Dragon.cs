using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>
/// It stands on two strong legs, and a long tail with spines balances its large head. It shoots with its mouth: the head goes
/// where the muzzle must be, and the body follows.
/// </summary>
internal sealed class Dragon
{
    private const float MouthX = 36, MouthY = 17; // of an open mouth, from the center of the head

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;
    private readonly bool charged, eats;
    private readonly float hip, lean, nod;
    private readonly SKPoint head;
    private readonly Stand? stand;

    private Dragon(Pencil pencil, Figure figure, Pose pose, bool charged, bool eats)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        this.charged = charged;
        this.eats = eats;
        stand = pencil.IsFine ? figure.Stand : null;
        turn = new Turn(pose.Muzzle != null ? 0 : pose.Heading); // it raises and lowers its head instead
        hip = -36 - 3 * pose.Bob + pose.Breath * 1.2f + pose.Fall * 22 + pose.Kneel * 16;
        lean = (pose.Go * 4 + 8 * pose.Hit - 10 * pose.Wind) * turn.Cos - 12 * pose.Hurt + pose.Fall * 66 + pose.Kneel * (10 + 3 * pose.Sway);
        nod = -4 * pose.Breath - 14 * pose.Wind + 10 * pose.Hit - pose.Fall * 52 - 30 * pose.Raise + pose.Kneel * (20 + 7 * pose.Sway);
        head = Joints.Turned(new SKPoint(0, hip), lean, 14 * turn.Cos, -70);
        nod += lean;
        if (stand != null)
            nod = stand.Nod;
        if (pose.Muzzle is not { } muzzle)
            return;
        nod = -.7f * pose.Heading - 8 * pose.Wind;
        var mouth = Joints.Turned(default, nod, MouthX, MouthY);
        head = figure.InRig(muzzle) - mouth;
        // The body leans after the head, as far as that has moved from its place above the hips.
        lean = turn.Cos * Math.Clamp((Atan2(head.Y - hip, head.X) + PI * .44f) * 180 / PI, -14, 52) * .8f;
    }

    /// <summary>When charged, it shines from inside.</summary>
    public static Rig Of(bool charged = false, bool eats = false) => (pencil, figure, pose) => new Dragon(pencil, figure, pose, charged, eats).Draw();

    private Tone Spines => charged ? pencil.Hot(figure.Glow) : figure.Trim;

    /// <summary>Straight down means at its own feet.</summary>
    private bool Bows => pose.Muzzle != null && pose.Heading <= -90;

    private void Draw()
    {
        pencil.Shadow(-6, 50 + pose.Fall * 16, 13);
        if (Bows)
        {
            Bow();
            return;
        }
        if (!turn.Back)
            Tail();
        Leg(0);
        if (stand != null)
            pencil.At(0, hip, lean, () => Claw(new SKPoint(20, -38), stand.Left, figure.Main.Far, 66, Knife));
        pencil.At(0, hip, lean, Body);
        Leg(1);
        if (turn.Back)
            Tail();
        Neck();
        pencil.At(head.X, head.Y, nod, Head);
        if (stand != null)
            pencil.At(0, hip, lean, Napkin);
        pencil.At(0, hip, lean, Arm);
        if (eats)
            Meal();
        if (pose.Kneel > .5f)
            Stars();
        if (pose.Muzzle != null)
            Breathe();
    }

    private void Tail()
    {
        float sway = pose.Sway * 6 + pose.Breath * 3, drop = pose.Fall * -8, side = turn.Back ? -.4f : 1;
        pencil.At(0, hip, 0, () =>
        {
            pencil.Canvas.Scale(side, 1);
            if (charged)
                pencil.Halo(-48, -10, 52, figure.Glow, .5f);
            for (var k = 0; k < 3; k++)
                pencil.Hard(Spines, -22 - k * 17, -8 + k * 8 + drop, -36 - k * 18, -26 + k * 9 + drop - sway * k * .3f, -38 - k * 17, 0 + k * 7 + drop);
            pencil.Soft(figure.Main, 0, -18, -24, -14, -52, 6 + drop, -82, 12 + drop - sway,
                -96, -4 + drop - sway, -86, 24 + drop - sway, -52, 28 + drop, -20, 22, 4, 14);
            Scales(-34, 4, 2);
            Scales(-58, 14, 2);
        });
    }

    private void Leg(int side)
    {
        var tone = side == 0 ? figure.Main.Far : figure.Main;
        var step = figure.Step(pose, side * .5f, 11);
        float forward = step.X + (side == 0 ? 14 : -8) * (1 - pose.Go) + pose.Fall * (side == 0 ? 18 : 4), right = side == 0 ? -12 : 12;
        float x = turn.X(forward, right), y = step.Y - 5 - turn.Away(forward, right * .3f);
        SKPoint thigh = new(turn.X(side == 0 ? 4 : -6, right), hip + 4), ankle = new(x - 4, y - 4);
        if (pencil.IsFine)
            Haunch(thigh, ankle, tone);
        else
            pencil.Bones(thigh, ankle, 19, -1, 21, 12, tone);
        pencil.Box(x + 3, y, 26, 11, 5, tone);
        pencil.Pin("foot", x, y);
        for (var claw = 0; claw < 2; claw++)
            pencil.Ball(x + 10 + claw * 6, y + 3, 3.5f, 3, Tones.Bone);
    }

    /// <summary>The same leg with its muscles.</summary>
    private void Haunch(SKPoint thigh, SKPoint ankle, Tone tone)
    {
        var knee = Joints.Bend(thigh, ankle, 19, -1);
        pencil.Part(Shapes.Taper(knee, ankle, 15, 10), tone);
        pencil.Part(Shapes.Taper(thigh, knee, 27, 16), tone, () =>
        {
            pencil.Fold(thigh.X - 8, thigh.Y + 8, thigh.X + 4, thigh.Y + 12, knee.X, knee.Y - 2, 2);
            Scales(thigh.X - 8, thigh.Y - 6, 2);
        });
    }

    /// <summary>A few are enough to suggest scales all over.</summary>
    private void Scales(float x, float y, int rows)
    {
        for (var row = 0; row < rows; row++)
            for (var k = 0; k < 3 - row % 2; k++)
            {
                float left = x + k * 7 + row % 2 * 3.5f, low = y + row * 5;
                pencil.Seam(left, low, left + 2.5f, low - 4, left + 5, low);
            }
    }

    private void Body()
    {
        if (charged)
            pencil.Halo(-26, -34, 46, figure.Glow, .7f);
        pencil.Hard(Spines, -20, -18, -42, -30, -22, -34);
        pencil.Hard(Spines, -16, -32, -36, -50, -10, -48);
        pencil.Part(Shapes.Soft(-24, 10, -28, -16, -16, -46, 4, -66, 24, -62, 26, -40, 28, -14, 18, 10, -4, 16), figure.Main, () =>
        {
            if (turn.Back)
                return;
            Scales(-17, -16, 4);
            Scales(-8, -42, 3);
            using var belly = Shapes.Soft(10, 14, 6, -10, 14, -44, 34, -50, 36, 0, 24, 14);
            using var pale = Colour.Fill(Tones.Bone.Base);
            pencil.Canvas.DrawPath(belly, pale);
            for (var k = 0; k < 4; k++)
            {
                if (charged)
                    pencil.Vein(figure.Glow, 3.5f, 9, -34 + k * 11, 32, -36 + k * 11);
                else
                    pencil.Mark(Tones.Bone.Dark, 2.5f, 8, -34 + k * 11, 32, -36 + k * 11);
            }
        });
    }

    /// <summary>Hidden behind the head unless the head has moved away.</summary>
    private void Neck()
    {
        var collar = Joints.Turned(new SKPoint(0, hip), lean, 8 * turn.Cos, -46);
        if (pose.Muzzle != null)
            pencil.Limb(collar, new SKPoint(head.X - 4, head.Y + 4), 32, figure.Main);
    }

    private void Head()
    {
        if (figure.Face is not { } face)
            return;
        var open = eats ? pose.Lift > .3f : pose.Aiming || pose.Flash || pose.Hurt > .5f;
        (open ? Roaring(face) : pose.Kneel > .5f ? Dazed(face) : face).Draw(pencil, turn, figure.Glow, figure.Head);
        if (open && charged)
            pencil.Glow(MouthX * .6f, MouthY, 26, figure.Glow, .8f);
    }

    /// <summary>The same face with its jaw hanging down. The jaw is the last part in the suit's color.</summary>
    private static HeroHead Roaring(HeroHead face)
    {
        var jaw = face.Parts.Last(static part => part.Paint == HeadPaint.Suit);
        using var lowered = SKPath.ParseSvgPathData(jaw.Outline);
        lowered.Transform(SKMatrix.CreateRotationDegrees(26, -6, 30));
        var throat = HeadPart.Third("M-2,22 L78,19 L70,60 L0,46Z");
        var teeth = face.Parts.First(static part => part.Paint == HeadPaint.White);
        return face with
        {
            Close = null, Third = Tones.Crimson, Parts = [.. face.Parts.SelectMany(part =>
                part == jaw ? [HeadPart.Suit(lowered.ToSvgPathData())] : part == teeth ? new[] { throat, teeth } : [part])]
        };
    }

    private static HeroHead Dazed(HeroHead face) => face with
    {
        Close = null, Parts = [.. face.Parts.Where(static part => !part.IsFace), HeadPart.Line("M10,-32 L30,-10 M30,-32 L10,-10")]
    };

    private void Arm()
    {
        if (eats)
            return;
        if (stand != null)
        {
            Claw(new SKPoint(0, -34), stand.Right, figure.Main, 34, Fork);
            return;
        }
        SKPoint shoulder = new(turn.X(4, 10), -34), hand = new(turn.X(26, 10) + pose.Sway * 3, -20 - 16 * pose.Raise);
        if (!pencil.IsFine)
        {
            pencil.Bones(shoulder, hand, 13, 1, 10, 8, figure.Main);
            return;
        }
        for (var claw = -1; claw < 2; claw++)
            pencil.Part(Shapes.Taper(hand, new SKPoint(hand.X + 9 - Abs(claw) * 2, hand.Y + 2 + claw * 4.5f), 4.5f, 1.4f), Tones.Bone);
        Muscles(shoulder, hand, figure.Main);
    }

    private void Muscles(SKPoint shoulder, SKPoint hand, Tone tone)
    {
        var elbow = Joints.Bend(shoulder, hand, Max(13, SKPoint.Distance(shoulder, hand) * .52f), 1);
        pencil.Part(Shapes.Taper(elbow, hand, 9, 7), tone);
        pencil.Part(Shapes.Taper(shoulder, elbow, 13, 9.5f), tone,
            () => pencil.Fold(shoulder.X - 4, shoulder.Y + 5, shoulder.X, shoulder.Y + 9, elbow.X + 2, elbow.Y - 4, 1.6f));
    }

    /// <summary>He is waiting for the next course.</summary>
    private void Claw(SKPoint shoulder, SKPoint hand, Tone tone, float turned, Action holds)
    {
        pencil.At(hand.X, hand.Y, turned, holds);
        Muscles(shoulder, hand, tone);
        pencil.Ball(hand.X, hand.Y, 7, 7.5f, tone);
        for (var claw = 0; claw < 3; claw++)
            pencil.Part(Shapes.Taper(new SKPoint(hand.X + 4, hand.Y - 5 + claw * 4.6f), new SKPoint(hand.X - 4, hand.Y - 4 + claw * 4.6f),
                4.2f, 1.6f), Tones.Bone);
    }

    private void Fork()
    {
        pencil.Limb(new SKPoint(0, 18), new SKPoint(0, -26), 4.5f, Tones.Steel);
        pencil.Part(Shapes.Free("M-8,-48 L-6,-36 L-3.4,-36 L-2,-50 L2,-50 L3.4,-36 L6,-36 L8,-48 L9,-32 C8,-24 -8,-24 -9,-32Z"), Tones.Enamel);
    }

    private void Knife()
    {
        pencil.Limb(new SKPoint(0, 16), new SKPoint(0, -10), 5.5f, Tones.Wood);
        pencil.Part(Shapes.Free("M-4,-10 L-4,-36 C4,-33 7,-22 4,-10Z"), Tones.Enamel, () => pencil.Seam(-1, -12, -1, -22, -2, -31));
    }

    /// <summary>Tied under his chin.</summary>
    private void Napkin() => pencil.Part(Shapes.Free("M-8,-58 C4,-50 24,-50 34,-60 C36,-46 34,-32 26,-18 C16,-22 2,-34 -8,-58Z"), Tones.Cloth, () =>
    {
        pencil.Fold(6, -50, 12, -38, 22, -24, 1.6f);
        pencil.Fold(22, -50, 25, -38, 25, -26, 1.4f);
        pencil.Mark(Tones.Crimson.Base, 2.2f, -4, -51, 9, -34, 24, -23, 31, -38, 32, -52);
    });

    /// <summary>A crystal goes from his claw into his mouth. When he has swallowed it, his belly shines.</summary>
    private void Meal()
    {
        var shoulder = Joints.Turned(new SKPoint(0, hip), lean, 4, -34);
        var mouth = Joints.Turned(head, nod, MouthX, MouthY);
        var rest = Joints.Turned(new SKPoint(0, hip), lean, 28, -18);
        var hand = Joints.Between(rest, new SKPoint(mouth.X - 14, mouth.Y + 12), pose.Buried);
        if (pose.Lift > 0)
            pencil.At(hand.X + 3, hand.Y - 9, 20 - 40 * pose.Buried, () =>
            {
                pencil.Halo(0, 0, 26, Tones.Cyan, .8f);
                pencil.Hard(pencil.Hot(Tones.Cyan), -8, 4, -6, -8, 2, -15, 9, -6, 7, 6, 0, 10);
            });
        pencil.Bones(shoulder, hand, 17, 1, 10, 8, figure.Main);
        if (pose.Hit > 0)
            pencil.At(0, hip, lean, () => pencil.Glow(18, -18, 44 * pose.Hit, Tones.Cyan, .9f));
    }

    /// <summary>He sees stars.</summary>
    private void Stars()
    {
        const int stars = 3;
        for (var i = 0; i < stars; i++)
        {
            var angle = (pose.Phase + i) / stars * Tau;
            pencil.Part(Shapes.Star(head.X + 2 + 34 * Cos(angle), head.Y - 36 + 9 * Sin(angle), 9 + 2 * Sin(angle)), pencil.Lit(Tones.Amber));
        }
    }

    private void Breathe()
    {
        var mouth = Joints.Turned(head, nod, MouthX, MouthY);
        pencil.Pin("muzzle", mouth.X, mouth.Y);
        if (pose.Wind > .3f && charged)
            pencil.Glow(mouth.X, mouth.Y, 34 * pose.Wind, figure.Glow);
        if (!pose.Flash)
            return;
        if (charged || pose.Second)
            pencil.Burst(mouth.X, mouth.Y, 24, pose.Second ? Tones.Green : figure.Glow);
        else
            pencil.At(mouth.X, mouth.Y, nod, Quills);
    }

    /// <summary>A bundle of quills leaves his mouth.</summary>
    private void Quills()
    {
        pencil.Shot(-4, 0, 13, Tones.Green);
        for (var quill = -1; quill < 2; quill++)
            pencil.At(14 - 4 * Abs(quill), quill * 9, quill * 14, () => pencil.Hard(figure.Trim, 0, -5, 12, -5, 42, 0, 12, 5, 0, 5));
    }

    /// <summary>Seen from the front, with its head between its feet.</summary>
    private void Bow()
    {
        Tail();
        Leg(0);
        pencil.At(-18, 0, 0, () => Leg(1));
        if (charged)
            pencil.Halo(0, -84, 52, figure.Glow, .7f);
        pencil.Hard(Spines, -11, -86, 0, -124, 11, -86);
        pencil.Soft(figure.Main, -32, -30, -34, -76, -14, -102, 14, -102, 34, -76, 32, -30, 0, -20);
        pencil.Hard(Spines, -9, -70, 0, -102, 9, -70);
        pencil.At(0, -6 * pose.Wind, 0, () =>
        {
            var skin = figure.Face?.Suit ?? figure.Main;
            pencil.Soft(skin, -14, -14, -16, 4, 0, 14, 16, 4, 14, -14); // jaw
            pencil.Ball(0, -4, 12, 9, Tones.Crimson);
            for (var side = -1; side < 2; side += 2)
                pencil.Hard(Spines, side * 12, -56, side * 32, -82, side * 26, -46);
            pencil.Soft(skin, -30, -42, -26, -76, 0, -84, 26, -76, 30, -42, 24, -10, 0, -4, -24, -10);
            pencil.Hard(Spines, -8, -64, 0, -92, 8, -64);
            for (var side = -1; side < 2; side += 2)
            {
                pencil.Ball(side * 13, -50, 6, 7, Tones.Bone);
                pencil.Mark(Colour.Ink, 3.5f, side * 12, -54, side * 12, -46);
                pencil.Mark(Colour.Ink, 3, side * 5, -22, side * 6, -19); // nostrils
                pencil.Hard(Tones.Bone, side * 16, -12, side * 12, -2, side * 7, -10);
            }
        });
        pencil.Pin("muzzle", 0, 0);
        pencil.Glow(0, 0, 30 * pose.Wind, figure.Glow);
        if (pose.Flash)
            pencil.Burst(0, 0, 24, figure.Glow);
    }
}
