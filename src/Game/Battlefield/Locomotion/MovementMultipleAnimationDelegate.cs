using System.Numerics;

namespace Quellmarch.Battlefield.Locomotion;

/// <summary>Shows a unit walking to the side, up or down.</summary>
public class MovementMultipleAnimationDelegate : MovementAnimationDelegate
{
    /// <summary>Whether it was last seen from behind.</summary>
    public bool IsMovingUp() => throw new NotImplementedException();

    public override void UpdateAnimation(Vector2 direction) => throw new NotImplementedException();
}
