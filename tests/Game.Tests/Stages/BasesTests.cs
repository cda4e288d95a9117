using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The refineries of both sides in a real stage.</summary>
public sealed class BasesTests : SceneTest
{
    private const string Home = "Checkpoint4", Theirs = "Checkpoint1";

    public BasesTests()
    {
        Play("Stage4");
        GameLoop.RunSeconds(5);
    }

    [Fact]
    public void Only_the_sign_at_the_base_that_is_hit_blinks()
    {
        var health = StructureAt(Home).Get<HealthBehaviour>()!;
        (health.Enabled, health.Invulnerable) = (true, false); // as if its tower had fallen, and the first film were over
        health.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(0.2);
        var signs = new List<MainRefineryAlertScript>();
        SceneObject.FindAll(signs);
        Assert.Equal(4, signs.Count);
        Assert.All(signs, static sign => Assert.Equal(sign.Transform.Parent!.Object.Name == Home, sign.container.ActiveSelf));
    }

    [Fact]
    public void A_banner_says_that_the_main_base_is_attacked_and_advice_waits()
    {
        var home = ((TriggerLogicCampaign)TriggerLogic.Current!).home!.GetStructure()!.Get<HealthBehaviour>()!;
        (home.Enabled, home.Invulnerable) = (true, false);
        Assert.True(BattleNotices.IsTimeForAdvice);
        home.doDamage(new DamageData { damage = 1 });
        Assert.False(BattleNotices.IsTimeForAdvice);
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        for (var end = Time.Now + 20; Time.Now < end && banner.titleText.Text != Localization.GetLocalizedString("NOTICE_HOME_ATTACKED_TITLE");) GameLoop.Run(10);
        Assert.Equal(Localization.GetLocalizedString("NOTICE_HOME_ATTACKED_TITLE"), banner.titleText.Text);
        GameLoop.RunSeconds(1); // then it takes clicks
        Assert.True(banner.link.arrow.ActiveSelf);
    }

    /// <summary>Otherwise an area effect could destroy the place where squads are deployed, and nothing would bring it back.</summary>
    [Fact]
    public void After_a_film_soldiers_can_be_hurt_again_but_not_the_platform_of_a_base()
    {
        var platform = SceneObject.FindFirst<ArmyDeployStructureScript>()!.Get<HealthBehaviour>()!;
        var soldier = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!.Get<HealthBehaviour>()!;
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        CinematicHelperMethods.MakePlayerVulnerable(Players.PLAYER_0);
        foreach (var health in (HealthBehaviour[])[platform, soldier]) health.doDamage(new DamageData { damage = 100_000 });
        Assert.Equal((true, false), (platform.IsAlive(), soldier.IsAlive()));
    }

    [Fact]
    public void New_squads_land_on_the_ground_even_if_it_ends_in_front_of_their_platform()
    {
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        platform.Transform.Place(new Vector3(40, -690, 0));
        var squad = platform.Get<PlayerActionsContainer>()!.GetAllActions().OfType<PlayerActionDeploySquad>().First();
        for (var i = 0; i < 3; i++)
        {
            var places = new PlayerActionParametersImpl();
            platform.PerformAction(squad, places);
            foreach (var place in (string[])[PlayerActionParameters.SpawnPosition, PlayerActionParameters.RallyPosition])
                Assert.True(SceneGround.Current.Contains(places.GetParameter<Vector2>(place), NavMeshAreaMasks.Walkable));
        }
    }

    /// <summary>Squads used to gather where the last platform from the pool had sent them.</summary>
    [Fact]
    public void A_new_platform_sends_squads_to_places_of_its_own()
    {
        var template = Assets.LoadTemplate("structures/deploy_platform")!;
        var platform = PoolManager.Spawn(template)!.Get<UnitDeployerScript>()!;
        var own = platform.rallyPoints.ToList();
        platform.SetRallyPoints([new Vector2(500, 0)]);
        PoolManager.ReturnToPoolOrDestroy(platform.Object);
        GameLoop.Run(2);
        Assert.Equal(platform, PoolManager.Spawn(template)!.Get<UnitDeployerScript>());
        Assert.Equal(own, platform.rallyPoints);
    }

    [Fact]
    public void A_stunned_refinery_of_the_enemy_collects_nothing()
    {
        var (stun, collector) = (StructureAt(Theirs).Get<StunActionScript>()!, StructureAt(Theirs).Get<EnergySourceCollectorScript>()!);
        stun.Stun();
        GameLoop.RunSeconds(0.2);
        Assert.Equal(0, collector.TotalEnergyCollectionAmount);
        stun.RemoveStun();
        GameLoop.RunSeconds(0.2);
        Assert.True(collector.TotalEnergyCollectionAmount > 0);
    }

    private static SceneObject StructureAt(string point) => SceneObject.Find(point)!.Get<CheckpointScript>()!.GetStructure()!;
}
