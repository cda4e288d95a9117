using Quellmarch.Army;
using Quellmarch.Command;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Squads and a hero among large enemies, all of them selected and almost immortal.</summary>
internal sealed class Scuffle : BaseTestSceneScript
{
    public HeroSquadBehaviour heroSquad = null!;
    public SquadBehaviour[] squads = [];

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var squad in squads) squad.SpawnUnits();
        heroSquad.SpawnUnits();
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SetMainHeroSquad(heroSquad);
        Work.Call(this, 0.5f, Begin);
    }

    private void Begin()
    {
        LastingUnits.Strengthen();
        var orders = new List<UnitMovementControllerTouchBehaviour>();
        SceneObject.FindAll(orders);
        orders[0].Select([heroSquad, .. squads]);
    }
}
