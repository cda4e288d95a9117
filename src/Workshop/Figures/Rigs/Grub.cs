using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A chain of rings from tail to head. On the ground it has stubby feet; floating ones have fins and a round mouth.</summary>
internal sealed class Grub
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly bool floats, spiked;
    private readonly int rings;

    private Grub(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        floats = figure.Has(Gear.Floating);
        spiked = figure.Has(Gear.Crown);
        rings = floats ? 7 : spiked ? 9 : figure.Has(Gear.Hammer) ? 6 : 5;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Grub(pencil, figure, pose).Draw();

    private void Draw()
    {
        float fall = pose.Fall, air = floats ? 120 * (1 - fall) : 0;
        pencil.Shadow(0, floats ? 30 : rings * 8.5f, floats ? 8 : 13, floats ? .2f : .32f);

        float half = (rings - 1) * (floats ? 6.5f : 8), lift = (spiked ? 26 : 8) * (1 - fall);
        var tail = new SKPoint(-half, -air);
        var middle = new SKPoint(half * .35f, -air + 8 * pose.Raise);
        var head = new SKPoint(half + pose.Hit * 12 - pose.Hurt * 9 - pose.Wind * 9, -air - lift - (pose.Wind + pose.Raise) * 18 + pose.Hurt * 4);
        if (figure.Has(Gear.Hammer) && fall > 0)
        {
            // It rears up once more before its head comes down for good.
            head = new SKPoint(head.X - 26 * Rears + 6 * fall, head.Y - 52 * Rears - 8 * fall);
            middle.Y -= 10 * Rears;
        }
        else if (figure.Has(Gear.Hammer) && pose.Muzzle is { } ground)
        {
            // Its hammer-shaped head goes up over its back and comes down on the spot.
            var blow = figure.InRig(ground);
            head.Y -= 46 * pose.Wind;
            head = Joints.Between(head, new SKPoint(blow.X - 4, blow.Y - 24 + Radius(rings - 1)), pose.Flash ? 1 : pose.Hit);
        }
        else if (pose.Muzzle is { } place)
        {
            // It rears up to spit, because the mouth must be where the shot starts.
            var mouth = figure.InRig(place);
            var spit = new SKPoint(mouth.X - Radius(rings - 1) - 4, mouth.Y + Radius(rings - 1));
            head = Joints.Between(head, spit, pose.Flash ? 1 : Max(pose.Wind * .8f, pose.Hit));
        }
        for (var ring = 0; ring < rings; ring++)
        {
            var along = ring / (rings - 1f);
            var at = Joints.Between(Joints.Between(tail, middle, along), Joints.Between(middle, head, along), along);
            at.Y += (Sin((pose.Phase - ring * .16f) * Tau) * pose.Go * 5 + Sin(ring * .9f + pose.Breath) * (floats ? 5 : 1)) * (1 - fall * .7f);
            at.Y -= floats ? 0 : Radius(ring);
            Ring(ring, at, Radius(ring));
        }
    }

    /// <summary>Goes from 0 to 1 and back while it dies.</summary>
    private float Rears => Sin(Min(1, pose.Fall / .7f) * PI);

    private float Radius(int ring) => floats ? 9 + ring * 2.1f : 16 + Sin(ring / (rings - 1f) * PI) * 6 + (spiked ? ring * .6f : 0);

    private void Ring(int ring, SKPoint at, float radius)
    {
        float x = at.X, y = at.Y, fall = pose.Fall, sway = Sin((pose.Phase - ring * .16f) * Tau) * 4;
        var last = ring == rings - 1;
        if (floats && ring % 2 == 0 && !last)
        {
            pencil.Hard(figure.Trim, x - 6, y - radius * .6f, x - 18, y - radius - 16 + sway, x + 7, y - radius * .8f);
            pencil.Hard(figure.Trim, x - 6, y + radius * .6f, x - 16, y + radius + 13 - sway, x + 7, y + radius * .8f);
        }
        if (!floats && !last && y > -radius - 12)
        {
            var step = figure.Step(pose, ring * .3f, 7);
            pencil.Limb(new SKPoint(x, y + radius * .6f), new SKPoint(x + 4 + step.X, -3 + step.Y), 6, figure.Trim);
            if (ring == 0)
                pencil.Pin("foot", step.X, step.Y);
        }
        if (spiked && !last)
            pencil.Hard(Bone, x - 9, y - radius * .7f, x - 17, y - radius - 15, x + 6, y - radius * .8f);
        var hammer = figure.Has(Gear.Hammer);
        var flat = hammer ? .42f * Joints.Ease(fall * 2 - ring / (float)rings) : fall * .3f; // the rings go limp one after the other
        if (hammer)
            y += radius * flat;
        var tone = ring % 2 == 0 || floats ? figure.Main : figure.Trim;
        pencil.Part(Shapes.Oval(x, y, radius * (1 + flat * .3f), radius * (1 - flat)), tone, () =>
        {
            pencil.Seam(x + radius * .2f, y - radius, x + radius * .62f, y, x + radius * .2f, y + radius);
            pencil.Fold(x - radius * .5f, y + radius * .5f, x, y + radius * .7f, x + radius * .6f, y + radius * .4f, radius * .1f);
        });
        if (last)
            pencil.At(x, y, hammer ? 44 * Joints.Ease(fall * 2.5f - 1.5f) - 30 * Rears : 0, () => Face(0, 0, radius));
    }

    /// <summary>The old ones have a round maw full of teeth and a row of eyes.</summary>
    private void Maw(float x, float y)
    {
        var open = 7 + 8 * Max(pose.Wind, pose.Hit) + 5 * pose.Raise;
        pencil.Ball(x + 17, y + 5, 11, open + 5, Flesh);
        pencil.Ball(x + 19, y + 5, 7, open, Night);
        for (var k = -1; k < 2; k++)
            pencil.Hard(Bone, x + 15, y + 2 + k * open * .8f, x + 30, y + 5 + k * open * .5f, x + 15, y + 8 + k * open * .8f);
        for (var k = 0; k < 3; k++)
            pencil.Eye(x + 9 - k * 10, y - 13 - k * 2, 5.5f - k, 5.5f - k, figure.Glow);
    }

    private void Hammer(float x, float y)
    {
        for (var k = 0; k < 3; k++) // a crest of splinters, swept back
            pencil.Hard(figure.Main, x - 4, y - 22 + k * 9, x - 34 + k * 3, y - 30 + k * 12, x - 6, y - 8 + k * 9);
        pencil.Soft(figure.Main, x - 20, y - 8, x - 10, y - 25, x + 12, y - 22, x + 18, y, x + 8, y + 17, x - 16, y + 14);
        pencil.Hard(Bone, x - 8, y + 9, x + 6, y + 8, x + 2, y + 24);
        // A mallet of grown stone, worn round where it strikes.
        pencil.Part(Shapes.Rounded(7, x + 6, y - 38, x + 36, y - 34, x + 42, y - 6, x + 36, y + 24, x + 4, y + 24, x + 12, y + 4, x + 12, y - 16),
            figure.Trim, () =>
        {
            pencil.Mark(figure.Trim.Light, 4, x + 10, y - 26, x + 40, y - 23);
            pencil.Mark(figure.Trim.Dark, 4, x + 8, y + 12, x + 40, y + 12);
        });
        pencil.Vein(figure.Glow, 3.5f, x + 20, y - 16, x + 28, y - 6, x + 22, y + 4);
        pencil.Eye(x - 2, y - 6, 6.5f, 6, figure.Glow);
        pencil.Mark(Colour.Ink, 4, x - 10, y - 13, x + 6, y - 9);
        pencil.Pin("muzzle", x + 4, y + 24);
        if (pose.Flash)
            pencil.Burst(x + 10, y + 24, 22, figure.Glow);
    }

    private void Face(float x, float y, float radius)
    {
        if (figure.Has(Gear.Hammer))
        {
            Hammer(x, y);
            return;
        }
        if (floats)
        {
            pencil.Ball(x + 11, y + 2, 10, 14, Flesh);
            pencil.Ball(x + 14, y + 2, 5 + 2 * pose.Raise, 9 + 3 * pose.Raise, Night);
            for (var i = -1; i < 2; i++)
                pencil.Hard(Bone, x + 12, y - 2 + i * 9, x + 25, y + 2 + i * 6, x + 12, y + 5 + i * 9);
            pencil.Eye(x - 2, y - 8, 5, 5, figure.Glow);
            pencil.Glow(x + 22, y + 2, 30, figure.Glow, .6f * pose.Raise);
        }
        else
        {
            if (spiked)
            {
                Maw(x, y);
            }
            else
            {
                pencil.Limb(new SKPoint(x + 12, y + 8), new SKPoint(x + 24, y + 13), 5, Bone);
                pencil.Eye(x - 4, y - 9, 4, 4, figure.Glow);
                pencil.Eye(x + 7, y - 5, 5.5f, 5.5f, figure.Glow);
            }
        }
        pencil.Pin("muzzle", x + radius + 4, y);
        if (pose.Flash)
            pencil.Burst(x + radius + 10, y, 13, figure.Glow);
    }
}
