using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>For who is only drawn from before and behind: he is never seen from the side.</summary>
public sealed class RaadBossMovementMultipleAnimationDelegate : MovementMultipleAnimationDelegate
{
    public override Clip GetNextAnimationClip(Vector2 direction) => direction.Angle() is > 0 and < 180 ? MovementUpClip : MovementDownClip;
}
