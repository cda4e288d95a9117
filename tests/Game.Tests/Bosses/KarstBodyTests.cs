using Quellmarch.Developer;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>When Karst's and his portal's views report back, with their real figures.</summary>
public sealed class KarstBodyTests : HeroTest
{
    private readonly List<string> heard = [];
    private readonly RaadBossModel boss;
    private readonly RaadBossPortalModel portal;
    private readonly RaadBossExoSkeletonModel figure;

    public KarstBodyTests() : base("karst_figure")
    {
        boss = All<RaadBossModelImpl>()[0];
        portal = All<RaadBossPortalModelImpl>()[0];
        figure = All<RaadBossExoSkeletonModel>()[0];
        boss.Configure(1);
    }

    [Fact]
    public void Before_he_comes_he_hears_nothing()
    {
        boss.Hit(Say("hit"));
        boss.Death(Say("dead"));
        boss.CastPower(Say("cast"), Say("cast over"), RaadBossPowerType.ROCK, RaadBossPowerPosition.LEFT, 1);
        GameLoop.RunSeconds(3);
        Assert.Empty(heard);
        Assert.Equal("Dead", figure.body.AnimationName);
    }

    [Fact]
    public void His_death_is_a_blow_and_then_he_sinks()
    {
        Come();
        boss.Death(Say("dead"));
        boss.Death(Say("dead again"));
        GameLoop.RunSeconds(0.5);
        Assert.Equal(("Charge_Damage", "Charge_damage"), (figure.body.AnimationName, figure.leftHand.AnimationName));
        Assert.True(WaitFor(2, () => figure.body.AnimationName == "Death"));
        Assert.Empty(heard);
        Assert.True(WaitFor(7, () => heard.Count > 0));
        Assert.Equal(["dead"], heard);
        Assert.Equal(0, figure.shadow.Alpha);

        boss.Respawn(Say("respawned"));
        Assert.True(WaitFor(5, () => heard.Count > 1));
        Assert.Equal("Idle", figure.head.AnimationName);
        Assert.Empty(complaints);
    }

    [Fact]
    public void If_he_dies_while_he_calls_charges_he_calls_no_more()
    {
        Come();
        boss.CastPower(Say("cast"), Say("cast over"), RaadBossPowerType.LASERS, RaadBossPowerPosition.RIGHT, 1);
        GameLoop.RunSeconds(1);
        boss.Death(Say("dead"));
        GameLoop.RunSeconds(8);
        Assert.Equal(["dead"], heard);
        Assert.Equal(("Dead", "Dead"), (figure.leftHand.AnimationName, figure.rightHand.AnimationName));
    }

    [Fact]
    public void His_last_death_is_seen_though_his_unit_is_gone()
    {
        boss.Object.SetActive(false);
        boss.PlayFinalDeath();
        Assert.True(WaitFor(5, () => figure.deathEffect.Object.ActiveSelf));
        Assert.True(WaitFor(5, () => figure.head.AnimationName == "Death_final_loop" && figure.rightHand.AnimationName == "Death_final_end"));
        GameLoop.RunSeconds(3);
        Assert.False(figure.deathEffect.Object.ActiveSelf);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_fires_for_so_long_and_rests()
    {
        Come();
        boss.CastPower(Say("cast"), Say("cast over"), RaadBossPowerType.FIRE, RaadBossPowerPosition.LEFT, 1);
        Assert.True(WaitFor(3, () => heard.Count == 2));
        Assert.Equal(("Fire_charge_loop", "Idle"), (figure.leftHand.AnimationName, figure.rightHand.AnimationName));
        var start = Time.Now;
        boss.FirePower(Say("fire"), Say("fire over"), RaadBossPowerType.FIRE, RaadBossPowerPosition.LEFT, 2);
        Assert.Equal(["cast", "cast over", "fire"], heard);
        Assert.True(WaitFor(4, () => figure.leftHand.AnimationName == "Fire_charge_end"));
        Assert.InRange(Time.Now - start, 2.25, 2.45);
        Assert.True(WaitFor(4, () => figure.leftHand.AnimationName == "Idle"));
        start = Time.Now;
        Assert.True(WaitFor(2, () => heard.Count == 4));
        Assert.InRange(Time.Now - start, 0.9, 1.1);
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_a_blow_he_can_still_fire_what_is_ripe()
    {
        Come();
        boss.CastPower(Say("cast"), Say("cast over"), RaadBossPowerType.ROCK, RaadBossPowerPosition.LEFT, 1);
        Assert.True(WaitFor(3, () => heard.Count == 2));
        boss.Hit(Say("hit"));
        Assert.Equal(("Rock_charge_interrupt", "Charge_damage"), (figure.leftHand.AnimationName, figure.rightHand.AnimationName));
        Assert.True(WaitFor(3, () => heard.Count == 3));
        boss.FirePower(Say("fire"), Say("fire over"), RaadBossPowerType.ROCK, RaadBossPowerPosition.LEFT, 1);
        Assert.Equal("Rock_charge_shoot_loop", figure.leftHand.AnimationName);
        Assert.True(WaitFor(6, () => heard.Count == 5));
        Assert.Equal(["cast", "cast over", "hit", "fire", "fire over"], heard);
    }

    [Theory]
    [InlineData(RaadBossPowerType.LASERS)]
    [InlineData(RaadBossPowerType.QUANTUM)]
    [InlineData(RaadBossPowerType.QUANTUMDYNAMIC)]
    public void Each_power_tells_each_of_its_moments_once(RaadBossPowerType type)
    {
        Come();
        boss.CastPower(Say("cast"), Say("cast over"), type, RaadBossPowerPosition.OTHER, 1);
        GameLoop.RunSeconds(5);
        boss.FirePower(Say("fire"), Say("fire over"), type, RaadBossPowerPosition.OTHER, 1);
        GameLoop.RunSeconds(5);
        Assert.Equal(["cast", "cast over", "fire", "fire over"], heard);
    }

    [Fact]
    public void The_portal_answers_when_its_warning_is_over_and_at_once_if_it_has_warned()
    {
        portal.Spawn(Say("come"));
        Assert.True(WaitFor(10, () => figure.portal.AnimationName == "Portal_alert"));
        Assert.Empty(heard);
        Assert.True(WaitFor(3, () => heard.Count == 1));
        portal.Alert();
        GameLoop.RunSeconds(4);
        portal.Spawn(Say("come again"));
        Assert.Equal(["come", "come again"], heard);
        Assert.Equal("Portal_idle", figure.portal.AnimationName);
    }

    [Fact]
    public void The_plain_views_answer_too()
    {
        RaadBossModel plain = All<RaadBossModelTest>()[0];
        All<RaadBossPortalModelTest>()[0].Spawn(Say("come"));
        plain.Spawn(Say("spawned"));
        GameLoop.RunSeconds(1);
        plain.FireSpark(Say("spark"), Say("spark over"));
        GameLoop.RunSeconds(1);
        plain.Hit(Say("hit"));
        GameLoop.RunSeconds(1);
        plain.Death(Say("dead"));
        GameLoop.RunSeconds(1);
        Assert.Equal(["come", "spawned", "spark", "spark over", "hit", "dead"], heard);
    }

    private Action Say(string word) => () => heard.Add(word);

    private void Come()
    {
        boss.Spawn(static () => { });
        Assert.True(WaitFor(5, () => figure.body.AnimationName == "Idle"));
    }
}
