using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Removes the player's hero from the battle without any message.</summary>
public sealed class TriggerDeactivateHeroAction : TriggerAction
{
    public override bool Perform()
    {
        var world = UniqueGameObjects.GetWorld();
        var squad = world == null ? null : world.GetSquads().Find(IsHero);
        if (squad == null) return GiveUp("Hero");
        squad.SetActive(false);
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null) slot.unit.SetActive(false);
        return true;
    }

    private static bool IsHero(SquadBehaviour squad) =>
        squad is HeroSquadBehaviour && squad.targetable != null && squad.targetable.playerName == Players.PLAYER_0;
}
