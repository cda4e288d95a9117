using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Heroes;

/// <summary>In whatever order he is deployed, called home and killed, he can always be brought back.</summary>
public sealed class HeroLifeTests : SceneTest
{
    [Fact]
    public void Only_useless_selections_annoy_him()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        var award = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_ANNOY_A_HERO)!;
        for (var i = 0; i < 20; i++)
        {
            squad.ChangeSquadPosition(new Vector2(700 + 10 * i, 500), showFeedback: true);
            squad.SelectSquad(); // an order leaves him selected
        }
        Assert.Equal(0, award.Current);
        for (var click = 0; click < 7; click++)
        {
            squad.SelectSquad();
            squad.SelectSquad(); // one click can do this several times
            GameLoop.RunSeconds(3);
        }
        Assert.Equal(0, award.Current); // he is never in a hurry
        for (var click = 0; click < 7; click++)
        {
            squad.SelectSquad();
            GameLoop.Run(1);
        }
        Assert.Equal(1, award.Current);
    }

    [Fact]
    public void Others_hear_when_he_joins_the_battle_and_when_he_is_selected()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var (player, heard) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, new List<HeroSquadBehaviour?>());
        player.EventMainHeroSpawned.Add(heard.Add);
        var squad = player.SpawnMainHeroSquad(new Vector2(700, 500), Assets.LoadTemplate("heroes/marine")!)!;
        squad.EventHeroSelected.Add(heard.Add);
        squad.SelectHero(justHighlight: true);
        Assert.Equal([squad, squad], heard);
    }

    /// <summary>Otherwise the place of his death stays visible until his body lies there.</summary>
    [Fact]
    public void Crushed_he_sees_nothing_anymore()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!;
        hero.GetHealthComponent()!.doDamage(new DamageData { damage = 1e6f, disableAnimation = true });
        GameLoop.RunSeconds(0.1);
        Assert.False(hero.GetInChildren<UnitVisionScript>(includeInactive: true)!.Enabled);
    }

    /// <summary>These leave with him, and the battle would be lost.</summary>
    [Theory]
    [InlineData("heroes/dr_dirad")]
    [InlineData("heroes/sparas")]
    public void With_only_his_drones_or_his_pet_beside_him_he_can_not_go_home(string template)
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var (player, world) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, UniqueGameObjects.GetWorld()!);
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0).ToList()) unit.Object.Destroy();
        var hero = player.SpawnMainHeroSquad(new Vector2(700, 500), Assets.LoadTemplate(template)!)!;
        UniqueGameObjects.GetMainHeroPortrait()!.SetHeroSquad(player, hero, Utils.GetTestHeroData()!);
        GameLoop.RunSeconds(6);
        Assert.Equal(2, world.GetPlayerUnits(Players.PLAYER_0).Count(static unit => unit.health != null));
        var nobodyLeft = new AllUnitLostDefeatCondition(static () => { }, buildingsCount: false);
        nobodyLeft.Check(null!);
        Assert.False(hero.Permissions.MayGoHome);
        player.SpawnSquad(SquadType.ARMY_RANGER, hero.rallyPoint);
        GameLoop.RunSeconds(3);
        nobodyLeft.Check(null!);
        Assert.True(hero.Permissions.MayGoHome);
    }

    [Fact]
    public void Others_can_stand_where_he_has_fallen()
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var hero = player.GetMainHeroSquad()!;
        var place = hero.rallyPoint;
        var rangers = player.SpawnSquad(SquadType.ARMY_RANGER, place + new Vector2(150, 0))!;
        GameLoop.RunSeconds(2);
        Assert.NotEqual(place, RoomBesideSquads.Find(rangers, place));
        hero.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(place, RoomBesideSquads.Find(rangers, place));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void He_survives_any_order_of_events(int seed)
    {
        Play("heroes");
        GameLoop.RunSeconds(1);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.GetMainHeroSquad()!;
        var hero = squad.GetHeroUnit()!;
        var (health, random) = (hero.GetHealthComponent()!, new Random(seed));
        for (var i = 0; i < 200; i++)
        {
            switch (random.Next(4))
            {
                case 0: player.DeployMainHero(new Vector2(random.Next(500, 1000), random.Next(400, 700))); break;
                case 1 when squad.CanRecall(): squad.Recall(); break;
                case 2: health.Kill(); break;
                case 3: hero.Get<RespawnActionScript>()!.FillRespawn(); break;
            }
            GameLoop.RunSeconds(random.NextDouble() * 2);
        }

        GameLoop.RunSeconds(25);
        player.DeployMainHero(new Vector2(700, 500));
        GameLoop.RunSeconds(3);
        var sprite = hero.GetInChildren<Sprite>()!;
        Assert.Equal((true, true, true, 1), (health.IsAlive(), health.IsActiveAndEnabled, squad.targetable!.Enabled, sprite.Alpha));
        Assert.Equal((true, true, true), (hero.GetTargetable()!.IsTargetable(), hero.GetTargetable()!.IsSelectable(), squad.CanBeTouched()));
        squad.ChangeSquadPosition(new Vector2(800, 500), showFeedback: false);
        GameLoop.RunSeconds(4);
        Assert.InRange(hero.Transform.Position.X, 790, 810);
        health.Kill();
        Assert.False(hero.GetTargetable()!.IsSelectable());
        Assert.Empty(complaints);
    }
}
