using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// For a tower site that appears during a battle: the player's squads that stand there step aside. They would hide it, and a click would select them
/// instead.
/// </summary>
public sealed class MakeRoomScript : Component
{
    /// <summary>From the center of the site to that of a squad.</summary>
    public float room = 75;

    protected override void OnStart()
    {
        var site = Transform.Position.ToVector2();
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
        {
            var place = squad.IsMoving() ? squad.rallyPoint : squad.Transform.Position.ToVector2();
            if (squad.targetable is not { Exists: true, playerName: Players.PLAYER_0 } || Vector2.Distance(place, site) >= room) continue;
            var free = RoomBesideSquads.FindOutside(squad, place, site, room);
            if (free != place) squad.StepAside(free);
        }
    }
}
