using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Structures.Army;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The ship that brings whole squads and picks them up again. It looks to the right, and they use the ramp at its stern.</summary>
internal static class ArmySpaceship
{
    private const float Unit = 1.5f;

    public static readonly Puppet Puppet = new Puppet("army_spaceship",
        [
            new("shadow", 260, 76, static pencil => pencil.Shadow(0, 118, 30)), new("leg", 40, 54, Leg), new("hold", 60, 96, Hold), new("ramp", 124, 30, Ramp),
            new("hull", 260, 180, ShipHull.Draw), new("engine", 64, 74, Engine), new("flame", 150, 200, static pencil => pencil.At(0, 0, 90, () => pencil.Flame(0, 0, .5f)))
        ],
        [
            new("None", 30, 1 / 12f, static t => Pose(new() { Gear = 1 })) { Loops = true },
            new("Arrive", 120, 1 / 30f, Arrive) { Events = new Dictionary<int, string> { [0] = "travel", [34] = "thrusters", [66] = "dust", [100] = "landed" } },
            new("OpenDoor", 24, 1 / 24f, static t => Pose(new() { Gear = 1, Open = Cut.Phase(t, .1f, .95f) }))
            {
                Events = new Dictionary<int, string> { [2] = "door_opens", [22] = "door_open" }, Next = "Open"
            },
            new("Open", 30, 1 / 12f, static t => Pose(new() { Gear = 1, Open = 1 })) { Loops = true },
            new("CloseDoor", 24, 1 / 24f, static t => Pose(new() { Gear = 1, Open = 1 - Cut.Phase(t, 0, .9f) }))
            {
                Events = new Dictionary<int, string> { [2] = "door_closes" }, Next = "None"
            },
            new("Leave", 120, 1 / 30f, Leave) { Events = new Dictionary<int, string> { [4] = "thrusters", [14] = "dust", [70] = "travel", [118] = "gone" } }
        ]).Sized(Unit);

    private readonly record struct Mood()
    {
        /// <summary>Its position relative to the landing place. Its shadow stays on the ground.</summary>
        public float Ahead { get; init; }
        public float Height { get; init; }
        public float Turn { get; init; }
        public float Thrust { get; init; }
        /// <summary>0: the engines push up; 1: they push forward.</summary>
        public float Cruise { get; init; }
        public float Gear { get; init; }
        public float Open { get; init; }
        /// <summary>How far it has sunk into its legs.</summary>
        public float Sunk { get; init; }
    }

    private static IEnumerable<Placement> Arrive(float t)
    {
        var way = 1 - Cut.Phase(t, 0, .62f);
        return Pose(new()
        {
            Ahead = -760 * way * way, Height = Cut.Keys(t, (0, 640), (.5f, 120), (.82f, 0), (1, 0)), Turn = 10 * way - 3 * Sin(PI * Cut.Phase(t, .4f, .7f)),
            Cruise = Cut.Phase(1 - t, .55f, .8f), Thrust = Cut.Keys(t, (0, .8f), (.45f, 1), (.8f, .9f), (.9f, 0)),
            Gear = Cut.Phase(t, .45f, .7f), Sunk = 7 * Sin(PI * Cut.Phase(t, .82f, .96f))
        });
    }

    private static IEnumerable<Placement> Leave(float t)
    {
        var way = Cut.Phase(t, .4f, 1.25f);
        return Pose(new()
        {
            Ahead = 1500 * way * way, Height = Cut.Keys(t, (0, 0), (.1f, 0), (.5f, 130), (1, 760)), Turn = -14 * Cut.Phase(t, .4f, .7f),
            Cruise = Cut.Phase(t, .4f, .65f), Thrust = Cut.Phase(t, 0, .12f), Gear = 1 - Cut.Phase(t, .25f, .45f), Sunk = 5 * Sin(PI * Cut.Phase(t, .02f, .14f))
        });
    }

    private static IEnumerable<Placement> Pose(Mood mood)
    {
        var far = Math.Clamp(mood.Height / 400, 0, 1);
        yield return Cut.Put("shadow", mood.Ahead, 4, size: 1 - .35f * far, alpha: 1 - .8f * far);
        var body = Cut.At(mood.Ahead, mood.Sunk - mood.Height, mood.Turn);
        foreach (var x in (float[])[-52, 56])
            if (mood.Gear > 0) yield return body.On(Cut.Put("leg", x, -34 - 22 * (1 - mood.Gear) - mood.Sunk, high: mood.Gear));
        if (mood.Open > 0)
        {
            yield return body.On(Cut.Put("hold", -104, -56));
            yield return body.On(Cut.Put("ramp", -108, -27, 115 - 142 * mood.Open));
        }
        yield return body.On(Cut.Put("hull", 0, -66));
        foreach (var x in (float[])[-42, 34])
        {
            var engine = Cut.At(x, -42, 90 * mood.Cruise) * body;
            if (mood.Thrust > 0) yield return engine.On(Cut.Put("flame", 0, 24, high: .6f + .7f * mood.Thrust, alpha: Min(1, mood.Thrust * 2)));
            yield return engine.On(Cut.Put("engine", 0, 0));
        }
    }

    private static void Leg(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, 28), 8, Iron);
        pencil.Box(0, 31, 30, 10, 4, Steel);
    }

    /// <summary>The inside, visible when the ramp is down.</summary>
    private static void Hold(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(6, -20, -36, 22, -36, 22, 28, -8, 28), new Tone(0x20283c, 0x34405c, Colour.Ink));
        pencil.Mark(Amber, 3, 2, -26, 2, 18);
    }

    /// <summary>Attached at its right end.</summary>
    private static void Ramp(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(3, -58, -5, 2, -5, 2, 5, -58, 5), Steel, () =>
        {
            for (var k = 0; k < 7; k++) pencil.Mark(Gold.Base, 2.5f, -54 + k * 8, 4, -50 + k * 8, -4);
        });
    }

    private static void Engine(Pencil pencil)
    {
        pencil.Hard(Iron, -15, 16, 15, 16, 19, 29, -19, 29);
        pencil.Box(0, 0, 44, 40, 12, Steel);
        pencil.Mark(pencil.Lit(Cyan).Base, 4, -10, -4, 10, -4);
    }
}
