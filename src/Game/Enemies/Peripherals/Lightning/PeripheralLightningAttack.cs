using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Enemies;

/// <summary>Shows and deals the lightning that machines strike all around them with. When, their action decides.</summary>
public interface PeripheralLightningAttack : IEngineObject
{
    /// <summary>Ends any strike.</summary>
    void Reset();

    /// <summary>The damage is kept itself, not a copy: what changes it later counts here too.</summary>
    void Configure(SceneObject damageSource, List<string> targetPlayers, Damage attackDamage);

    void Attack();

    void SubscribeAttackEnd(Action attackEnded);

    bool IsAttacking();
}
