using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class SparasTests : HeroTest
{
    private const string Template = "heroes/sparas";

    [Theory]
    [InlineData("fellwright/hammergrub", 6, "Scrap Scrap Scrap Flask Scrap Scrap Net Scrap Scrap Flask Scrap Scrap Net")]
    [InlineData("fellwright/fellwing", 6, "Scrap Scrap Scrap Flask Scrap Scrap Scrap Scrap Scrap")] // the net waits for a target on the ground
    [InlineData("fellwright/hammergrub", 3, "Scrap Scrap Scrap Net Scrap Scrap Net")] // too few for a flask
    public void His_shots_have_an_order_and_each_life_starts_over(string enemy, int netShots, string expected)
    {
        GameSettings.currentGameSettings.SetValue("hero_sparas.special_net.netShotsToActivate", netShots);
        var hero = Bring(Template);
        Enemy(new Vector2(140, 0), enemy);
        var attack = hero.Get<HeroSparasRangeAttackBehaviour>()!;
        var shots = new List<string>();
        attack.EventProjectileFired.Add((shot, _, _) => shots.Add(shot.Name));
        var count = expected.Split(' ').Length;
        for (var i = 0; i < 60 && shots.Count < count; i++) GameLoop.RunSeconds(1);
        Assert.Equal(expected, string.Join(' ', shots.Take(count)));

        attack.OnConfiguration(GameSettings.currentGameSettings.GetConfiguration("hero_sparas"));
        shots.Clear();
        GameLoop.RunSeconds(5);
        Assert.Equal(["Scrap", "Scrap"], shots.Take(2));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("fellwright/hammergrub", true)]
    [InlineData("fellwright/fellwing", false)]
    public void A_flask_weakens_and_a_net_holds(string template, bool isOnGround)
    {
        Bring(Template);
        var enemy = Enemy(new Vector2(140, 0), template);
        var (wasWeak, wasHeld) = (false, false);
        for (var i = 0; i < 160; i++)
        {
            GameLoop.RunSeconds(.1);
            wasWeak |= enemy.Get<DamageModifierBehaviour>()!.damageMultiplier == .5f;
            wasHeld |= enemy.Get<ModifiersBehaviour>()!.GetModifier("HeroSparasNet") != null;
        }
        Assert.Equal((true, isOnGround), (wasWeak, wasHeld));
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_pet_turns_into_the_other_as_hurt_as_it_was_and_a_fallen_one_is_replaced()
    {
        Change("hero_sparas.special_invoke_minion.extraDamageToStunnedSpecialEnabled", true);
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        var dog = Pet(hero)!;
        Assert.Equal(("Not-a-dog", true), (dog.Name, dog.ActiveInScene));
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(150, 0), showFeedback: false);
        GameLoop.RunSeconds(4);
        Assert.InRange(Vector2.Distance(dog.Transform.Position.ToVector2(), hero.Transform.Position.ToVector2()), 10, 60); // it followed him
        dog.GetHealthComponent()!.SetFactor(.5f);
        SquadOf(dog).Get<SquadSelectScript>()!.Select();
        Invoke(hero, 0);
        GameLoop.RunSeconds(2);
        var rat = Pet(hero)!;
        Assert.True(SquadOf(rat).isSelected && UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(SquadOf(rat).Object));
        Assert.Equal(("Acid rat", true, .5f), (rat.Name, rat.ActiveInScene, MathF.Round(rat.GetHealthComponent()!.GetFactor(), 1)));
        Assert.False(dog.ActiveInScene);
        Assert.Equal((true, 1.5f), (rat.Get<ISparasMionionAttack>()!.SpecialExtraDmgEnabled, rat.Get<ISparasMionionAttack>()!.ExtraDmgMultiplier));

        rat.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(2.5);
        Assert.Null(Pet(hero));
        GameLoop.RunSeconds(2);
        Assert.Equal("Not-a-dog", Pet(hero)!.Name);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Changed_as_soon_as_it_comes_his_pet_is_the_only_one()
    {
        var hero = Bring(Template);
        for (var i = 0; i < 300 && Pet(hero) == null; i++) GameLoop.Run(1);
        Invoke(hero, 0);
        GameLoop.RunSeconds(3);
        Assert.Single(All<UnitSwapScript>(), static pet => pet.Object.ActiveInScene);
    }

    [Fact]
    public void A_pet_that_changes_on_its_way_stays_where_it_was_sent()
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        Invoke(hero, 0);
        GameLoop.RunSeconds(2);
        var goal = place + new Vector2(0, 260);
        SquadOf(Pet(hero)!).ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(1);
        Invoke(hero, 0);
        GameLoop.RunSeconds(12);
        Assert.Equal("Not-a-dog", Pet(hero)!.Name);
        Assert.InRange(Vector2.Distance(goal, Pet(hero)!.Transform.Position.ToVector2()), 0, 30);
    }

    /// <summary>Where he stops to shoot is no new order for it.</summary>
    [Fact]
    public void A_pet_that_was_sent_away_stays_there_while_he_fights()
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        var (enemy, squad, post) = (Enemy(new Vector2(330, 0)), player.GetMainHeroSquad()!, place + new Vector2(0, -220));
        squad.ChangeSquadPosition(enemy.Transform.Position.ToVector2(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy.Targetable);
        GameLoop.RunSeconds(0.3);
        SquadOf(Pet(hero)!).ChangeSquadPosition(post, showFeedback: false);
        GameLoop.RunSeconds(8);
        Assert.True(enemy.GetMissingHealth() > 0);
        Assert.InRange(Vector2.Distance(post, Pet(hero)!.Transform.Position.ToVector2()), 0, 30);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pet_that_is_sent_elsewhere_while_it_changes_goes_there(bool isHeroSentBefore)
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        SquadOf(Pet(hero)!).ChangeSquadPosition(place + new Vector2(0, 260), showFeedback: false);
        GameLoop.RunSeconds(1);
        Invoke(hero, 0);
        GameLoop.RunSeconds(0.3);
        if (isHeroSentBefore) player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(100, 0), showFeedback: false);
        GameLoop.RunSeconds(0.1);
        var goal = place + new Vector2(-200, 0);
        SquadOf(Pet(hero)!).ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(goal, Pet(hero)!.Transform.Position.ToVector2()), 0, 30);
    }

    [Fact]
    public void A_new_pet_that_appears_on_his_way_comes_along()
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(500, 0), showFeedback: false);
        GameLoop.RunSeconds(0.5);
        Pet(hero)!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(12);
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), Pet(hero)!.Transform.Position.ToVector2()), 10, 60);
    }

    [Fact]
    public void A_pet_that_changes_stays_selected_with_the_others()
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        var control = All<UnitMovementControllerTouchBehaviour>()[0];
        control.Select([player.GetMainHeroSquad()!, SquadOf(Pet(hero)!)]);
        for (var change = 0; change < 2; change++)
        {
            Invoke(hero, 0);
            GameLoop.RunSeconds(6);
            Assert.Equal([player.GetMainHeroSquad()!, SquadOf(Pet(hero)!)], control.GetSelection());
            Assert.True(SquadOf(Pet(hero)!).isSelected);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pet_that_is_stunned_on_its_way_still_comes_to_him(bool isRat)
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        if (isRat) Invoke(hero, 0);
        GameLoop.RunSeconds(2);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(300, 0), showFeedback: false);
        GameLoop.RunSeconds(1);
        var stun = Pet(hero)!.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.RunSeconds(0.2);
        stun.RemoveStun();
        GameLoop.RunSeconds(10);
        Assert.InRange(Vector2.Distance(hero.Transform.Position.ToVector2(), Pet(hero)!.Transform.Position.ToVector2()), 10, 60);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(200)]
    public void His_pet_is_not_on_the_press_beside_which_he_stands(float from)
    {
        var press = Assets.LoadTemplate("structures/trap_press")!.Instantiate().Get<PeripheralTrapPressScript>()!;
        press.Transform.Place((place + new Vector2(150, 0)).ToVector3());
        press.SetIdleTimes([30]);
        GameLoop.RunSeconds(0.2);
        var stop = place;
        place -= new Vector2(from, 0);
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        if (from > 0) player.GetMainHeroSquad()!.ChangeSquadPosition(stop, showFeedback: false);
        GameLoop.RunSeconds(from > 0 ? 6 : 1);
        Assert.InRange(Vector2.Distance(stop, hero.Transform.Position.ToVector2()), 0, 5);
        Assert.False(IsPetOnPress());
        Pet(hero)!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(6);
        Assert.False(IsPetOnPress());

        bool IsPetOnPress() => press.Strikes(Pet(hero)!.Transform.Position.ToVector2());
    }

    [Fact]
    public void His_pet_is_not_in_his_way()
    {
        Bring(Template);
        GameLoop.RunSeconds(2);
        var beside = place + new Vector2(20, 0);
        Assert.Equal(beside, RoomBesideSquads.Find(player.GetMainHeroSquad()!, beside));
    }

    [Theory]
    [InlineData("comes", "death")]
    [InlineData("comes", "recall")]
    [InlineData("changes", "death")]
    [InlineData("changes", "recall")]
    [InlineData("stands", "death")]
    public void No_pet_stays_without_him(string moment, string end)
    {
        var hero = Bring(Template);
        for (var i = 0; i < 300 && Pet(hero) == null; i++) GameLoop.Run(1);
        if (moment != "comes") GameLoop.RunSeconds(1);
        if (moment == "changes")
        {
            Invoke(hero, 0);
            GameLoop.RunSeconds(.3);
        }
        if (end == "death") hero.Kill();
        else player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(2);
        Assert.Empty(All<UnitSwapScript>());
        Assert.Empty(All<HeroSparasMinionSwapController>());
        Assert.Empty(All<HeroSparasSpawnMinionEffectScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Pets_hurt_who_is_stunned_more_once_they_can()
    {
        Change("hero_sparas.special_invoke_minion.extraDamageToStunnedSpecialEnabled", true);
        var hero = Bring(Template);
        hero.Get<HeroSparasRangeAttackBehaviour>()!.Enabled = false;
        GameLoop.RunSeconds(2);
        var enemy = Enemy(Pet(hero)!.Transform.Position.ToVector2() - place + new Vector2(25, 0));
        var blows = new List<float>();
        enemy.EventDamageReceived.Add((_, blow) => blows.Add(blow.damage));
        GameLoop.RunSeconds(3);
        var usual = blows[^1];
        ModifierUtils.AddModifier<BaseStunModifier>(enemy.Object, "test", static stun => stun.Configure(null, 100));
        GameLoop.RunSeconds(3);
        Assert.Equal(1.5f, blows[^1] / usual, .01f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_sheep_bounces_from_one_to_the_next_bursts_and_goes()
    {
        Change("hero_sparas.special_sheep.specialSheepStunEnabled", true);
        GameSettings.currentGameSettings.SetValue("hero_sparas.special_sheep.specialSheepStunChance", 100f);
        var hero = Bring(Template);
        hero.Get<HeroSparasRangeAttackBehaviour>()!.Enabled = false;
        hero.Get<HeroSparasSwapMinionPowerBehaviour>()!.Enabled = false;
        HealthBehaviour[] row = [Enemy(new Vector2(100, 0)), Enemy(new Vector2(165, 0)), Enemy(new Vector2(230, 0))];
        Invoke(hero, 1);
        GameLoop.RunSeconds(5);
        Assert.All(row, static enemy => Assert.True(enemy.currentHealth < enemy.initHealth));
        Assert.All(row, static enemy => Assert.Null(enemy.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.HeroSparasSheepStunModifier)));
        GameLoop.RunSeconds(12);
        Assert.Empty(All<HeroSparasSheepRicochetRangeAttackBehaviour>());
        Assert.Empty(All<HeroSparasSheepRicochetExplosion>());
        Assert.Empty(complaints);
    }

    /// <summary>Its last jump can be so long that it is back before that one has landed.</summary>
    [Fact]
    public void Nobody_is_still_stunned_when_his_sheep_is_back()
    {
        var hero = Bring(Template);
        hero.Get<HeroSparasRangeAttackBehaviour>()!.Enabled = false;
        hero.Get<HeroSparasSwapMinionPowerBehaviour>()!.Enabled = false;
        HealthBehaviour[] four = [Enemy(new Vector2(90, 0)), Enemy(new Vector2(180, 60)), Enemy(new Vector2(180, -60)), Enemy(new Vector2(250, 0))];
        Invoke(hero, 1);
        GameLoop.RunSeconds(5);
        Assert.All(four, static enemy => Assert.True(enemy.currentHealth < enemy.initHealth));
        Assert.All(four, static enemy => Assert.Null(enemy.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.HeroSparasSheepStunModifier)));
    }

    [Fact]
    public void A_sheep_whose_time_ends_in_the_air_takes_its_trail_along()
    {
        Change("hero_sparas.special_sheep.specialSheepOnDeathEnabled", true);
        var hero = Bring(Template);
        hero.Get<HeroSparasRangeAttackBehaviour>()!.Enabled = false;
        hero.Get<HeroSparasSwapMinionPowerBehaviour>()!.Enabled = false;
        var enemy = Enemy(new Vector2(150, 0));
        hero.Kill(); // only he can throw it
        for (var i = 0; i < 600 && All<HeroSparasSheepRicochetExplosion>().Count == 0; i++) GameLoop.Run(1);
        var sheep = Assert.Single(All<HeroSparasSheepRicochetRangeAttackBehaviour>());
        PoolManager.ReturnToPoolOrDestroy(sheep.Object);
        GameLoop.RunSeconds(3);
        Assert.Empty(All<HeroSparasSheepRicochetExplosion>());
        Assert.True(sheep.modelSprite.Alpha == 1 && sheep.Object.GetTargetable()!.CanReceiveModifier);
        Assert.True(enemy.currentHealth < enemy.initHealth);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_rat_spits_from_where_it_stands()
    {
        var hero = Bring(Template);
        GameLoop.RunSeconds(2);
        Invoke(hero, 0);
        GameLoop.RunSeconds(2);
        hero.Get<HeroSparasRangeAttackBehaviour>()!.Enabled = false;
        var rat = Pet(hero)!;
        var post = rat.Transform.Position.ToVector2();
        for (var i = 0; i < 10; i++)
        {
            var enemy = Enemy(new Vector2(200, 0));
            GameLoop.RunSeconds(3.1);
            Assert.True(enemy.currentHealth < enemy.initHealth);
            enemy.Kill();
            GameLoop.RunSeconds(3);
            Assert.InRange(Vector2.Distance(post, rat.Transform.Position.ToVector2()), 0, 30);
        }
    }

    private static SquadBehaviour SquadOf(SceneObject pet) => pet.Get<SquadMemberBehaviour>()!.squad!;

    private static SceneObject? Pet(HealthBehaviour hero) => hero.Get<HeroSparasSwapMinionPowerBehaviour>()!.Minion;
}
