using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Lets go of a member that is in its place, so that it may do other things there.</summary>
public class FenrirSquadUnitScript : SquadUnitScript
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE;

    public override bool Run()
    {
        if (!CanFollow() || IsInPlace() || !TakeOver()) return false;
        MoveToPlace();
        return true;
    }
}
