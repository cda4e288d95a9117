using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Only keeps a member busy until it has reached its place, so that it can do other things there.</summary>
public sealed class FenrirSquadUnitScript : SquadUnitScript
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE;

    public override bool Run()
    {
        if (!CanFollow() || IsInPlace() || !TakeOver()) return false;
        MoveToPlace();
        return true;
    }
}
