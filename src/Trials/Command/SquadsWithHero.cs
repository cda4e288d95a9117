using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>The player has a hero and some squads, who are there from the start.</summary>
internal abstract class SquadsWithHero : BaseTestSceneScript
{
    public HeroSquadBehaviour heroSquad = null!;
    public SquadBehaviour[] squads = [];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var squad in squads) squad.SpawnUnits();
        heroSquad.SpawnUnits();
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SetMainHeroSquad(heroSquad);
    }
}
