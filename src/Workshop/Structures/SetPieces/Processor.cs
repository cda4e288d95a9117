/*
 * Draws a telephone cabinet in all its stages, and a flickering lamp beside it. The cabinet's
 * structures share one name and have one motion each; what differs is the function that turns a
 * Moment into a State. Draw reads nothing but that State and hands its power and time on to Inside
 * and Horn, so a new stage needs only a new State. The lamp goes its own way and takes its flicker
 * from a table.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The place to wait for a connection: a cabinet with two doors, three lamps for the three lines, and a horn that plays hold
/// music. In game units.
/// </summary>
internal static class Processor
{
    private const uint Line = 0x8dff9a;
    private static readonly Tone hollow = new(0x14283a, 0x1f3d56, 0x0e1c2a), brass = new(0xd8a13a, 0xffe89a, 0x8c5f1c);

    /// <summary>It puts a call through.</summary>
    public static Structure Busy { get; } = Of(static moment => new State { Doors = 1, Lines = 3, Power = 1, Time = moment.Time }, Motions.Loop("activated", 6, 4));

    /// <summary>
    /// Busy is put in here as the same object that others can reach by its property. Static
    /// initializers run from top to bottom, so Busy has to stay above this list, or the list would
    /// hold a null.
    /// </summary>
    public static IReadOnlyList<Structure> All { get; } =
    [
        Of(static _ => new State(), Motions.Still("idle_closed")),
        Of(static moment => new State { Doors = moment.Open }, new Motion("open_doors", 6, 3, ClipWrap.Once, static time => new Moment { Open = time })),
        Of(static _ => new State { Doors = 1 }, Motions.Still("opened")),
        Of(static _ => new State { Doors = 1, Lines = 1 }, Motions.Still("light_one")),
        Of(static _ => new State { Doors = 1, Lines = 2 }, Motions.Still("light_two")),
        Of(static _ => new State { Doors = 1, Lines = 3 }, Motions.Still("light_three")),
        Of(Starting, new Motion("processor_activate", 8, 4, ClipWrap.Once, static time => new Moment { Act = time })),
        Busy,
        Of(Starting, new Motion("processor_deactivate", 8, 4, ClipWrap.Once, static time => new Moment { Act = 1 - time })),
        new("stage_11_flicker_lamp", Lamp) { Size = 2, Reach = 112, Motions = [new("", 8, 3, ClipWrap.Loop, static time => new Moment { Time = time })] }
    ];

    /// <summary>
    /// What a stage doesn't set is 0: doors shut, no line lit, no power. Doors runs from 0 to 1,
    /// and Lines counts the lit lamps from the left.
    /// </summary>
    private readonly record struct State(float Doors, int Lines, float Power, float Time);

    /// <summary>
    /// Time hangs on Act, so switching off, where Act runs from 1 to 0, plays the lights, cords and
    /// notes of switching on backwards.
    /// </summary>
    private static State Starting(Moment moment) => new(1, 3, moment.Act, moment.Act * 1.5f);

    private static Structure Of(Func<Moment, State> state, Motion motion) => new("stage_11_processor", (pencil, moment) => Draw(pencil, state(moment)))
    {
        Size = 2, Reach = 200, Motions = [motion]
    };

    private static void Draw(Pencil pencil, State state)
    {
        var power = state.Power;
        if (power > 0) pencil.Halo(0, -62, 82, Line, .5f * power);
        pencil.At(6, 5, 0, () => pencil.Shadow(0, 88, 32));
        pencil.Hard(Teal, -82, 4, -62, -26, 62, -26, 82, 4, 56, 24, -56, 24);
        // The horn comes before the cabinet, whose front then hides the lower end of its cable.
        Horn(pencil, power, state.Time);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Part(Shapes.Rounded(7, side * 52, 2, side * 52, -96, side * 70, -82, side * 72, 2), Teal, () =>
            {
                for (var slot = 0; slot < 5; slot++) pencil.Mark(Teal.Dark, 3, side * 57, -20 - slot * 12, side * 67, -18 - slot * 12);
            });
        }
        pencil.Part(Shapes.Rounded(10, -56, 6, -56, -108, -42, -120, 42, -120, 56, -108, 56, 6), Shell, () =>
        {
            pencil.Mark(Shell.Dark, 2.4f, -56, -92, 56, -92);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Mark(0x7888a4, 4, side * 48, -100, side * 48, -99.5f, side * 48, 0, side * 48, -.5f);
        });
        for (var lamp = 0; lamp < 3; lamp++)
        {
            var lit = lamp < state.Lines;
            float x = (lamp - 1) * 27;
            if (lit) pencil.Glow(x, -105, 24, Line, .7f);
            pencil.Ball(x, -105, 9, 8, lit ? pencil.Lit(Line) : hollow);
        }
        pencil.Part(Shapes.Rounded(4, -43, 4, -43, -86, 43, -86, 43, 4), hollow, () =>
        {
            Inside(pencil, power, state.Time);
            // The doors are painted over the inside, so at 1 they can simply be left out. Before
            // that each leaf slides outward by 46 times Doors: at .5 the left one covers x -69 to
            // -23, the right one 23 to 69, and the sockets show between them.
            if (state.Doors >= 1) return;
            using SKPaint edge = Colour.Line(Colour.Ink, 3), handle = Colour.Line(Gold.Base, 5);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var away = side * 46 * state.Doors;
                using SKPaint leaf = Colour.Fill(side < 0 ? Teal.Base : Colour.Mix(Teal.Base, Teal.Dark, .4f)), light = Colour.Line(Teal.Light, 3);
                pencil.Canvas.DrawRect(SKRect.Create(side < 0 ? -46 + away : away, -90, 46, 100), leaf);
                pencil.Canvas.DrawRect(SKRect.Create(side < 0 ? -46 + away : away, -90, 46, 100), edge);
                pencil.Canvas.DrawLine(side * 36 + away, -78, side * 36 + away, -6, light);
                pencil.Canvas.DrawLine(side * 8 + away, -48, side * 8 + away, -34, handle);
            }
        });
        pencil.Hard(Steel, -46, 2, 46, 2, 58, 18, -58, 18);
    }

    /// <summary>Plugs and cords: every caller has his own.</summary>
    private static void Inside(Pencil pencil, float power, float time)
    {
        if (power > 0) pencil.Glow(0, -40, 64, Line, .5f * power);
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 5; column++)
            {
                // Five of the twenty sockets are lit at a time, along diagonals. At step 0 these
                // are the ones whose row equals their column, and the last of the top row; each
                // sixth of time moves the pattern one column to the left.
                var lit = power > 0 && (row * 3 + column * 5 + (int)(time * 6)) % 4 == 0;
                pencil.Mark(lit ? Colour.Mix(Line, Colour.White, .4f) : 0x3c5a70, 5, -30 + column * 15, -74 + row * 15, -29.5f + column * 15, -74 + row * 15);
            }
        foreach (var (from, to, colour) in (ReadOnlySpan<(int, int, uint)>)[(0, 9, 0xd8483c), (7, 13, 0xf2c230), (3, 16, 0x4f9fe0)])
        {
            // The cords number the sockets row by row, five to a row, so the remainder is the
            // column and the whole-number quotient the row: 7 to 13 goes from row 1, column 2 to
            // row 2, column 3. The middle point is halfway across and 28 below the lower end, and
            // swings by up to 5 with full power. The ends use the same spacing as the sockets and
            // must change with it.
            float swing = 14 + 5 * power * Sin(time * Tau + from);
            using var cord = Shapes.Open(true, -30 + from % 5 * 15, -74 + from / 5 * 15, -30 + (from % 5 + to % 5) * 7.5f, -60 + to / 5 * 15 + swing,
                -30 + to % 5 * 15, -74 + to / 5 * 15);
            using var line = Colour.Line(colour, 3.4f);
            pencil.Canvas.DrawPath(cord, line);
        }
        pencil.Part(Shapes.Box(0, -2, 76, 14, 3), Steel);
        pencil.Mark(Amber, 3, -26, -2, -18, -2, -6, -2, 8, -2, 18, -2, 26, -2);
    }

    /// <summary>The same four bars for the last 1412 days.</summary>
    private static void Horn(Pencil pencil, float power, float time)
    {
        var sway = power * 3 * Sin(time * Tau);
        // The cable's last point takes the same sway as the horn, or the two would come apart.
        pencil.Cable(new SKPoint(22, -112), new SKPoint(24, -142), new SKPoint(0 + sway, -140), 10, brass);
        pencil.At(sway, -144, -16 + sway, () =>
        {
            pencil.Hard(brass, 4, -8, 4, 8, -34, 27, -40, 0, -34, -27);
            pencil.Part(Shapes.Oval(-36, 0, 12, 29), brass, () =>
            {
                using var throat = Colour.Fill(Colour.Mix(brass.Dark, Colour.Ink, .5f));
                pencil.Canvas.DrawOval(-36, 0, 7.5f, 22, throat);
            });
        });
        if (power < .3f || pencil.Inking) return;
        for (var note = 0; note < 3; note++)
        {
            // The three notes are a third of the way apart. Each drifts 34 to the left and 26 up,
            // with a small wobble, and starts again at the horn.
            var far = (time + note / 3f) % 1;
            float x = -52 - far * 34, y = -140 - far * 26 + 5 * Sin(far * 9 + note);
            pencil.Mark(Colour.Ink, 3, x, y, x, y - 13, x, y - 13, x + 6, y - 10);
            pencil.Mark(Colour.Ink, 6, x - 2, y, x - 1.5f, y);
        }
    }

    /// <summary>Someone should change that tube.</summary>
    private static void Lamp(Pencil pencil, Moment moment)
    {
        ReadOnlySpan<float> glow = [1, .9f, .2f, 1, .35f, 1, 1, .1f];
        // Adding a half rounds to the nearest entry: a time just under 2/8 still gets the third
        // one, .2, and not the second. The remainder brings a time of 1 back to the first entry,
        // inside the table.
        var power = glow[(int)(moment.Time * 8 + .5f) % 8];
        pencil.Halo(14, -60, 44, Amber, .8f * power);
        pencil.At(2, 2, 0, () => pencil.Shadow(0, 17, 7));
        pencil.Drum(0, 2, 13, 5, Steel);
        pencil.Cable(new SKPoint(0, -2), new SKPoint(-7, -74), new SKPoint(12, -72), 5, Iron);
        pencil.Hard(Teal, 3, -75, 25, -75, 32, -60, -4, -60);
        pencil.Part(Shapes.Oval(14, -59, 13, 5), new Tone(Colour.Mix(0x6c6a60, Amber, power), Colour.Mix(0x8c8a80, Colour.White, power), 0x6c6a60));
    }
}
