namespace Quellmarch.Squads;

/// <summary>The members of a squad take turns at finding targets, which spreads their shots over time.</summary>
public sealed class SquadTurns(SquadBehaviour squad)
{
    private int first;      // the slot after that of the last member who found a target
    private int stepsReady; // since somebody could have searched

    /// <summary>
    /// Whether this member can search for a new target. Each member lets those go first who have waited longer, one step for each: otherwise the
    /// first member would kill one weak enemy after the other while the others only watch.
    /// </summary>
    public bool IsTurnOf(SceneObject member)
    {
        if (!squad.squadFireCooldown.IsFull()) return false;
        var before = 0;
        for (var i = 0; i < squad.Count; i++)
        {
            var other = squad.squadSlots[(first + i) % squad.Count].unit;
            if (other == member) return before <= stepsReady;
            if (other != null && other.ActiveInScene) before++;
        }
        return true;
    }

    /// <summary>Called when this member has found a target.</summary>
    public void End(SceneObject member)
    {
        Reset();
        first = squad.GetSlotIndexForUnit(member) + 1;
    }

    internal void Step()
    {
        stepsReady = squad.squadFireCooldown.IsFull() ? stepsReady + 1 : 0;
        squad.squadFireCooldown.Increase(Time.Delta);
    }

    internal void Reset()
    {
        first = stepsReady = 0;
        squad.squadFireCooldown.Reset();
    }
}
