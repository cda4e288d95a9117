/*
 * Draws the signs that guide the player: a ring and a pin for goals, an alarm, an arrow and mouse
 * hints. The table's lambdas call the drawing methods, and for the hints the value of lights goes
 * through Click to Mouse, where it selects the button to colour. Pin serves both the still marker
 * and the pulsing one. Where a method moves, scales or clips the canvas itself, it saves the
 * canvas first and restores it afterwards, so that later drawing is not affected.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.InterfaceKit;
using SkiaSharp;
using static System.MathF;
using Tint = Quellmarch.Engine.Interface.Tone;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Signs that show the player where to look: goals, an alarm, where to click.</summary>
internal static class GoalMarks
{
    private const float RingRadius = 44, PinHeight = 62, PinRadius = 19;

    /// <summary>The game flattens a goal's marker as a whole, so upright things are drawn taller to compensate.</summary>
    private const float Upright = 1 / .75f;

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("objective_ring", 54, static brush => Ring(brush)),
        Effect.Still("objective_pin", 120, static brush => brush.Among(0, 0, 0, 1, Upright, () => Pin(brush, 1))),
        Effect.Loop("objective_fog", 10, 3, 108, static (brush, time) =>
        {
            // Glow and pin follow the same sine and brighten together: the glow between .1 and .6,
            // the pin between .6 and 1.
            brush.Glow(0, -PinHeight, PinRadius * 2.2f, Light.Gold, .35f + .25f * Sin(time * Tau));
            brush.At(0, 0, () => Pin(brush, .8f + .2f * Sin(time * Tau)));
        }),
        Effect.Still("refinery_alarm", 34, static brush => Alarm(brush.Canvas)),
        Effect.Still("hint_mouse", 70, static brush => Click(brush, lights: -1)),
        Effect.Still("hint_mouse_right", 70, static brush => Click(brush, lights: 1)),
        Effect.Still("hint_mouse_idle", 70, static brush => Click(brush, lights: 0)),
        Effect.Still("hint_arrow", 40, static brush => brush.Canvas.Sign(Shapes.Hard(-26, 0, -2, -21, -2, -9, 26, -9, 26, 9, -2, 9, -2, 21), Light.Gold.Colour)),

        // Clicks twice, then waits.
        Effect.Loop("hint_double_click", 16, 2, 70, static (brush, time) =>
        {
            // "and" binds tighter than "or", so these are two separate presses. From .55 on
            // nothing is pressed, which is the wait.
            var pressed = time is > .1f and < .25f or > .4f and < .55f;
            if (pressed) brush.Ring(0, 0, 27, 3, Light.Gold);
            Click(brush, lights: pressed ? -1 : 0);
        }),
    ];

    /// <summary>A pointer whose tip is where to click, and next to it a mouse that shows which button to press.</summary>
    internal static void Click(Brush brush, int lights)
    {
        // The first corner, the tip, lies on the origin, so the origin is the spot to click. The
        // ring of the double click is centred there too.
        brush.Canvas.Sign(Shapes.Hard(0, 0, 0, 31, 7.5f, 24.5f, 12.5f, 36, 18.5f, 33, 13.5f, 22, 23, 21.5f), Colour.White);
        // At .9 the mouse is 27 wide and its left edge is at 23.5, just clear of the pointer,
        // which ends at 23.
        brush.At(37, 42, () => Mouse(brush.Canvas, lights), scale: .9f);
    }

    private static void Ring(Brush brush)
    {
        brush.Glow(0, 0, RingRadius * 1.15f, Light.Gold, .3f);
        using SKPaint ink = Colour.Line(Colour.Ink, 6, .5f), line = Colour.Line(Light.Gold.Colour, 3);
        brush.Canvas.DrawCircle(0, 0, RingRadius, ink);
        brush.Canvas.DrawCircle(0, 0, RingRadius, line);
        // Four arrowheads on the diagonals. Their tips are at radius 27 and their bases at 39, so
        // they point inward from the ring.
        for (var i = 0; i < 4; i++)
            brush.At(0, 0, () => brush.Canvas.Sign(
                Shapes.Hard(RingRadius - 17, 0, RingRadius - 5, -8, RingRadius - 5, 8), Light.Gold.Colour, 2.4f), i * 90 + 45);
    }

    /// <summary>A golden disc with a flag. Its tip points at the ground.</summary>
    private static void Pin(Brush brush, float power) => brush.Faded(power, () =>
    {
        var canvas = brush.Canvas;
        // Drawn before the disc, which covers its upper part. Only the end down to -26 shows
        // below.
        canvas.Sign(Shapes.Hard(-10, -PinHeight + 13, 10, -PinHeight + 13, 0, -PinHeight + 36), 0xffe08a);
        canvas.Save();
        canvas.Translate(0, -PinHeight);
        Buttons.Disc(canvas, Around(PinRadius + 4.5f), Tints.All[Tint.Gold], pressed: false);
        // Scaled only now, so that the flag shrinks and the disc does not.
        canvas.Scale(.46f);
        Glyphs.Draw(canvas, Glyphs.All["flag"]);
        canvas.Restore();
    });

    private static void Alarm(SKCanvas canvas)
    {
        Buttons.Disc(canvas, Around(28), Tints.All[Tint.Red], pressed: false);
        canvas.Sign(Shapes.Hard(-4.6f, -16, 4.6f, -16, 3, 4, -3, 4), Colour.White, 2.6f);
        canvas.Sign(Shapes.Oval(0, 11.5f, 4, 4), Colour.White, 2.6f);
    }

    /// <param name="lights">-1 for the left button, 1 for the right one.</param>
    internal static void Mouse(SKCanvas canvas, int lights)
    {
        // This path stays here for the clip below, and Sign gets one of its own.
        using var body = Shapes.Box(0, 0, 30, 44, 15);
        canvas.Sign(Shapes.Box(0, 0, 30, 44, 15), Colour.White);
        canvas.Save();
        // The fills are plain rectangles. The clip keeps their corners inside the rounded body.
        canvas.ClipPath(body, antialias: true);
        using (SKPaint shade = Colour.Fill(0xb4c0e2), lit = Colour.Fill(0xffb52e))
        {
            canvas.DrawRect(new SKRect(-15, 12, 15, 24), shade);
            // Min and Max turn the sign into a side: -1 gives -15 to 0, and 1 gives 0 to 15. With
            // 0 no button is lit.
            if (lights != 0) canvas.DrawRect(new SKRect(Math.Min(0, lights * 15), -22, Math.Max(0, lights * 15), -2), lit);
        }
        canvas.Restore();
        using SKPaint line = Colour.Line(Colour.Ink, 2.6f), wheel = Colour.Line(Colour.Ink, 5);
        // The lines come after the fills, which would otherwise cover them, and part the buttons
        // where the lit area ends.
        canvas.DrawLine(-14.5f, -2, 14.5f, -2, line);
        canvas.DrawLine(0, -21, 0, -2, line);
        canvas.DrawLine(0, -14, 0, -10, wheel);
    }

    private static SKRect Around(float radius) => new(-radius, -radius, radius, radius);
}
