using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

public enum WeaponUse
{
    /// <summary>In both hands, pointed at the enemy.</summary>
    Aim,

    /// <summary>Swung with one arm.</summary>
    Swing,

    /// <summary>Carried on the open hand.</summary>
    Hold,

    /// <summary>Leaves the hand at the moment of the strike.</summary>
    Throw,

    /// <summary>Held to the mouth.</summary>
    Blow
}

/// <summary>
/// A weapon in the hand. Its grip is at 0, 0 and it points right. <paramref name="Fore"/> is how far ahead the other hand
/// holds it, <paramref name="Muzzle"/> is where shots leave.
/// </summary>
public sealed record Weapon(WeaponUse Use, float Fore, SKPoint Muzzle, Action<Pencil, uint> Draw);
