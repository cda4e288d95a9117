using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;

namespace Quellmarch.Stages;

/// <summary>Players who learn the game with the spaceship do so without its big gun.</summary>
public sealed class TriggerLogicStage1HeroSpaceship : Component
{
    public void DisableAbilities()
    {
        var squad = UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player ? player.GetMainHeroSquad() : null;
        var hero = squad == null ? null : squad.GetHeroUnit();
        var gun = hero == null ? null : hero.GetInChildren<HeroSpaceshipHeavygunAbility>(includeInactive: true);
        if (gun != null) gun.IsAbilityEnabled = false;
    }
}
