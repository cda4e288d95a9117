using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A soldier who shoots while running is drawn in parts: legs, body, and the flashes at his muzzles.</summary>
internal sealed partial class Soldier
{
    private const float BetweenPistols = 14;

    public static void DrawLegs(Pencil pencil, Figure figure, Pose pose)
    {
        pencil.Shadow(0, 34, 11);
        new Soldier(pencil, figure, pose).Lower();
    }

    public static void DrawBody(Pencil pencil, Figure figure, Pose pose) => new Soldier(pencil, figure, pose).Upper();

    /// <summary>The flash of one of two pistols, one above the other.</summary>
    public static void DrawFlash(Pencil pencil, Figure figure, Pose pose, float size)
    {
        if (!pose.Flash || pose.Muzzle is not { } place)
            return;
        var soldier = new Soldier(pencil, figure, pose);
        SKPoint muzzle = figure.InRig(place), pivot = new(soldier.turn.X(7, 15), figure.InRig(figure.Muzzle).Y);
        pencil.At(muzzle.X, muzzle.Y, Atan2(muzzle.Y - pivot.Y, muzzle.X - pivot.X) * 180 / PI,
            () => pencil.Shot(1, pose.Second ? -BetweenPistols : 0, size, figure.Glow));
    }
}
