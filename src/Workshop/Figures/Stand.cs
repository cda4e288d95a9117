using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>The gesture of a hand outside of battle.</summary>
public enum HandSign
{
    /// <summary>Closed around something, or just a fist.</summary>
    Grip,

    /// <summary>Flat and relaxed.</summary>
    Open,

    /// <summary>Two fingers up.</summary>
    Victory,

    /// <summary>In an armored fist.</summary>
    Hidden
}

/// <summary>
/// A hero's pose where the player has time to look. In the rig's units, y down: feet are measured from the ground point, hands
/// from the hip. His right hand is nearer to us and holds the weapon.
/// </summary>
public sealed record Stand(SKPoint Right, SKPoint Left)
{
    /// <summary>The height above the ground.</summary>
    public float Hip { get; init; } = 51;

    /// <summary>In degrees: for the chest, the head and the weapon.</summary>
    public float Lean { get; init; }

    public float Nod { get; init; }

    public float Weapon { get; init; }

    /// <summary>Held instead of his usual weapon.</summary>
    public Weapon? Holds { get; init; }

    /// <summary>The gear that he has put away.</summary>
    public Gear Without { get; init; }

    /// <summary>Less than 1 for a weapon that would extend beyond the picture.</summary>
    public float WeaponSize { get; init; } = 1;

    public SKPoint RightFoot { get; init; } = new(-14, 0);

    public SKPoint LeftFoot { get; init; } = new(13, -4);

    public HandSign RightHand { get; init; }

    public HandSign LeftHand { get; init; }

    /// <summary>The left hand holds the weapon too, in front of the right one.</summary>
    public bool BothHands { get; init; }

    /// <summary>On his back or hip, hidden by the body.</summary>
    public bool LeftBehind { get; init; }

    /// <summary>Has a narrow waist and wide hips.</summary>
    public bool IsLithe { get; init; }

    /// <summary>1 when an elbow points down and back, -1 when it points up and out.</summary>
    public float RightElbow { get; init; } = 1;

    public float LeftElbow { get; init; } = 1;
}
