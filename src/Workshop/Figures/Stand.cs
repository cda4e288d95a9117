using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>What a hand does when nobody fights.</summary>
public enum HandSign
{
    /// <summary>Closed around something, or simply a fist.</summary>
    Grip,

    /// <summary>Flat and relaxed.</summary>
    Open,

    /// <summary>Two fingers up.</summary>
    Victory,

    /// <summary>In an armoured fist.</summary>
    Hidden
}

/// <summary>
/// How a hero stands where we have time to look at him. In a rig's units, y down: feet from the ground point, hands from the hip.
/// His right hand is the one near us; it holds the weapon.
/// </summary>
public sealed record Stand(SKPoint Right, SKPoint Left)
{
    /// <summary>Above the ground.</summary>
    public float Hip { get; init; } = 51;

    /// <summary>Degrees: of the chest, of the head and of the weapon.</summary>
    public float Lean { get; init; }

    public float Nod { get; init; }

    public float Weapon { get; init; }

    /// <summary>Instead of what he fights with.</summary>
    public Weapon? Holds { get; init; }

    /// <summary>What he has laid aside.</summary>
    public Gear Without { get; init; }

    /// <summary>Less than 1 for what would leave the picture.</summary>
    public float WeaponSize { get; init; } = 1;

    public SKPoint RightFoot { get; init; } = new(-14, 0);

    public SKPoint LeftFoot { get; init; } = new(13, -4);

    public HandSign RightHand { get; init; }

    public HandSign LeftHand { get; init; }

    /// <summary>The left hand holds the weapon too, in front of the right one.</summary>
    public bool BothHands { get; init; }

    /// <summary>On his back or hip, so that the body hides it.</summary>
    public bool LeftBehind { get; init; }

    /// <summary>Narrow in the waist, wide in the hips.</summary>
    public bool IsLithe { get; init; }

    /// <summary>1 when an elbow points down and back, -1 when it points up and out.</summary>
    public float RightElbow { get; init; } = 1;

    public float LeftElbow { get; init; } = 1;
}
