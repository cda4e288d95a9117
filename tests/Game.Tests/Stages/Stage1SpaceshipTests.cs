using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage1SpaceshipTests : SceneTest
{
    /// <summary>A player who comes back with it learns the game without the big gun, and sees nothing of its aim.</summary>
    [Fact]
    public void It_comes_to_the_first_stage_without_its_gun()
    {
        Play("Stage1");
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        var before = savegame.GetSelectedHero();
        savegame.SetSelectedHero("hero_spaceship");
        try
        {
            Scenes.Load("Stage1");
            GameLoop.RunSeconds(3);
            var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!;
            Assert.False(hero.GetInChildren<HeroSpaceshipHeavygunAbility>(includeInactive: true)!.IsAbilityEnabled);
        }
        finally
        {
            savegame.SetSelectedHero(before);
        }
    }
}
