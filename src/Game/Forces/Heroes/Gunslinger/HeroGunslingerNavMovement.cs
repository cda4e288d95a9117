using Quellmarch.Battlefield;

namespace Quellmarch.Heroes;

/// <summary>Shows his legs walking. His body walks along unless it has a target.</summary>
public sealed class HeroGunslingerNavMovement : NavMovementBehaviour
{
    public MovementSimpleAnimationDelegate movementAnimationDelegateTorso = null!;
    public HeroGunslingerControllerScript controller = null!;

    public override void UpdateAnimation(Vector2 direction)
    {
        base.UpdateAnimation(direction);
        if (controller.IsInAttackStance()) return;
        var walked = movementAnimationDelegateTorso.IsWalking();
        movementAnimationDelegateTorso.UpdateAnimation(direction);
        if (!walked) controller.KeepStep();
    }
}
