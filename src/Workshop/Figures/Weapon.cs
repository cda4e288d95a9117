using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

public enum WeaponUse
{
    /// <summary>Both hands, pointed at the enemy.</summary>
    Aim,

    /// <summary>Swung at the end of an arm.</summary>
    Swing,

    /// <summary>Carried on the open hand.</summary>
    Hold,

    /// <summary>Leaves the hand at the blow.</summary>
    Throw,

    /// <summary>Put to the mouth.</summary>
    Blow
}

/// <summary>
/// A weapon in the hand. Its grip is at 0, 0 and it points right. <paramref name="Fore"/> is how far ahead the other hand
/// holds it, <paramref name="Muzzle"/> is where shots leave.
/// </summary>
public sealed record Weapon(WeaponUse Use, float Fore, SKPoint Muzzle, Action<Pencil, uint> Draw);
