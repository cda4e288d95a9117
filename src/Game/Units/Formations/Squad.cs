using System.Numerics;

namespace Quellmarch.Units;

/// <summary>A group of enemies that marches in formation behind its first member. The player's squads are something else.</summary>
public interface Squad
{
    void Join(SquadUnit unit);
    void Leave(SquadUnit unit);

    /// <summary>Gives each member the place of its number.</summary>
    void FormUp();

    // The leader's; all 0 without one.
    Vector2 GetPosition();
    float GetDirectionAngle();
    float GetSpeed();

    /// <summary>The live list, the leader first.</summary>
    List<SquadUnit> GetMembers();
    bool IsLeader(SquadUnit unit);
}
