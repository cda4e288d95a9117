namespace Quellmarch.Workshop.Structures;

/// <summary>
/// The soft round shadows under things that fly or jump, by size. Odd numbers are the sizes
/// that the game uses; the even ones are in between.
/// </summary>
internal static class Shadows
{
    private static readonly float[] widths = [9, 13, 17, 23, 30, 40, 52];

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("", static (pencil, moment) =>
        {
            var half = widths[(int)moment.Aim] / Structure.Unit;
            pencil.Shadow(0, half, half * .4f, .2f);
            pencil.Shadow(0, half * .86f, half * .34f, .16f);
        })
        {
            Reach = 110,
                Motions = [new("units_shadow", widths.Length, 1, ClipWrap.Single, static time => new Moment { Aim = MathF.Round(time * (widths.Length - 1)) })]
        }
    ];
}
