using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Shows the lightning that machines strike everyone around them with, and deals its damage. Their action decides when.</summary>
public interface PeripheralLightningAttack : IEngineObject
{
    /// <summary>Ends any current strike.</summary>
    void Reset();

    /// <summary>Keeps a reference to the damage, not a copy, so later changes also apply here.</summary>
    void Configure(SceneObject damageSource, List<string> targetPlayers, Damage attackDamage);

    void Attack();

    void SubscribeAttackEnd(Action attackEnded);

    bool IsAttacking();
}
