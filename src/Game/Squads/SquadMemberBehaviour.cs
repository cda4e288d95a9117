using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>Ties a unit to its squad.</summary>
public class SquadMemberBehaviour : Component, SquadMember
{
    [NotAuthored] public SquadBehaviour? squad;
    [NotAuthored] public int squadSlotIndex;

    public SquadBehaviour? Squad => squad;

    /// <summary>False when either has no squad.</summary>
    public bool IsSameSquad(SquadMemberBehaviour? other) => other != null && squad != null && squad == other.squad;

    public bool IsInFormation() => squad == null || squad.IsInFormation(squadSlotIndex);

    public Vector2 GetFormationPosition() => squad == null ? Vector2.Zero : squad.GetSlotFormationPosition(squadSlotIndex);
}
