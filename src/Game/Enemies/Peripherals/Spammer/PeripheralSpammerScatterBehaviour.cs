using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A spammer that is hurt finishes its burst before it runs.</summary>
public class PeripheralSpammerScatterBehaviour : FleeBehaviour
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;
}
