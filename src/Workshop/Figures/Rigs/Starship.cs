using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A rocket with wings that flies level. It can turn in every direction: the hull stays round, the wings are flat.</summary>
internal sealed class Starship
{
    private const float Slant = .55f; // how much is visible of a length that points up the screen
    private const float Height = 40; // game units above the ground

    private static readonly SKPoint seat = new(16, -24); // for a pilot who looks out

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;
    private readonly Stand? stand;

    private Starship(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        turn = new Turn(pose.Heading);
        stand = pencil.IsFine ? figure.Stand : null;
    }

    /// <summary>The heading of a ship that points at an angle on the screen.</summary>
    public static float HeadingTo(float angle) => Turn.Heading(angle, Slant);

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Starship(pencil, figure, pose).Draw();

    private void Draw()
    {
        var fall = pose.Fall;
        pencil.Shadow(0, 44 + fall * 12, 12 + fall * 4, .2f + fall * .12f);
        var y = -Height / figure.Scale * (1 - fall * fall) - 26 * fall + pose.Breath * 3 - pose.Bob * 2;
        pencil.At(-6 * pose.Hurt - 5 * pose.Hit, y, (5 * pose.Go - 6) * turn.Cos - 10 * pose.Hurt + fall * 22
            + (stand?.Lean ?? 0), () =>
        {
            Wing(-1);
            if (!turn.Back)
                Burner();
            if (stand != null)
                Crew.LookOut(pencil, stand, seat);
            Hull();
            if (stand != null)
                Crew.Polish(pencil, stand, seat);
            if (turn.Back)
                Burner();
            Wing(1);
        });
        pencil.Smoke(-6, y - 24, fall);
    }

    /// <summary>Converts a place on the ship to the screen: toward the nose, toward the right wing, and up.</summary>
    private SKPoint Place(float forward, float right, float up = 0) =>
        new(turn.X(forward, right), (right * turn.Cos - forward * turn.Sin) * Slant - up);

    private SKPath Flat(params ReadOnlySpan<float> places)
    {
        Span<float> corners = stackalloc float[places.Length];
        for (var i = 0; i < places.Length; i += 2)
        {
            var place = Place(places[i], places[i + 1]);
            (corners[i], corners[i + 1]) = (place.X, place.Y);
        }
        return Shapes.Hard(corners);
    }

    /// <summary>Side 1 is the right wing, which is nearer to us when the ship flies to the right.</summary>
    private void Wing(int side)
    {
        pencil.Part(Flat(40, side * 14, 14, side * 62, -40, side * 108, -62, side * 104, -38, side * 52, -46, side * 14), side > 0
            ? figure.Trim : figure.Trim.Far, () => Panels(side));
        Fire(Place(-50, side * 52), 15);
        pencil.Limb(Place(-44, side * 52), Place(2, side * 52), 17, side > 0 ? Steel : Steel.Far);
    }

    /// <summary>The wing's flaps, bolts and stripe, for large pictures.</summary>
    private void Panels(int side)
    {
        if (!pencil.IsFine) return;
        SKPoint root = Place(-30, side * 14), tip = Place(-52, side * 100), front = Place(4, side * 72), back = Place(-50, side * 72),
            nose = Place(-4, side * 82), tail = Place(-56, side * 82);
        pencil.Mark(Enamel.Base, 6, front.X, front.Y, back.X, back.Y);
        pencil.Mark(figure.Glow, 3, nose.X, nose.Y, tail.X, tail.Y);
        pencil.Seam(root.X, root.Y, (root.X + tip.X) / 2, (root.Y + tip.Y) / 2, tip.X, tip.Y);
        for (var k = 0; k < 4; k++)
        {
            var bolt = Place(24 - k * 12, side * (28 + k * 18));
            pencil.Rivets(bolt.X, bolt.Y);
        }
    }

    private void Burner()
    {
        Fire(Place(-70, 0), 22);
        pencil.Limb(Place(-60, 0), Place(-48, 0), 24, Iron);
    }

    private void Fire(SKPoint from, float width)
    {
        var away = Place(-1, 0);
        pencil.At(from.X, from.Y, Atan2(away.Y, away.X) * 180 / PI, () => pencil.Jet(0, 0, width * (1.3f + pose.Go + .3f * (pose.Sway + pose.Breath)), width));
    }

    private void Hull()
    {
        SKPoint ahead = Place(1, 0), muzzle = Place(82, 0);
        var length = Sqrt(ahead.X * ahead.X + ahead.Y * ahead.Y); // foreshortened
        pencil.At(0, 0, Atan2(ahead.Y, ahead.X) * 180 / PI, () =>
        {
            pencil.Part(Shapes.Soft(-58 * length, -14, -34 * length, -26, 10 * length, -29, 58 * length, -14, 92 * length, 0,
                58 * length, 14, 10 * length, 29, -34 * length, 26, -58 * length, 14), figure.Main, Plating);
            pencil.Box(-40 * length, 0, 9 * length, 46, 3, figure.Trim);
        });
        pencil.Limb(Place(4, 0, 12), Place(34, 0, 9), 17, pencil.Lit(figure.Glow));
        if (pencil.IsFine && turn.Cos > .95f) Cockpit(stand == null);
        pencil.Pin("muzzle", muzzle.X, muzzle.Y);
        if (pose.Flash)
            pencil.Burst(muzzle.X, muzzle.Y, 18, figure.Glow);
    }

    /// <summary>A painted nose, panels, bolts and the damage from meteors, for large pictures.</summary>
    private void Plating()
    {
        if (!pencil.IsFine) return;
        pencil.Inlay(Shapes.Soft(62, -30, 110, -30, 110, 30, 62, 30, 56, 0), Crimson);
        pencil.Seam(58, -20, 54, 0, 58, 20);
        pencil.Seam(-14, -30, -18, 0, -14, 30);
        pencil.Seam(46, -30, 41, 0, 46, 30);
        pencil.Seam(-36, 9, 10, 12, 56, 8);
        pencil.Rivets(-8, -20, 38, -18, -9, 17, 2, 17, 13, 17, 24, 16, 35, 15, -28, -16, -28, 17);
        pencil.Scratches(-4, 4, 4, 0, 0, 6, 5, 4, 46, -8, 52, -10, 64, 6, 70, 3, 66, 8, 70, 6);
    }

    /// <summary>Someone sits behind the glass, unless she has left it open.</summary>
    private void Cockpit(bool isManned)
    {
        if (isManned)
        {
            pencil.Inlay(Shapes.Soft(16, -3, 15, -13, 20, -18, 27, -16, 28, -3), Navy);
            pencil.Inlay(Shapes.Box(24, -12, 7, 4.5f, 2), Ice);
        }
        pencil.Scratches(3, -8, 7, -16, 7, -7, 11, -16);
        pencil.Seam(12, -20, 11, -12, 12, -3);
    }
}
