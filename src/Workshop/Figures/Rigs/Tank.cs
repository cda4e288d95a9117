using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A tank that can be seen from every side. Hull and turret are separate figures, because each turns independently.</summary>
internal sealed class Tank
{
    private const float Slant = .5f; // how much is visible of a length that points up the screen
    private const float GunSlant = .75f; // the game moves muzzles on a rounder ellipse
    private const float Gauge = 41, Belt = 18; // from the center to the outer edge of a track, and its width
    private const float Roof = 50; // where the turret stands
    private const float Tread = 27; // from one cleat to the next: the distance that one clip covers

    // Forward and up, from the back over the top to the front: what is visible of a body that drives to the right.
    private static readonly float[] track = [-50, 0, -63, 10, -60, 25, -50, 31, 50, 31, 61, 25, 64, 10, 50, 0];
    private static readonly float[] body = [-62, 27, -66, 40, -56, Roof, 34, Roof + 2, 67, 33, 62, 27];

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;

    private Tank(Pencil pencil, Figure figure, Pose pose, float slant)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        turn = new Turn(Turn.Heading(pose.Heading, slant));
    }

    public static void DrawHull(Pencil pencil, Figure figure, Pose pose) => new Tank(pencil, figure, pose, Slant).Hull();

    public static void DrawTurret(Pencil pencil, Figure figure, Pose pose) => new Tank(pencil, figure, pose, 1).Turret();

    /// <summary>Hull and turret together. When destroyed, the tank breaks open and burns out.</summary>
    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        var fall = pose.Fall;
        if (fall > .3f) figure = figure with { Main = Burnt(figure.Main, fall), Trim = Burnt(figure.Trim, fall) };
        pencil.At(-4 * pose.Hurt, -8 * Sin(fall * PI), -3 * pose.Hurt, new Tank(pencil, figure, pose, Slant).Hull);
        pencil.At(-12 * fall - 6 * pose.Hurt, -34 * Sin(fall * PI) + 4 * fall + pose.Breath, -20 * fall, new Tank(pencil, figure, pose, 1).Turret);
        pencil.Smoke(-6, -58, fall);
    }

    private static Tone Burnt(Tone tone, float fall) =>
        new(Colour.Mix(tone.Base, 0x3a3238, fall * .7f), Colour.Mix(tone.Light, 0x6a5a58, fall * .7f), Colour.Mix(tone.Dark, Colour.Ink, fall * .6f));

    private void Hull()
    {
        pencil.Shadow(0, 70, 36);
        var far = turn.Back ? 1 : -1; // seen from behind, the other track is farther down the screen
        Belts(far);
        Belts(-far);
        Solid(body, -Gauge + 2, Gauge - 2, figure.Main);
        if (turn.Cos > .25f) Fittings();
        if (turn.Cos > .95f) Flank();
        if (turn.Front) Lamps(66, 33, pencil.Lit(figure.Glow));
        else if (turn.Back) Lamps(-65, 41, pencil.Lit(0xff5040));
    }

    private void Belts(int side)
    {
        float from = side < 0 ? -Gauge : Gauge - Belt, to = from + Belt;
        Solid(track, from, to, Iron);
        Cleats(from, to);
        if (side < 0 || turn.Cos < .15f) return;
        for (var i = 0; i < 5; i++)
        {
            var hub = Place(-44 + i * 22, to, 13);
            float angle = pose.Phase * Tau * .4f + i, thin = turn.Cos;
            pencil.Ball(hub.X, hub.Y, 10 * thin, 10, Steel);
            pencil.Mark(Colour.Ink, 2.5f, hub.X - Cos(angle) * 6 * thin, hub.Y - Sin(angle) * 6, hub.X + Cos(angle) * 6 * thin, hub.Y + Sin(angle) * 6);
        }
    }

    /// <summary>They run around the belt: forward on top, back at the bottom.</summary>
    private void Cleats(float from, float to)
    {
        if (pencil.Inking) return;
        var next = pose.Phase * Tread;
        for (var i = 0; i < track.Length; i += 2)
        {
            var j = (i + 2) % track.Length;
            SKPoint start = new(track[i], track[i + 1]), end = new(track[j], track[j + 1]);
            var length = SKPoint.Distance(start, end);
            for (; next < length; next += Tread / 2)
            {
                var at = new SKPoint(start.X + (end.X - start.X) * next / length, start.Y + (end.Y - start.Y) * next / length);
                if (!IsSeen(start, end, from, to)) continue;
                SKPoint left = Place(at.X, from + 2, at.Y), right = Place(at.X, to - 2, at.Y);
                pencil.Mark(Colour.Ink, 3, left.X, left.Y, right.X, right.Y);
            }
            next -= length;
        }
    }

    private void Fittings()
    {
        SKPoint box = Place(-34, Gauge - 2, 39), lamp = Place(50, Gauge - 2, 36);
        pencil.Box(box.X, box.Y, 30 * turn.Cos, 9, 3, figure.Trim);
        pencil.Box(lamp.X, lamp.Y, 11 * turn.Cos, 7, 3, pencil.Lit(figure.Glow));
    }

    /// <summary>Details of the side for large pictures: bolted plates, spare links, a tally of enemies, and mud.</summary>
    private void Flank()
    {
        if (!pencil.IsFine) return;
        foreach (var x in (ReadOnlySpan<float>)[-14, 14, 38])
            pencil.Seam(x, -31, x, -20, x, -8);
        for (var x = -56; x < 60; x += 10)
            pencil.Rivets(x, -28, x + 2, -10);
        for (var link = 0; link < 3; link++)
            pencil.Part(Shapes.Plate(-6 + link * 8, -19.5f, 7, 11, 1.5f), Iron, () => pencil.Rivets(-6 + link * 8, -19.5f));
        for (var kill = 0; kill < 4; kill++)
            pencil.Mark(Colour.White, 1.6f, 21 + kill * 3.4f, -24, 21 + kill * 3.4f, -16);
        pencil.Mark(Colour.White, 1.6f, 19, -17, 34, -23);
        pencil.Scratches(-52, -14, -45, -17, -50, -12, -46, -14, 44, -24, 52, -27, 46, -22, 50, -24);
        pencil.Fold(-60, -9, -40, -15, -20, -9, 3);
        pencil.Fold(-6, -9, 20, -14, 46, -9, 3);
    }

    private void Lamps(float forward, float up, Tone tone)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var lamp = Place(forward, side * 22, up);
            pencil.Ball(lamp.X, lamp.Y, 5.5f * Abs(turn.Sin), 4.5f, tone);
        }
    }

    private void Turret()
    {
        if (!turn.Front) Barrels();
        var (back, sin) = (-6 * turn.Cos, turn.Sin);
        pencil.Limb(new SKPoint(back - 20 * turn.Cos + 14 * sin, -Roof - 22), new SKPoint(back - 29 * turn.Cos + 16 * sin, -Roof - 58), 3, Steel);
        if (pencil.IsFine && figure.Stand is { } stand) Crew.Argue(pencil, stand, -Roof - 30);
        pencil.Soft(figure.Main, -40, -Roof + 12, -42, -Roof - 12, -26 + back, -Roof - 32,
            22 + back, -Roof - 32, 40, -Roof - 12, 38, -Roof + 12, 0, -Roof + 19);
        if (turn.Cos > .95f)
        {
            pencil.Seam(-40, -Roof - 10, -2, -Roof - 22, 38, -Roof - 10);
            pencil.Seam(8, -Roof - 16, 10, -Roof, 8, -Roof + 14);
            pencil.Rivets(-32, -Roof - 16, -20, -Roof - 20, 14, -Roof - 20, 28, -Roof - 15, -34, -Roof + 8, -14, -Roof + 12, 16, -Roof + 12, 31, -Roof + 8);
            pencil.Scratches(-30, -Roof - 23, -22, -Roof - 27, -27, -Roof - 21, -22, -Roof - 24, 14, -Roof + 5, 22, -Roof + 2, 17, -Roof + 7, 21, -Roof + 5);
        }
        pencil.Ball(back * 1.2f, -Roof - 25 - 3 * sin, 14, 6.5f, figure.Trim);
        if (turn.Cos > .3f)
        {
            pencil.At(-13 * turn.Cos - 14 * sin, -Roof - 3 + 2 * sin, 0, () =>
            {
                pencil.Canvas.Scale(.35f + .65f * turn.Cos, 1);
                pencil.Part(Shapes.Star(0, 0, 14), figure.Trim);
            });
        }
        if (!turn.Back) pencil.Box(22 * turn.Cos + 13 * sin, -Roof - 4, 8 + 10 * turn.Cos, 10, 4, pencil.Lit(figure.Glow));
        if (turn.Front) Barrels();
    }

    private void Barrels()
    {
        var kick = pose.Flash ? 0 : pose.Hit * 12;
        Barrel(24, -16, 62, 5, Iron);
        Barrel(24, 16, 62, 5, Iron);
        Barrel(20, 0, 100 - kick, 11, Steel);
        var muzzle = Barrel(88 - kick, 0, 104 - kick, 17, Iron);
        if (turn.Front) pencil.Ball(muzzle.X, muzzle.Y, 5, 5, new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        if (turn.Cos > .95f)
        {
            pencil.Seam(56, -Roof - 16, 57, -Roof - 11, 56, -Roof - 6);
            pencil.Seam(62, -Roof - 16, 63, -Roof - 11, 62, -Roof - 6);
            for (var hole = 0; hole < 3 && pencil.IsFine; hole++)
                pencil.Mark(Colour.Ink, 2.6f, 88 + hole * 7, -Roof - 14, 88 + hole * 7, -Roof - 8);
        }
        pencil.Pin("muzzle", muzzle.X, muzzle.Y);
        if (pose.Flash) pencil.At(muzzle.X, muzzle.Y, -pose.Heading, () => pencil.Shot(2, 0, 18, 0xffc040));
    }

    private SKPoint Barrel(float from, float right, float to, float width, Tone tone)
    {
        SKPoint start = At(from), end = At(to);
        pencil.Limb(start, end, width, tone);
        return end;

        SKPoint At(float forward) => new(turn.X(forward, right), (right * turn.Cos - forward * turn.Sin) * GunSlant - Roof - 11);
    }

    /// <summary>A body with the same outline on both sides. Its far faces are hidden, and each of the others has its own light.</summary>
    private void Solid(float[] outline, float from, float to, Tone tone)
    {
        for (var i = 0; i < outline.Length; i += 2)
        {
            var j = (i + 2) % outline.Length;
            SKPoint start = new(outline[i], outline[i + 1]), end = new(outline[j], outline[j + 1]);
            if (!IsSeen(start, end, from, to)) continue;
            SKPoint a = Place(start.X, from, start.Y), b = Place(end.X, from, end.Y), c = Place(end.X, to, end.Y), d = Place(start.X, to, start.Y);
            var level = Abs(end.X - start.X) / SKPoint.Distance(start, end);
            pencil.Hard(level > .7f ? tone : tone.Far, a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y);
        }
        if (turn.Cos < .05f) return;
        Span<float> side = stackalloc float[outline.Length];
        for (var i = 0; i < outline.Length; i += 2)
        {
            var corner = Place(outline[i], to, outline[i + 1]);
            (side[i], side[i + 1]) = (corner.X, corner.Y);
        }
        pencil.Hard(tone, side);
    }

    /// <summary>Whether we see a face that runs from one side to the other: then its corners are in clockwise order.</summary>
    private bool IsSeen(SKPoint start, SKPoint end, float from, float to)
    {
        SKPoint a = Place(start.X, from, start.Y), b = Place(end.X, from, end.Y), c = Place(end.X, to, end.Y);
        return (b.X - a.X) * (c.Y - b.Y) - (b.Y - a.Y) * (c.X - b.X) > 1;
    }

    private SKPoint Place(float forward, float right, float up) => new(turn.X(forward, right), (right * turn.Cos - forward * turn.Sin) * Slant - up);
}
