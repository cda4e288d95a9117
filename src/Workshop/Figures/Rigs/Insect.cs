using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Six legs, abdomen, thorax, head. It either spits from a mouth that it raises to where the shot starts, or cuts with scythes.</summary>
internal sealed class Insect
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float bulk, height, rise, sprawl;
    private readonly bool scythes, spits, cannon;

    private Insect(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        bulk = figure.Bulk;
        scythes = figure.Has(Gear.Scythes);
        cannon = figure.Has(Gear.Bomb);
        spits = pose.Muzzle is not null && !scythes && !cannon;
        rise = spits ? Max(0, -40 - figure.InRig(pose.Muzzle!.Value).Y) : 0; // it rears up to spit high
        sprawl = figure.Has(Gear.Sac | Gear.Eggs | Gear.Bomb) ? Joints.Ease(pose.Fall * 1.3f) : 0;
        height = (scythes ? -48 : -38) + sprawl * 24 - 2 * Abs(Sin(pose.Phase * Tau * 2)) * pose.Go + pose.Breath * 1.5f - rise * .2f;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Insect(pencil, figure, pose).Draw();

    private bool Has(Gear gear) => figure.Has(gear);

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        var fall = pose.Fall;
        pencil.Shadow(sprawl > 0 ? 0 : -24 * fall, 46 + bulk * 8, 14);
        if (sprawl > 0)
        {
            Whole();
            return;
        }
        pencil.At(-24 * fall, fall * (-14 - 20 * bulk) - 42 * Sin(fall * PI), -188 * fall, () => // thrown over, it dies on its back
        {
            pencil.Canvas.Translate(0, fall * 34);
            Whole();
        });
    }

    private void Whole()
    {
        for (var side = 0; side < 2; side++)
            for (var pair = 0; pair < 3; pair++)
                Leg(side, pair);
        var blow = spits || cannon ? 0 : 1; // only a bite moves the whole body
        var lean = blow * (5 * pose.Hit - 6 * pose.Wind) - 8 * pose.Hurt - 12 * pose.Raise - rise * .55f + 9 * sprawl - 22 * Sin(sprawl * PI);
        pencil.At(6 * pose.Hit * blow - 8 * pose.Hurt - 8 * sprawl, height, lean, Body);
        if (spits)
            RaisedHead();
    }

    private void Leg(int side, int pair)
    {
        var reach = scythes ? 1.25f : 1;
        var step = figure.Step(pose, pair * .33f + side * .5f, 9);
        var hip = new SKPoint(-14 + pair * 15 + (1 - side) * 5, height + 8);
        var foot = new SKPoint((-40 + pair * 38 + (1 - side) * 9) * reach * (1 + sprawl * .3f) + step.X, step.Y - 3);
        if (sprawl == 0) // the legs of the dead curl up
            foot = Joints.Between(foot, new SKPoint(hip.X + (pair - 1) * 9, hip.Y + 22), Joints.Ease(pose.Fall * 1.5f - .3f));
        pencil.Bones(hip, foot, 23 * reach, foot.X < hip.X ? 1 : -1, 7, 5, Side(side, figure.Trim));
        pencil.Pin("foot", foot.X, foot.Y);
    }

    private void Body()
    {
        var b = bulk;
        pencil.Part(Shapes.Soft(4, -12, -14 * b, -26 * b, -44 * b, -20 * b, -52 * b, 2, -40 * b, 18 * b, -10 * b, 20 * b, 6, 10), figure.Trim, () =>
        {
            using var ring = Colour.Line(figure.Trim.Dark, 4);
            for (var k = 0; k < 2; k++)
                pencil.Canvas.DrawArc(new SKRect(-36 * b - k * 14 * b, -24 * b, -16 * b - k * 14 * b, 22 * b), 90, 180, false, ring);
            pencil.Chitin(-24 * b, -2, 50 * b, 40 * b, figure.Trim);
        });
        if (Has(Gear.Sac))
        {
            var swell = (1 + pose.Wind * .3f - pose.Hit * .25f) * Burst;
            pencil.Ball(-30, -17, 17 * swell, 14 * swell, pencil.Lit(figure.Glow));
            pencil.Ball(-11, -21, 10 * swell, 9 * swell, pencil.Lit(figure.Glow));
        }
        else
        {
            for (var k = 0; k < (b > 1.2f ? 4 : 3); k++)
                pencil.Hard(Bone, -42 * b + k * 17 * b, -15 * b, -50 * b + k * 17 * b, -34 * b, -28 * b + k * 17 * b, -18 * b);
        }
        if (cannon)
            Cannon();
        if (Has(Gear.Eggs))
        {
            for (var k = 0; k < 4; k++)
                pencil.Ball(-64 + k * 16, k % 2 * 7 + 5 + pose.Breath, (10 - k) * Burst, (11 - k) * Burst, pencil.Lit(figure.Glow));
        }
        pencil.Part(Shapes.Soft(-22, -14, 0, -24, 24, -18, 28, 4, 8, 16, -16, 14), figure.Main, () => pencil.Chitin(2, -4, 44, 38, figure.Main));
        if (!Has(Gear.Sac))
        {
            for (var k = 0; k < 2; k++)
                pencil.Hard(figure.Main, -12 + k * 15, -17, -18 + k * 15, -34, 2 + k * 15, -18);
        }
        if (!spits)
            pencil.At(30, 3 + pose.Breath, 4 * pose.Hit - 14 * pose.Raise, Head);
        if (!scythes)
            return;
        Scythe(0);
        Scythe(1);
    }

    /// <summary>The sac of a dead insect swells, bursts and hangs empty.</summary>
    private float Burst => sprawl < .5f ? 1 + sprawl : .55f;

    /// <summary>The rear of the body, bent forward over the back. Its tip lobs bombs.</summary>
    private void Cannon()
    {
        const int rings = 6;
        var aimed = figure.InRig(pose.Muzzle ?? figure.Muzzle);
        var loose = pose.Flash ? 0 : 1;
        var mouth = new SKPoint(
            aimed.X - loose * (12 * pose.Wind + 9 * pose.Hit - 3 * pose.Sway),
            aimed.Y - height + loose * (6 * pose.Wind + pose.Breath * 2));
        SKPoint root = new(-44 * bulk, -6), bow = new(-62 * bulk, mouth.Y - 4);
        var toppled = Joints.Ease(pose.Fall * pose.Fall); // the weight of its rear end pulls it over its head
        mouth = Joints.Between(mouth, new SKPoint(72, 0), toppled);
        bow = Joints.Between(bow, new SKPoint(-8, -96), toppled);
        for (var ring = 0; ring < rings; ring++)
        {
            var along = ring / (float)rings;
            var at = Joints.Between(Joints.Between(root, bow, along), Joints.Between(bow, mouth, along), along);
            var radius = 21 - ring * 1.6f;
            pencil.Ball(at.X, at.Y, radius, radius, ring % 2 == 0 ? figure.Trim : figure.Main);
            if (ring > 0 && ring < rings - 1)
                pencil.Hard(Bone, at.X - 14, at.Y - 8, at.X - 28, at.Y - 18 - ring * 2, at.X - 4, at.Y - 17);
        }
        var swell = 1 + .25f * pose.Wind;
        pencil.Ball(mouth.X - 12, mouth.Y, 15 * swell, 15 * swell, pencil.Lit(figure.Glow));
        pencil.Soft(figure.Main, mouth.X - 16, mouth.Y - 20, mouth.X + 4, mouth.Y - 17, mouth.X + 2, mouth.Y,
            mouth.X + 4, mouth.Y + 17, mouth.X - 16, mouth.Y + 20, mouth.X - 10, mouth.Y);
        pencil.Pin("muzzle", mouth.X, mouth.Y);
        if (pose.Flash)
            pencil.Burst(mouth.X + 8, mouth.Y, 20, figure.Glow);
    }

    /// <summary>While it spits, the head is on a stretched neck, so that the mouth is where the shot starts.</summary>
    private void RaisedHead()
    {
        const float mouthX = 24, mouthY = 8;
        var muzzle = figure.InRig(pose.Muzzle!.Value);
        var nod = -12 + (muzzle.Y - figure.InRig(figure.Muzzle).Y) * .5f; // looks up or down
        var back = pose.Flash ? 0 : 7 * pose.Wind + 5 * pose.Hit;
        var head = Joints.Turned(muzzle, nod, (-mouthX * figure.Head) - back, -mouthY * figure.Head);
        var neck = Joints.Turned(new SKPoint(0, height), -rise * .55f, 16, -2);
        pencil.Limb(neck, Joints.Between(neck, head, .9f), 22, figure.Main);
        pencil.At(head.X, head.Y, nod, () =>
        {
            Head();
            pencil.Pin("muzzle", mouthX * figure.Head, mouthY * figure.Head);
        });
    }

    private void Head()
    {
        pencil.Canvas.Save();
        pencil.Canvas.Scale(figure.Head);
        if (Has(Gear.Crown))
        {
            for (var k = 0; k < 3; k++)
                pencil.Hard(Bone, -12 + k * 9, -8, -22 + k * 11, -36 + k * 3, -1 + k * 9, -11);
        }
        pencil.Limb(new SKPoint(9, 7), new SKPoint(24 + pose.Wind * 3, 12 - pose.Wind * 7), 5, Bone);
        pencil.Part(Shapes.Soft(-16, -10, 0, -18, 16, -10, 19, 4, 6, 14, -12, 12), figure.Main, () =>
        {
            pencil.Seam(-14, 6, 2, 2, 17, 6);
            pencil.Fold(-12, -6, -7, 2, -10, 10, 1.4f);
        });
        pencil.Limb(new SKPoint(7, 11), new SKPoint(18 + pose.Wind * 3, 20), 5, Bone);
        pencil.Eye(-4, -9, 4, 4, figure.Glow);
        pencil.Eye(7, -5, 6, 6, figure.Glow);
        if (pose.Flash && !scythes && !cannon)
            pencil.Burst(34, 8, 14, figure.Glow);
        pencil.Canvas.Restore();
    }

    private void Scythe(int side)
    {
        var swing = (side == 0 ? -22 : -8) - 34 * pose.Wind + 66 * pose.Hit + pose.Sway * 5 + pose.Fall * 95 - 20 * pose.Hurt;
        pencil.At(20 - side * 8, -8, swing, () =>
        {
            pencil.Limb(new SKPoint(0, 0), new SKPoint(20, -20), 7, Side(side, figure.Main));
            pencil.Hard(Side(side, Bone), 14, -24, 28, -32, 56, -10, 62, 12, 44, -6, 22, -14);
            if (side == 1 && pose.Flash)
                pencil.Slash(66, -60, 70, figure.Glow);
        });
    }
}
