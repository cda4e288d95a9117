using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The figures at one of the places where the boss of the Raad fights: his own, and those of his portal. Each view uses some of them.
/// </summary>
public sealed class RaadBossExoSkeletonModel : Component
{
    public ExoSkeletonAnimator portal = null!;
    public ExoSkeletonAnimator body = null!;
    public ExoSkeletonAnimator head = null!;
    public ExoSkeletonAnimator leftHand = null!;
    public ExoSkeletonAnimator rightHand = null!;
    public ExoSkeletonAnimator rageEffect = null!;
    public ExoSkeletonAnimator deathEffect = null!;
    public ExoSkeletonAnimator wrapEffect = null!;
    public Sprite shadow = null!;
}
