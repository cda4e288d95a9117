using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Things that several stages give the player.</summary>
public sealed class StageHelpTests : SceneTest
{
    [Fact]
    public void Guns_fall_one_after_another()
    {
        Play("outpost");
        GameLoop.RunSeconds(1);
        var places = new SceneObject("Guns");
        for (var i = 0; i < 3; i++) new SceneObject($"{i}", places).Transform.Place(new(500 + 60 * i, 650, 0));
        var guns = places.Add<ReinforcementGuns>();
        (guns.health, guns.range) = (20, 1.25f);
        guns.SpawnReinforceTowers(2);
        GameLoop.RunSeconds(1);
        Assert.Equal(1, Count());
        GameLoop.RunSeconds(4);
        Assert.Equal(3, Count());
    }

    [Fact]
    public void A_new_squad_is_marked_until_the_player_has_one()
    {
        Play("outpost");
        GameLoop.RunSeconds(1);
        var menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!;
        var army = menus.deployQuickMenuManager.armyQuickMenuManager;
        var news = new SceneObject("News").Add<NewMenuButton>();
        (news.button, news.squad) = (army.actions[1], SquadType.ARMY_SNIPER);
        GameLoop.RunSeconds(0.1);
        army.ShowQuickMenu();
        Assert.False(news.IsKnown);
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnSquad(SquadType.ARMY_SNIPER, new(450, 640));
        GameLoop.RunSeconds(3);
        Assert.True(news.IsKnown);
    }

    /// <summary>A card says that squads can also become what is new.</summary>
    [Fact]
    public void A_new_squad_is_marked_in_the_menu_of_other_squads_too()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        var menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!;
        var news = new SceneObject("News").Add<NewMenuButton>();
        (news.button, news.squad) = (menus.deployQuickMenuManager.armyQuickMenuManager.actions[1], SquadType.ARMY_SNIPER);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        player.energy!.energy.total = player.energy.energy.current = 0; // to change costs nothing
        GameLoop.RunSeconds(0.1);
        menus.CheckSelectedObject(SceneObject.FindFirst<UnitDeployerScript>()!.Object, isDoubleTap: false);
        foreach (var kind in (SquadType[])[SquadType.ARMY_RANGER, SquadType.MECHA_BRAWLER, SquadType.ARMY_GUNNER])
        {
            var squad = player.SpawnSquad(kind, new(0, 330))!;
            GameLoop.RunSeconds(3);
            menus.CheckSelectedObject(squad.Object, isDoubleTap: true);
            GameLoop.RunSeconds(0.5);
            var buttons = new List<QuickMenuButtonBehaviour>();
            SceneObject.FindAll(buttons);
            buttons.RemoveAll(static button => !button.newPanel.ActiveInScene && !button.highlightSprite!.Object.ActiveInScene);
            string[] marked = kind == SquadType.MECHA_BRAWLER ? [] : ["ArmySniper"];
            Assert.Equal(marked, buttons.Select(static button => ((QuickMenuSquadSwapScript)button.Action).advancedSquadType));
            Assert.All(buttons, static button => Assert.True(button.newPanel.ActiveInScene && button.highlightSprite!.Object.ActiveInScene));
        }
    }

    /// <summary>Towers belong to no kind of squad, and neither do heroes.</summary>
    [Fact]
    public void A_new_tower_stays_marked_when_the_hero_lands()
    {
        Play("outpost");
        GameLoop.RunSeconds(1);
        var (player, menus) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!);
        var news = new SceneObject("News").Add<NewMenuButton>();
        news.button = menus.towerHolderQuickMenuManager.actions[0];
        GameLoop.RunSeconds(0.1);
        menus.CheckSelectedObject(SceneObject.FindFirst<TowerHolderScript>()!.Object, isDoubleTap: false);
        player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(4);
        player.DeployMainHero(new(450, 640));
        GameLoop.RunSeconds(4);
        Assert.False(news.IsKnown);
    }

    /// <summary>Its panels used to slide in twice.</summary>
    [Fact]
    public void The_HUD_comes_after_the_first_film_of_stage_16()
    {
        Play("Stage16");
        GameLoop.RunSeconds(1);
        Assert.True(WaitFor(10, static () =>
        {
            if (TriggerLogic.Current!.InCinematicMode) Assert.True(UniqueGameObjects.GetGameHud()!.IsHidden);
            return !TriggerLogic.Current.InCinematicMode;
        }));
        Assert.False(UniqueGameObjects.GetGameHud()!.IsHidden);
        GameLoop.RunSeconds(1);
        Assert.False(UniqueGameObjects.GetGameHud()!.IsHidden);
    }

    /// <summary>The first ship lands beside the machine.</summary>
    [Fact]
    public void A_Gaar_on_his_way_to_the_machine_turns_back_when_it_falls()
    {
        Play("Stage16");
        GameLoop.RunSeconds(6);
        var site = GameObjectExtensions.Find<TowerHolderScript>("GaarHolder2")!;
        var barracks = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).BuildTower(TowerType.GAAR_BARRACKS, site)!.Get<BarracksStructure>()!;
        GameLoop.RunSeconds(15);
        var walk = barracks.unitsGroups[0].units.Get(0)!.Get<NavMovementBehaviour>()!;
        Assert.True(WaitFor(10, IsSentFromHome));
        SceneObject.Find("Extractor")!.GetInChildren<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.False(IsSentFromHome());

        bool IsSentFromHome() => Vector2.Distance(walk.GetDestination(), site.Transform.Position.ToVector2()) > 200;
    }

    [Fact]
    public void What_a_stage_doesnt_allow_is_forbidden()
    {
        Play("outpost");
        GameLoop.RunSeconds(1);
        var own = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).actionsConfiguration!;
        var allowed = own.playerConfigData.TemplateActions.Where(own.IsEnabled).Select(static template => template.Name).ToList();
        Assert.Contains("TowerMinigun", allowed);
        Assert.DoesNotContain("GaarBarracksStructure", allowed); // it is neither a squad nor a common tower, so it belongs to no group of names
    }

    private static int Count()
    {
        var guns = new List<PowerTowerBaseScript>();
        SceneObject.FindAll(guns);
        return guns.Count;
    }
}
