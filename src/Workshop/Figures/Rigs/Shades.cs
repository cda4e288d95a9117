namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The lowest layer of a figure whose whole look changes: only the shadow that all its looks share.</summary>
internal static class Shades
{
    public static Figure Only(Figure figure) => figure with
    {
        Rig = static (pencil, shape, pose) => pencil.Shadow(-4 * pose.Fall, 26 + shape.Bulk * 8 + pose.Fall * 16, 11)
    };
}
