using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Removes the player's hero from the battle without any message.</summary>
public sealed class TriggerDeactivateHeroAction : TriggerAction
{
    public override bool Perform()
    {
        var squad = FindHero();
        if (squad == null) return GiveUp("Hero");
        squad.SetActive(false);
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null) slot.unit.SetActive(false);
        return true;
    }

    /// <summary>If the player has no main hero, any of his squads that has one.</summary>
    private static SquadBehaviour? FindHero()
    {
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player && player.GetMainHeroSquad() is { Exists: true } hero) return hero;
        return UniqueGameObjects.GetWorld() is { } world ? world.GetSquads().Find(IsHero) : null;
    }

    private static bool IsHero(SquadBehaviour squad) =>
        squad is HeroSquadBehaviour && squad.targetable != null && squad.targetable.playerName == Players.PLAYER_0;
}
