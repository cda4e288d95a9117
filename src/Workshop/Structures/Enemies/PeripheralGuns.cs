using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Structures.Motions;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Enemies;

/// <summary>Machines in the floor that shoot.</summary>
internal static class PeripheralGuns
{
    private static readonly Tone hollow = new(0x14283a, 0x14283a, 0x0e1c2a);

    /// <summary>Clip, direction, and where the shots start: game units from the ground point, y up.</summary>
    private static readonly (string Clip, float Aim, float X, float Y)[] directions =
    [
        ("shoot_down", -90, .2f, -2.7f), ("shoot_down_angle", -45, 15, 1.2f),
            ("shoot", 0, 17, 10), ("shoot_up_angle", 45, 14.7f, 30.6f), ("shoot_up", 90, .3f, 34)
    ];

    public static IEnumerable<Structure> Turrets() =>
    [
        .. from way in directions
           select Floor(way.Aim, new SKPoint(way.X * 2, way.Y * -2)) with
           {
               Motions = [Act(way.Clip, "shoot", 6) with { At = static time => new Moment { Open = 1, Act = Sin(time * PI), Time = time } }]
           },
        Floor(-90, new SKPoint(0, 5.4f)) with
        {
            Motions =
            [
                new("opening", 6, 3, ClipWrap.Once, static time => new Moment { Open = time }), Still("open") with { At = static _ => new Moment { Open = 1 } },
                new("closing", 6, 3, ClipWrap.Once, static time => new Moment { Open = 1 - time }), Still("closed"), .. Death()
            ]
        }
    ];

    /// <summary>A rocket pod on the refinery's shoulder. The game places one on either side.</summary>
    public static Structure Pod() => PeripheralStructures.Made("peripheral_refinery_cannon", static (pencil, moment) =>
    {
        pencil.Limb(new SKPoint(0, 12), new SKPoint(0, 0), 11, Iron);
        pencil.At(0, moment.Act * 6, 0, () =>
        {
            pencil.Hard(Shell, -19, 8, -22, -14, -13, -25, 13, -25, 22, -14, 19, 8);
            pencil.Hard(Teal, -17, 8, -14, -1, 14, -1, 17, 8);
            foreach (var x in (ReadOnlySpan<float>)[-8, 8])
                pencil.Part(Shapes.Oval(x, -19, 6, 3.4f), hollow);
            pencil.Lamp(0, 3, 4, Lens);
        });
        pencil.Pin("muzzle", 0, -26);
        if (moment.Act > .8f)
            pencil.Burst(0, -27, 17, Lens);
    }) with { Reach = 70, Motions = [Still("idle"), Act("attack", "shoot")] };

    /// <summary>
    /// In two layers: the machines' own version, and on top of it the same one in our
    /// colors, which appears when we have its switch.
    /// </summary>
    private static Structure Floor(float aim, SKPoint muzzle)
    {
        void Theirs(Pencil pencil, Moment moment) => Turret(pencil, moment, aim, muzzle, Shell, Teal, Lens);
        void Ours(Pencil pencil, Moment moment) => Turret(pencil, moment, aim, muzzle, Blue, Navy, Amber);
        return PeripheralStructures.Made("peripheral_structures_floor_turret", Theirs) with { Foot = 40, Height = 50, Reach = 110, Layers = [Theirs, Ours] };
    }

    /// <summary>Open raises it from the floor.</summary>
    private static void Turret(Pencil pencil, Moment moment, float aim, SKPoint muzzle, Tone shell, Tone trim, uint light)
    {
        var up = moment.Open;
        var angle = aim * PI / 180;
        pencil.Hard(trim, -42, 0, -28, -15, 28, -15, 42, 0, 28, 15, -28, 15);
        pencil.Hard(up > 0 ? hollow : shell, -31, 0, -21, -10, 21, -10, 31, 0, 21, 10, -21, 10);
        if (up < .1f)
        {
            pencil.Mark(shell.Dark, 3, -30, 0, 30, 0);
            pencil.Lamp(0, 0, 4, light);
            return;
        }
        var head = new SKPoint(0, -24 * up + 6);
        float back = moment.Act * 5;
        pencil.Limb(new SKPoint(0, 2), head, 14, Iron);
        if (aim > 20)
            Barrel();
        pencil.Part(Shapes.Hard(-20, head.Y + 4, -15, head.Y - 14, 0, head.Y - 20, 15, head.Y - 14, 20, head.Y + 4, 12, head.Y + 14, -12, head.Y + 14), shell);
        if (aim < 70)
            pencil.Lamp(Cos(angle) * 9, head.Y - 4 - Sin(angle) * 5, 6.5f, light);
        if (aim <= 20)
            Barrel();
        pencil.Pin("muzzle", muzzle.X, muzzle.Y);
        if (moment.Act > .8f)
            pencil.Burst(muzzle.X, muzzle.Y, 15, light);

        void Barrel()
        {
            SKPoint end = new(head.X + (muzzle.X - head.X) * up, head.Y + (muzzle.Y - head.Y) * up);
            pencil.Limb(new SKPoint(head.X + Cos(angle) * (10 - back), head.Y - Sin(angle) * (10 - back)),
                new SKPoint(end.X - Cos(angle) * back, end.Y + Sin(angle) * back), 9, Steel);
            pencil.Ball(end.X - Cos(angle) * (3 + back), end.Y + Sin(angle) * (3 + back), 6.5f, 6.5f, trim);
        }
    }
}
