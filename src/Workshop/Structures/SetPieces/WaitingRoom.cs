using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>Where visitors land before they may complain. In game units.</summary>
internal static class WaitingRoom
{
    private static readonly Tone board = new(0x28304a, 0x3f4a6c, 0x1c2238);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Of("chair", static (pencil, _) => Chair(pencil), Motions.Still()),
        Of("ticket_machine", TicketMachine, new Motion("", 4, 9, ClipWrap.Loop, static time => new Moment { Time = time })),
        Of("number_board", static (pencil, _) => NumberBoard(pencil), Motions.Still()),
        Of("plant", static (pencil, _) => Plant(pencil), Motions.Still())
    ];

    private static Structure Of(string name, Action<Pencil, Moment> body, Motion motion) => new("stage_14_" + name, body) { Size = 2, Reach = 90, Motions = [motion] };

    private static void Chair(Pencil pencil)
    {
        pencil.Shadow(0, 20, 8);
        foreach (var x in (ReadOnlySpan<float>)[-12, 12]) pencil.Limb(new SKPoint(x, 0), new SKPoint(x * .8f, -15), 3.4f, Steel);
        pencil.Part(Shapes.Rounded(4, -14, -17, -12, -43, 12, -43, 14, -17), Orange, () => pencil.Mark(Orange.Dark, 2, -6, -37, -6, -24, 6, -37, 6, -24));
        pencil.Part(Shapes.Rounded(4, -16, -10, -14, -21, 14, -21, 16, -10), Orange);
    }

    /// <summary>Yours is 4,000,001.</summary>
    private static void TicketMachine(Pencil pencil, Moment moment)
    {
        pencil.At(2, 2, 0, () => pencil.Shadow(0, 19, 8));
        pencil.Drum(0, 2, 13, 5, Steel);
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, -28), 7, Iron);
        pencil.Box(0, -43, 42, 32, 6, Crimson);
        pencil.Box(0, -49, 35, 12, 2, board);
        pencil.Box(0, -34, 24, 5, 2, Night);
        pencil.Part(Shapes.Soft(-8, -34, 8, -34, 9, -24, 5, -17, -7, -18, -9, -25), Cloth, () => Write(pencil.Canvas, "4000001", -7.4f, -22, 4, Colour.Ink));
        Write(pencil.Canvas, "4000001", -15.2f, -45, 8, pencil.Inking ? Colour.Ink : moment.Time < .6f ? Amber : 0x8c6a2a);
    }

    private static void NumberBoard(Pencil pencil)
    {
        pencil.At(2, 2, 0, () => pencil.Shadow(0, 34, 8));
        foreach (var x in (ReadOnlySpan<float>)[-27, 27]) pencil.Limb(new SKPoint(x, 0), new SKPoint(x, -46), 5, Steel);
        pencil.Box(0, -58, 78, 30, 5, Teal);
        pencil.Box(0, -58, 68, 20, 3, board);
        Write(pencil.Canvas, "0000012", -29, -52, 15, Tones.Green);
    }

    /// <summary>It has a lower number.</summary>
    private static void Plant(Pencil pencil)
    {
        pencil.Shadow(0, 16, 7);
        foreach (var (bow, tip, drop) in (ReadOnlySpan<(float, float, float)>)[(-6, -20, -22), (5, 19, -24), (-2, -9, -40), (4, 10, -37)])
            pencil.Cable(new SKPoint(0, -14), new SKPoint(bow, -46), new SKPoint(tip, drop), 4.4f, tip > 12 ? Wood : Olive);
        pencil.Hard(Shell, -11, -16, 11, -16, 8, 2, -8, 2);
        pencil.Box(0, -16, 25, 6, 2, Shell);
    }

    private static void Write(SKCanvas canvas, string text, float x, float y, float size, uint colour) => Lettering.Write(canvas, text, x, y, size, colour);
}
