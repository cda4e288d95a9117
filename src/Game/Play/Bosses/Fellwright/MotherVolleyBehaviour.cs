using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Throws a lump of slime at each squad around her.</summary>
public sealed class MotherVolleyBehaviour : PhasedAbility
{
    public readonly SquadVolley lumps = new();

    /// <summary>The position of her mouth.</summary>
    public Vector3 mouth;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => lumps.Aim(targetable!.world!, targetable.GetPosition(), range.maxRange);

    protected override void TakeEffect() => lumps.Throw(Object, targetable!.GetPosition().ToVector3() + mouth, targetable.EnemyPlayers);
}
