using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>
/// Turning heads. Their ground point is the pivot. The game moves muzzles on a plain circle around it, so barrels keep their
/// length. The round head shows its face (-90), its side (0) or its back (90).
/// </summary>
internal static class Guns
{
    public static void Minigun(Pencil pencil, Moment moment)
    {
        var head = new Head(moment.Aim);
        if (head.Away)
            Barrels();
        head.Shell(pencil, Blue, 27);
        if (!head.Away)
            Barrels();
        pencil.Pin("muzzle", head.X(56), head.Y(56));

        void Barrels()
        {
            head.Along(pencil, () =>
            {
                for (var i = -1; i < 2; i++)
                    pencil.Limb(new SKPoint(16, i * 7.5f), new SKPoint(54, i * 7.5f), 7, i == 0 ? Steel : Iron);
                pencil.Box(42, 0, 8, 27, 3, Steel);
                pencil.Box(20, 0, 12, 30, 5, Iron);
            });
        }
    }

    public static void Laser(Pencil pencil, Moment moment)
    {
        var head = new Head(moment.Aim);
        if (head.Away)
            Fork();
        head.Shell(pencil, Blue, 24);
        if (!head.Away)
            Fork();
        pencil.Pin("muzzle", head.X(34), head.Y(34));

        void Fork()
        {
            pencil.Glow(head.X(34), head.Y(34), 26, Cyan, .55f);
            head.Along(pencil, () =>
            {
                pencil.Part(Shapes.Rounded(4, 10, -8, 14, -22, 40, -23, 54, -8, 38, -12, 24, -9), Steel);
                pencil.Part(Shapes.Rounded(4, 10, 8, 14, 22, 40, 23, 54, 8, 38, 12, 24, 9), Steel);
                pencil.Limb(new SKPoint(12, 0), new SKPoint(24, 0), 9, Iron);
            });
            pencil.Lamp(head.X(34), head.Y(34), 8.5f, Cyan);
        }
    }

    /// <summary>Drawn over the laser's head while it fires, in the same directions.</summary>
    public static void LaserGlow(Pencil pencil, Moment moment)
    {
        var head = new Head(moment.Aim);
        pencil.Glow(head.X(34), head.Y(34), 40, 0xff4a3a, .9f);
        pencil.Glow(head.X(34), head.Y(34), 16, Colour.White, .9f);
    }

    /// <summary>One launcher of the rocket tower, aimed at the sky. Its rocket leaves at the height of the shot.</summary>
    public static void Launcher(Pencil pencil, Moment moment, int side)
    {
        var kick = moment.Act * 7;
        pencil.At(0, kick, side * 9, () =>
        {
            if (moment.Act < .3f || moment.Time > .7f)
                Rocket(moment.Time > .7f ? (1 - moment.Time) * 46 : 0);
            pencil.Part(Shapes.Rounded(6, -15, 24, -15, -24, 15, -24, 15, 24), Blue, () => pencil.Mark(Blue.Dark, 3, -16, 4, 16, 4));
            pencil.Box(0, -21, 34, 12, 4, Iron);
            pencil.Lamp(0, 12, 4, Cyan);
        });
        pencil.Pin("muzzle", side * 5, -44);
        if (moment.Act > .8f)
            pencil.Burst(side * 5, -42, 17, 0xff9a3c);

        void Rocket(float down) =>
            pencil.Part(Shapes.Rounded(3, -9, -10 + down, -9, -34 + down, 0, -52 + down, 9, -34 + down, 9, -10 + down), new Tone(0xff8a3c, 0xffe0a0, 0xc8452a));
    }

    /// <summary>A round head that points in some direction on the screen.</summary>
    private readonly struct Head(float aim)
    {
        private readonly float angle = aim * PI / 180;

        /// <summary>The barrels point away from us and are behind the head.</summary>
        public bool Away => aim > 25;

        public float X(float forward) => Cos(angle) * forward;

        public float Y(float forward) => -Sin(angle) * forward;

        /// <summary>Draws things whose x points forward.</summary>
        public void Along(Pencil pencil, Action draw) => pencil.At(0, 0, -aim, draw);

        public void Shell(Pencil pencil, Tone plate, float radius)
        {
            float cos = Cos(angle), sin = Sin(angle);
            // The motor is opposite the barrels: it is visible below the head when the gun points away.
            if (sin <= .4f)
                Motor();
            pencil.Part(Shapes.Rounded(radius * .8f, -radius, radius * .86f, -radius, -radius * .9f, radius, -radius * .9f, radius, radius * .86f), plate);
            if (sin > .4f)
                Motor();
            if (sin < .72f)
            {
                var eye = cos * radius * .42f;
                var width = radius * (.72f - .2f * cos);
                pencil.Box(eye, -radius * (.16f + sin * .42f), width, radius * .46f, 5, pencil.Lit(Amber));
            }

            void Motor() => pencil.Box(-cos * radius * .92f, sin * radius * .62f, radius * (.62f + .4f * Abs(sin)), radius * (.92f - .25f * Abs(sin)), 7, Iron);
        }
    }
}
