using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>A hit that no one survives, and a death without an animation.</summary>
internal sealed class InstakillTestSceneScript : Component
{
    public TargetableBehaviour? target;

    private readonly AttackTarget attackTarget = new();
    private readonly Damage damage = new() { minDamage = 9999, maxDamage = 9999 };
    private readonly List<string> soldiers = [Players.PLAYER_0];

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Alpha1, "a soldier is gone at once", () =>
    {
        attackTarget.SetTarget(target);
        Utils.DoDamage(null, attackTarget.GetTargetPosition(), new DamageParameter
        {
            targetPlayers = soldiers, target = attackTarget.GetTarget(), damage = damage, disableAnimation = true,
        });
    });
}
