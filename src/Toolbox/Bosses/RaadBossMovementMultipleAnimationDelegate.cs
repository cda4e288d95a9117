using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>For units that are only drawn from the front and the back. They are never shown from the side.</summary>
public sealed class RaadBossMovementMultipleAnimationDelegate : MovementMultipleAnimationDelegate
{
    public override Clip GetNextAnimationClip(Vector2 direction) => direction.Angle() is > 0 and < 180 ? MovementUpClip : MovementDownClip;
}
