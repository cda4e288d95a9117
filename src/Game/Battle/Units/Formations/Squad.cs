namespace Quellmarch.Units;

/// <summary>A group of enemies that marches in formation behind its first member. It isn't related to the player's squads.</summary>
public interface Squad
{
    void Join(SquadUnit unit);
    void Leave(SquadUnit unit);

    /// <summary>Assigns each member the place with its number.</summary>
    void FormUp();

    // The leader's values; 0 if there is none.
    Vector2 GetPosition();
    float GetDirectionAngle();
    float GetSpeed();

    /// <summary>The live list, the leader first.</summary>
    List<SquadUnit> GetMembers();
    bool IsLeader(SquadUnit unit);
}
