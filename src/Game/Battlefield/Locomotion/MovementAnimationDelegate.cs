using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield.Locomotion;

/// <summary>Shows a unit walking.</summary>
public abstract class MovementAnimationDelegate : Component
{
    /// <summary>Called in every step of a move with the way of the last one.</summary>
    public abstract void UpdateAnimation(Vector2 direction);
}
