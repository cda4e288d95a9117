using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class GunslingerTests() : HeroTest("heroes")
{
    private const string Settings = "hero_gunslinger.";

    private static readonly string[] mixtures =
    [
        ModifierIdentifiers.HeroGunslingerColdModifier, ModifierIdentifiers.HeroGunslingerAcidModifier, ModifierIdentifiers.HeroGunslingerFlashModifier
    ];

    [Fact]
    public void He_shoots_at_who_is_behind_him_while_he_runs_and_faster_so_if_upgraded()
    {
        var usual = ShotsUnderWay();
        Change(Settings + "special_stats.specialMoveShootEnabled", true);
        var upgraded = ShotsUnderWay();
        Assert.True(usual >= 4 && upgraded > usual, $"{usual} and {upgraded} shots");
        Assert.Empty(complaints);
    }

    [Fact]
    public void Power_shots_throw_back_stun_and_crush_armor_further_with_each_hit()
    {
        Change(Settings + "special_shots.reduceArmorSpecialEnabled", true);
        Change(Settings + "special_shots.specialStunEnabled", true);
        var hero = Bring("heroes/gunslinger");
        var enemy = Enemy(new Vector2(120, 0));
        var armour = enemy.Get<ArmorBehaviour>()!;
        var (before, place) = (armour.armor.value, enemy.Transform.Position.X);
        Invoke(hero, 1);
        var hits = 0;
        enemy.EventDamageReceived.Add((_, _) => hits++);
        GameLoop.RunSeconds(2);
        Assert.True(hits > 2);
        Assert.Equal(before - 2 * hits, armour.armor.value, 3);
        Assert.InRange(enemy.Transform.Position.X, place + 5 * hits, place + 10 * hits);
        Assert.NotNull(enemy.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.HeroGunslingerSpecialStunModifier));
        GameLoop.RunSeconds(9);
        Assert.Equal(1, hero.Get<DamageModifierBehaviour>()!.damageMultiplier);
        Assert.False(hero.Get<HeroGunslingerRangeAttack>()!.HasMegaPower());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void His_bottle_sets_the_ground_on_fire_and_learns_to_spread(bool upgraded)
    {
        Change(Settings + "special_molotov.molotov.special1Enabled", upgraded);
        Change(Settings + "special_molotov.molotov.special2Enabled", upgraded);
        var hero = Bring("heroes/gunslinger");
        hero.Get<HeroGunslingerRangeAttack>()!.Enabled = false;
        var target = Enemy(new Vector2(150, 0));
        var beside = Enemy(new Vector2(150 + 85, 0)); // out of reach until the fire has grown
        Invoke(hero, 0);
        GameLoop.RunSeconds(1.2);
        Assert.Equal(upgraded ? 1 : 0, mixtures.Count(name => target.Get<ModifiersBehaviour>()!.GetModifier(name) != null));
        GameLoop.RunSeconds(0.4);
        Assert.True(target.currentHealth < target.initHealth);
        Assert.Equal(beside.initHealth, beside.currentHealth);
        GameLoop.RunSeconds(4.5);
        Assert.Equal(upgraded, beside.currentHealth < beside.initHealth);
        GameLoop.RunSeconds(4);
        Assert.DoesNotContain(All<AreaEffectDamage>(), static fire => fire.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void If_nobody_is_in_reach_his_bottle_burns_beside_him()
    {
        var hero = Bring("heroes/gunslinger");
        Enemy(new Vector2(800, 0));
        Invoke(hero, 0);
        GameLoop.RunSeconds(1.5);
        var fire = Assert.Single(All<AreaEffectDamage>(), static fire => fire.Object.ActiveInScene);
        Assert.Equal(80, Vector2.Distance(fire.Transform.Position.ToVector2(), hero.Transform.Position.ToVector2()) , 25f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_blow_makes_him_dash_away_and_come_back_and_does_nothing()
    {
        var hero = Bring("heroes/gunslinger");
        var enemy = Enemy(new Vector2(40, 0));
        ReadyToDodge(hero);
        Hit(hero, 500, enemy);
        Hit(hero, 100, enemy); // one at a time
        GameLoop.RunSeconds(0.4);
        Assert.Equal(hero.initHealth - 100, hero.currentHealth, 1f);
        Assert.InRange(hero.Transform.Position.X, place.X - 56, place.X - 50);
        GameLoop.RunSeconds(1);
        Assert.Equal(place.X, hero.Transform.Position.X, 3f);
        Assert.True(hero.Get<ModifiersBehaviour>()!.CanReceiveModifier);
        Assert.Empty(complaints);
    }

    /// <summary>For example where he has met an enemy.</summary>
    [Fact]
    public void Stopped_on_his_way_he_comes_back_there_and_does_not_go_on_to_the_old_goal()
    {
        var hero = Bring("heroes/gunslinger");
        var squad = player.GetMainHeroSquad()!;
        squad.ChangeSquadPosition(place + new Vector2(200, 0), showFeedback: false);
        GameLoop.RunSeconds(0.4);
        Invoke(hero, 0);
        GameLoop.RunSeconds(1.5);
        squad.HoldPosition();
        var here = hero.Transform.Position.X;
        ReadyToDodge(hero);
        Hit(hero, 100, Enemy(new Vector2(here - place.X + 40, 0)));
        GameLoop.RunSeconds(0.4);
        Assert.NotEqual(here, hero.Transform.Position.X, 30f);
        GameLoop.RunSeconds(3.5);
        Assert.Equal(here, hero.Transform.Position.X, 10f);
    }

    [Fact]
    public void Told_to_stay_while_he_dodges_he_does_not_run_on()
    {
        var hero = Bring("heroes/gunslinger");
        var squad = player.GetMainHeroSquad()!;
        squad.ChangeSquadPosition(place + new Vector2(300, 0), showFeedback: false);
        GameLoop.RunSeconds(0.4);
        ReadyToDodge(hero);
        Hit(hero, 100, Enemy(new Vector2(100, 60)));
        GameLoop.RunSeconds(0.1);
        Assert.True(hero.Get<HeroGunslingerDodgeBehaviour>()!.IsDashing);
        var here = hero.Transform.Position.ToVector2();
        squad.HoldPosition();
        GameLoop.RunSeconds(3);
        Assert.InRange(Vector2.Distance(here, hero.Transform.Position.ToVector2()), 0, 60);
    }

    /// <summary>The straight way back ends at a rock, but there is a way next to it.</summary>
    [Fact]
    public void Before_a_rock_he_finds_a_way_around()
    {
        place = new Vector2(600, 740);
        var hero = Bring("heroes/gunslinger");
        var enemy = Enemy(new Vector2(0, -40));
        ReadyToDodge(hero);
        Hit(hero, 500, enemy);
        GameLoop.RunSeconds(0.4);
        Assert.Equal(hero.initHealth, hero.currentHealth);
        Assert.True(Vector2.Distance(place, hero.Transform.Position.ToVector2()) > 30);
    }

    [Theory]
    [InlineData("stun")]
    [InlineData("recall")]
    [InlineData("death")]
    public void Interrupted_in_the_middle_of_anything_he_is_whole_again(string interruption)
    {
        var hero = Bring("heroes/gunslinger");
        var squad = player.GetMainHeroSquad()!;
        var enemy = Enemy(new Vector2(60, 0));
        foreach (var dodges in new[] { false, true })
        {
            if (dodges)
            {
                ReadyToDodge(hero);
                Hit(hero, 100, enemy);
            }
            else Invoke(hero, 0);
            GameLoop.RunSeconds(0.2);
            switch (interruption)
            {
                case "stun":
                    hero.Get<StunActionScript>()!.Stun();
                    GameLoop.RunSeconds(0.5);
                    hero.Get<StunActionScript>()!.RemoveStun();
                    break;
                case "recall": squad.Recall(); break;
                default: hero.Kill(); break;
            }
            GameLoop.RunSeconds(4);
            if (interruption == "stun") continue;
            hero.Get<RespawnActionScript>()!.FillRespawn();
            GameLoop.Run(3);
            player.DeployMainHero(place);
            GameLoop.RunSeconds(3);
        }

        var (body, legs) = (hero.Object.Child("Model")!.Get<Sprite>()!, hero.Object.Child("Legs")!.Get<Sprite>()!);
        Assert.Equal((true, true, 1f, 1f), (body.Visible, legs.Visible, body.Alpha, legs.Alpha));
        Assert.True(hero.Get<ModifiersBehaviour>()!.CanReceiveModifier && hero.IsActiveAndEnabled && hero.IsAlive());
        Assert.IsNotType<InvokeHeroPowerScript>(hero.Get<ActionsBehaviour>()!.RunningAction);
        var health = enemy.currentHealth;
        GameLoop.RunSeconds(2);
        Assert.True(enemy.currentHealth < health);
        Assert.Empty(complaints);
    }

    private static void ReadyToDodge(HealthBehaviour hero) => hero.Get<HeroGunslingerDodgeBehaviour>()!.SetReady(true);

    /// <summary>The shots within a few seconds of running away from his target.</summary>
    private int ShotsUnderWay()
    {
        var hero = Bring("heroes/gunslinger");
        hero.Get<HeroGunslingerDodgeBehaviour>()!.dodgeEnabled = false;
        var enemy = Enemy(new Vector2(-20, 0));
        GameLoop.RunSeconds(1);
        var shots = 0;
        enemy.EventDamageReceived.Add((_, _) => shots++);
        player.GetMainHeroSquad()!.ChangeSquadPosition(place + new Vector2(200, 0), showFeedback: false);
        GameLoop.RunSeconds(1.9);
        Assert.True(hero.Get<NavMovementBehaviour>()!.IsMoving());
        enemy.Object.Destroy();
        return shots;
    }
}
