using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage1Tests : SceneTest
{
    [Fact]
    public void Who_learns_with_the_spaceship_sees_no_crosshair()
    {
        Play("Stage1");
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        var known = savegame.GetSelectedHero();
        savegame.SetSelectedHero("hero_spaceship");
        Play("Stage1");
        GameLoop.RunSeconds(2);
        savegame.SetSelectedHero(known);
        SceneObject.FindFirst<TriggerLogicStage1>()!.OnHeroFound(GenericLogic.CreateTriggerEvent("Found"));
        var ship = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!;
        var gun = ship.GetInChildren<HeroSpaceshipHeavygunAbility>(includeInactive: true)!;
        for (var end = Time.Now + 40; Time.Now < end; GameLoop.RunSeconds(0.5)) Assert.Null(SceneObject.FindFirst<HeroSpaceshipTargeting>());
        Assert.Equal((true, false), (gun.CanAttack, gun.IsReady)); // the swarm is there by now
    }
}
