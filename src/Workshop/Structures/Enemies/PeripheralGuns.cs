using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>Machines that are built into the floor and shoot.</summary>
internal static class PeripheralGuns
{
    private static readonly Tone Hollow = new(0x14283a, 0x14283a, 0x0e1c2a);

    /// <summary>Clip, direction, and where the shots start: game units from the ground point, y up.</summary>
    private static readonly (string Clip, float Aim, float X, float Y)[] Directions =
    [
        ("shoot_down", -90, .2f, -2.7f), ("shoot_down_angle", -45, 15, 1.2f),
            ("shoot", 0, 17, 10), ("shoot_up_angle", 45, 14.7f, 30.6f), ("shoot_up", 90, .3f, 34)
    ];

    public static IEnumerable<Structure> Turrets() =>
    [
        .. from way in Directions
           select Floor((pencil, moment) => Turret(pencil, moment, way.Aim, new SKPoint(way.X * 2, way.Y * -2))) with { Motions = [Act(way.Clip,
               "shoot", 6) with { At = static time => new Moment { Open = 1, Act = Sin(time * PI), Time = time } }] },
        Floor(static (pencil, moment) => Turret(pencil, moment, -90, new SKPoint(0, 5.4f))) with
        {
            Motions =
            [
                new("opening", 6, 3, ClipWrap.Once, static time => new Moment { Open = time }), Still("open") with { At = static _ => new Moment { Open = 1 } },
                new("closing", 6, 3, ClipWrap.Once, static time => new Moment { Open = 1 - time }), Still("closed"), .. Death()
            ]
        }
    ];

    /// <summary>A pod of rockets on the refinery's shoulder; the game places one on either side.</summary>
    public static Structure Pod() => PeripheralStructures.Made("peripheral_refinery_cannon", static (pencil, moment) =>
    {
        pencil.Limb(new SKPoint(0, 12), new SKPoint(0, 0), 11, Iron);
        pencil.At(0, moment.Act * 6, 0, () =>
        {
            pencil.Hard(Shell, -19, 8, -22, -14, -13, -25, 13, -25, 22, -14, 19, 8);
            pencil.Hard(Teal, -17, 8, -14, -1, 14, -1, 17, 8);
            foreach (var x in (ReadOnlySpan<float>)[-8, 8])
                pencil.Part(Shapes.Oval(x, -19, 6, 3.4f), Hollow);
            pencil.Lamp(0, 3, 4, Lens);
        });
        pencil.Pin("muzzle", 0, -26);
        if (moment.Act > .8f)
            pencil.Burst(0, -27, 17, Lens);
    }) with { Reach = 70, Motions = [Still("idle"), Act("attack", "shoot")] };

    private static Structure Floor(Action<Pencil, Moment> body) =>
        PeripheralStructures.Made("peripheral_structures_floor_turret", body) with { Foot = 40, Height = 50, Reach = 110 };

    /// <summary>Open raises it from the floor.</summary>
    private static void Turret(Pencil pencil, Moment moment, float aim, SKPoint muzzle)
    {
        var up = moment.Open;
        var angle = aim * PI / 180;
        pencil.Hard(Teal, -42, 0, -28, -15, 28, -15, 42, 0, 28, 15, -28, 15);
        pencil.Hard(up > 0 ? Hollow : Shell, -31, 0, -21, -10, 21, -10, 31, 0, 21, 10, -21, 10);
        if (up < .1f)
        {
            pencil.Mark(Shell.Dark, 3, -30, 0, 30, 0);
            pencil.Lamp(0, 0, 4, Lens);
            return;
        }
        var head = new SKPoint(0, -24 * up + 6);
        float back = moment.Act * 5;
        pencil.Limb(new SKPoint(0, 2), head, 14, Iron);
        if (aim > 20)
            Barrel();
        pencil.Part(Shapes.Hard(-20, head.Y + 4, -15, head.Y - 14, 0, head.Y - 20, 15, head.Y - 14, 20, head.Y + 4, 12, head.Y + 14, -12, head.Y + 14), Shell);
        if (aim < 70)
            pencil.Lamp(Cos(angle) * 9, head.Y - 4 - Sin(angle) * 5, 6.5f, Lens);
        if (aim <= 20)
            Barrel();
        pencil.Pin("muzzle", muzzle.X, muzzle.Y);
        if (moment.Act > .8f)
            pencil.Burst(muzzle.X, muzzle.Y, 15, Lens);

        void Barrel()
        {
            SKPoint end = new(head.X + (muzzle.X - head.X) * up, head.Y + (muzzle.Y - head.Y) * up);
            pencil.Limb(new SKPoint(head.X + Cos(angle) * (10 - back), head.Y - Sin(angle) * (10 - back)),
                new SKPoint(end.X - Cos(angle) * back, end.Y + Sin(angle) * back), 9, Steel);
            pencil.Ball(end.X - Cos(angle) * (3 + back), end.Y + Sin(angle) * (3 + back), 6.5f, 6.5f, Teal);
        }
    }

    /// <summary>A great eye on a stalk that serves whoever holds its switch: blue, or (open) red.</summary>
    public static void Eye(Pencil pencil, Moment moment)
    {
        var iris = Colour.Mix(0x5fc0ff, Lens, moment.Open);
        var lid = moment.Open is > 0 and < 1 ? 1 - Abs(moment.Open * 2 - 1) : 0;
        var y = -72 + moment.Sway * 3;
        pencil.Halo(0, y, 62 + moment.Act * 20, iris, .35f + .4f * moment.Act);
        pencil.At(5, 5, 0, () => pencil.Shadow(0, 54, 20));
        pencil.Hard(Teal, -50, 0, -33, -17, 33, -17, 50, 0, 33, 16, -33, 16);
        pencil.Cable(new SKPoint(0, -4), new SKPoint(-16, -24), new SKPoint(0, y + 34), 16, Iron);
        for (var i = 0; i < 3; i++)
            pencil.At(0, y, i * 120 + 60, () => pencil.Hard(Shell, -12, -34, 0, -54, 12, -34));
        pencil.Ball(0, y, 39, 37, Shell);
        pencil.Part(Shapes.Oval(3, y + 2, 27, 25), Hollow, () =>
        {
            pencil.Glow(3, y + 2, 30, iris, .6f);
            using SKPaint ring = Colour.Line(pencil.Lit(iris).Base, 5),
                core = Colour.Fill(pencil.Lit(iris).Base), heart = Colour.Fill(pencil.Lit(Colour.White).Base);
            pencil.Canvas.DrawCircle(3, y + 2, 18, ring);
            pencil.Canvas.DrawCircle(3, y + 2, 9 + moment.Act * 5, core);
            pencil.Canvas.DrawCircle(0, y - 2, 3.5f + moment.Act * 4, heart);
            using var shut = Colour.Fill(Teal.Base);
            pencil.Canvas.DrawRect(-30, y - 28, 70, 28 * lid, shut);
            pencil.Canvas.DrawRect(-30, y + 30 - 28 * lid, 70, 30 * lid, shut);
        });
    }
}
