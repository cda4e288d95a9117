namespace Quellmarch.Squads;

// The members take turns at finding targets, which spreads their shots over time.
public partial class SquadBehaviour
{
    private int firstInTurn; // the slot after that of the last member who found a target
    private int stepsReady;  // since somebody could have searched

    /// <summary>
    /// Whether this member can search for a new target. Each member lets those go first who have waited longer, one step for each: otherwise the
    /// first member would kill one weak enemy after the other while the others only watch.
    /// </summary>
    public bool IsTurnOf(SceneObject member)
    {
        if (!squadFireCooldown.IsFull()) return false;
        var before = 0;
        for (var i = 0; i < squadSlots.Count; i++)
        {
            var other = squadSlots[(firstInTurn + i) % squadSlots.Count].unit;
            if (other == member) return before <= stepsReady;
            if (other != null && other.ActiveInScene) before++;
        }
        return true;
    }

    /// <summary>Called when this member has found a target.</summary>
    public void EndTurn(SceneObject member)
    {
        firstInTurn = FindSlot(member) + 1;
        stepsReady = 0;
        squadFireCooldown.Reset();
    }
}
