using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The Rarozira in battle: the clothes of her puppet, seen from every side. Legs and gun are separate figures.</summary>
internal sealed class WalkingTower
{
    private const float Hip = -66, Belt = -78, Neck = -36; // the last one from the belt up
    private const float GunSlant = .75f; // the game moves muzzles on this ellipse

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;
    private Action<Pencil> shoe = Rarozira.Boot;

    private WalkingTower(Pencil pencil, Figure figure, Pose pose, float slant)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        turn = new Turn(Turn.Heading(pose.Heading, slant));
    }

    /// <summary>
    /// Includes everything that the gun stands on. When she is shot down, this also
    /// draws the gun, which lies crooked on her wreck.
    /// </summary>
    public static void DrawLegs(Pencil pencil, Figure figure, Pose pose) => new WalkingTower(pencil, figure, pose, 1).Legs();

    /// <summary>With her boots off.</summary>
    public static void DrawSocks(Pencil pencil, Figure figure, Pose pose) => new WalkingTower(pencil, figure, pose, 1) { shoe = Rarozira.Sock }.Legs();

    public static void DrawGun(Pencil pencil, Figure figure, Pose pose)
    {
        var tower = new WalkingTower(pencil, figure, pose, 1);
        pencil.At(0, Belt + Neck, 0, tower.Gun);
    }

    private void Legs()
    {
        var fall = pose.Fall;
        pencil.Shadow(0, 54 + 14 * fall, 17);
        using var soot = new SKPaint { ColorFilter = SKColorFilter.CreateLighting(Colour.Of(Colour.Mix(Colour.White, 0x8c8088, fall)), SKColors.Black) };
        pencil.Canvas.SaveLayer(soot);
        var lift = 2 / figure.Scale * pose.Bob - 34 * fall; // the game moves the gun by the same amount
        Leg(0, lift);
        Leg(1, lift);
        pencil.At(-6 * fall, Belt - lift, -13 * fall, Body);
        pencil.Canvas.Restore();
        pencil.Smoke(-16, -84, fall);
    }

    private void Leg(int side, float lift)
    {
        var step = figure.Step(pose, side * .5f, 17);
        float right = side == 0 ? -20 : 20, stands = (side == 0 ? 24 : -24) * (1 - pose.Go) * (1 + .5f * pose.Fall);
        float x = turn.X(step.X + stands, right), y = step.Y - turn.Away(step.X, right * .4f);
        SKPoint hip = new(turn.X(side == 0 ? 13 : -13, right * .8f), Hip - lift), ankle = new(x - 5 * turn.Cos, y - 24);
        var bowed = turn.Cos < .5f && x > 0 ? -1 : 1; // seen from the front, knees and toes point outward
        var knee = Joints.Bend(hip, ankle, 26, bowed);
        var tone = side == 0 ? Shell.Far : Shell;
        pencil.Limb(hip, knee, 15, tone);
        pencil.Limb(knee, ankle, 10, side == 0 ? Teal.Far : Teal);
        pencil.Ball(knee.X, knee.Y, 8, 8, Teal);
        Squeezed(x, y, -.62f * bowed, shoe);
        pencil.Pin("foot", x, y);
    }

    private void Body()
    {
        if (!turn.Back) Squeezed(-26 * turn.Cos, -12, .9f, Rarozira.Pack);
        Arm(-1);
        Squeezed(0, 0, .76f, Rarozira.Hull);
        Arm(1);
        pencil.At(0, -13, 2 * pose.Sway, () => Squeezed(0, 0, .8f, Rarozira.Scarf));
        if (turn.Back) Squeezed(0, -14, .9f, Rarozira.Pack);
        if (pose.Fall <= 0) return;
        pencil.At(8 * pose.Fall, Neck + 6 * pose.Fall, 24 * pose.Fall, Gun);
        if (pose.Fall > .3f) pencil.At(0, -18, 0, () => Rarozira.Dents(pencil));
    }

    /// <summary>Her left hand is made of stone and larger than the other. She doesn't talk about it.</summary>
    /// <param name="side">1 is the right arm.</param>
    private void Arm(int side)
    {
        var swing = 8 * pose.Go * pose.Sway * side;
        SKPoint shoulder = new(turn.X(2, 30 * side), -8), hand = new(turn.X(16 + swing, 41 * side), 20 + 2 * side);
        var (tone, size) = side > 0 ? (Steel, 8f) : (Slate, 12f);
        pencil.Limb(shoulder, hand, side > 0 ? 8 : 10, side > 0 ? Teal : Slate.Far);
        pencil.Ball(hand.X, hand.Y, size, size * .9f, tone);
        for (var finger = -1; finger < 2; finger++)
            pencil.Ball(hand.X + finger * size * .62f + 3 * turn.Cos, hand.Y + size * .8f, size * .34f, size * .46f, tone);
    }

    /// <summary>A part that was drawn from the side, made as narrow as it looks from the front.</summary>
    private void Squeezed(float x, float y, float front, Action<Pencil> part) => pencil.At(x, y, 0, () =>
    {
        pencil.Canvas.Scale(front + (1 - front) * turn.Cos, 1);
        part(pencil);
    });

    private void Gun()
    {
        if (!turn.Front) Barrels();
        float back = -12 * turn.Cos + 12 * turn.Sin;
        pencil.Limb(new SKPoint(back, -22), new SKPoint(back - 6 * turn.Cos, -42), 3, Steel);
        pencil.Ball(back - 6 * turn.Cos, -43, 4, 4, pencil.Lit(Lens));
        pencil.Soft(figure.Main, -31, 24, -34, -12, -14, -29, 14, -29, 33, -10, 31, 24);
        if (!turn.Back)
        {
            pencil.Box(12 * turn.Cos, -2, 36 + 6 * Abs(turn.Sin), 22, 9, Iron);
            pencil.Box(13 * turn.Cos, -2, 29 + 6 * Abs(turn.Sin), 15, 7, pencil.Lit(figure.Glow));
        }
        else pencil.Box(0, 2, 30, 20, 6, Steel);
        if (turn.Front) Barrels();
    }

    private void Barrels()
    {
        foreach (var right in (ReadOnlySpan<float>)[-10, 10])
        {
            pencil.Limb(At(14, right), At(58, right), 9, Steel);
            pencil.Limb(At(22, right), At(30, right), 13, Gold);
            pencil.Limb(At(56, right), At(61, right), 12, Iron);
        }
    }

    private SKPoint At(float forward, float right) => new(turn.X(forward, right), (right * turn.Cos - forward * turn.Sin) * GunSlant + 6);
}
