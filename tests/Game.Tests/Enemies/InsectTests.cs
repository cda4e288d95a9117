using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Insects with their real templates and settings, and someone who doesn't get in their way.</summary>
public sealed class InsectTests : HeroTest
{
    [Fact]
    public void A_fellswarm_shares_its_damage_between_its_mouths()
    {
        var victim = Victim(new Vector2(30, 0));
        var swarm = Insect("fellwright/fellswarm", Vector2.Zero);
        var shots = 0;
        swarm.Get<RangeAttackBehaviour>()!.RaiseFireEvent.Add((_, _) => shots++);
        var blows = new List<float>();
        victim.EventPreProcessDamage.Add(blow => blows.Add(blow.damageData.damage));
        GameLoop.RunSeconds(2.5);
        Assert.Equal(3, shots);
        Assert.Equal(3, blows.Count);
        Assert.All(blows, static blow => Assert.InRange(blow, 10, 20));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_direbomber_hurts_everybody_whom_its_bomb_splashes()
    {
        HealthBehaviour[] crowd = [Victim(new Vector2(140, 0)), Victim(new Vector2(160, 10)), Victim(new Vector2(160, -10))];
        Insect("fellwright/direbomber", Vector2.Zero);
        GameLoop.RunSeconds(5);
        Assert.All(crowd, static victim => Assert.True(victim.currentHealth < victim.initHealth));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("army/recruit", "Blight")]
    [InlineData("fellwright/fellwing", "Blight cloud")]
    public void A_blight_mother_poisons_the_ground_or_those_who_fly(string victim, string area)
    {
        var target = Victim(new Vector2(120, 0), victim);
        Insect("fellwright/blight_mother", Vector2.Zero);
        var areas = new HashSet<string>();
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(0.05);
            areas.UnionWith(All<AreaEffectDamage>().Where(static a => a.Object.ActiveInScene).Select(static a => a.Object.Name));
        }
        Assert.Equal([area], areas);
        Assert.True(target.initHealth - target.currentHealth > 30);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_mindbane_dashes_unhurt_to_its_target_and_slams_all_around()
    {
        var (first, second) = (Victim(new Vector2(200, 0)), Victim(new Vector2(240, 20)));
        var mindbane = Insect("fellwright/mindbane", Vector2.Zero);
        var dash = BeginDash(mindbane);
        GameLoop.RunSeconds(0.4);
        var health = mindbane.Get<HealthBehaviour>()!;
        health.doDamage(new DamageData { damage = 100 });
        Assert.Equal(health.initHealth, health.currentHealth);

        GameLoop.RunSeconds(1);
        Assert.False(dash.IsDashing);
        Assert.False(health.invulnerable);
        Assert.InRange(Vector2.Distance(mindbane.Transform.Position.ToVector2(), first.Transform.Position.ToVector2()), 25, 65);
        GameLoop.RunSeconds(1.5);
        Assert.All(new[] { first, second }, static victim => Assert.True(victim.currentHealth < victim.initHealth));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(0.1, false)]
    [InlineData(0.5, false)]
    [InlineData(0.5, true)]
    public void A_broken_dash_leaves_the_mindbane_where_it_is_and_able_to_dash_again(double after, bool isPooled)
    {
        Victim(new Vector2(200, 0));
        var mindbane = Insect("fellwright/mindbane", Vector2.Zero);
        var dash = BeginDash(mindbane);
        GameLoop.RunSeconds(after);
        Assert.True(dash.IsDashing);
        if (isPooled)
        {
            PoolManager.ReturnToPoolOrDestroy(mindbane);
            GameLoop.RunSeconds(0.2);
            Assert.Equal(mindbane, Insect("fellwright/mindbane", Vector2.Zero));
        }
        else mindbane.Get<StunActionScript>()!.Stun();
        GameLoop.RunSeconds(0.1);
        var stop = mindbane.Transform.Position.ToVector2();
        Assert.False(dash.IsDashing);
        Assert.False(mindbane.Get<HealthBehaviour>()!.invulnerable);
        if (!isPooled)
        {
            GameLoop.RunSeconds(1);
            Assert.Equal(stop, mindbane.Transform.Position.ToVector2());
            mindbane.Get<StunActionScript>()!.RemoveStun();
            GameLoop.RunSeconds(0.2);
        }
        BeginDash(mindbane);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(100, 40)]
    [InlineData(10, 10)]
    public void An_ether_leech_drinks_what_there_is_and_is_explained_once(float energy, float drunk)
    {
        var explained = new List<string?>();
        UniqueGameObjects.GetWorld()!.EventEntityPuzzles.Add(one => explained.Add(one.notificationId));
        var leech = Leech(energy);
        GameLoop.RunSeconds(3.5);
        Assert.Equal(["etherleech"], explained);
        Assert.Equal(energy - drunk, player.energy!.GetCurrentEnergy(), 3f);
        Assert.False(leech.isActive);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_shoots_the_leech_keeps_the_rest()
    {
        var leech = Leech(100);
        GameLoop.RunSeconds(0.8);
        leech.Get<HealthBehaviour>()!.Kill();
        var left = player.energy!.GetCurrentEnergy();
        Assert.InRange(left, 70, 95);
        GameLoop.RunSeconds(3);
        Assert.Equal(left, player.energy.GetCurrentEnergy());
        Assert.False(leech.rayTracker!.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Only_a_leech_that_somebody_defeats_counts_for_the_award()
    {
        var award = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_ETHERLEECHS_BEFORE_DRAIN_YOU)!;
        var before = award.Current;
        Leech(100).Get<HealthBehaviour>()!.ForceKill();
        Assert.Equal(before, award.Current);
        Leech(100).Get<HealthBehaviour>()!.Kill();
        Assert.Equal(before + 1, award.Current);
    }

    [Fact]
    public void A_leech_without_crystals_ends_its_draught_too()
    {
        var leech = Leech(100);
        leech.crystalSpriteNames.Clear();
        GameLoop.RunSeconds(3);
        Assert.False(leech.isActive);
        Assert.Equal(60, player.energy!.GetCurrentEnergy(), 3f);
    }

    /// <summary>Out of the picture it would be drawn with stiff wings.</summary>
    [Theory]
    [InlineData(50, true)]
    [InlineData(120, false)]
    public void A_flyer_is_on_the_screen_as_long_as_its_body_is(float below, bool isOnScreen)
    {
        var view = UniqueGameObjects.GetWorldCamera()!.View;
        place = new Vector2(view.Center.X, view.Center.Y);
        player.SpawnSquad(SquadType.ARMY_RANGER, place - new Vector2(0, view.Size.Y / 2 - 40)); // sees it
        GameLoop.RunSeconds(3);
        var flyer = Insect("fellwright/fellwing", new Vector2(0, -view.Size.Y / 2 - below));
        flyer.Get<ActionsBehaviour>()!.Enabled = false;
        GameLoop.RunSeconds(0.2);
        Assert.Equal(isOnScreen, flyer.Get<TargetableBehaviour>()!.IsOnScreen);
    }

    [Fact]
    public void A_floater_stays_around_its_place_and_darts_off_when_it_is_hurt()
    {
        var floater = Insect("fellwright/floater", Vector2.Zero);
        GameLoop.RunSeconds(0.1);
        var health = floater.Get<HealthBehaviour>()!;
        Assert.Equal(MovementSpaceType.Air, health.Targetable!.movementSpaceType);
        for (var i = 0; i < 3; i++)
        {
            var before = floater.Transform.Position.ToVector2();
            health.doDamage(new DamageData { damage = 1 });
            GameLoop.RunSeconds(0.2);
            Assert.NotEqual(before, floater.Transform.Position.ToVector2());
            GameLoop.RunSeconds(2.5);
            Assert.Equal(25, Vector2.Distance(place, floater.Transform.Position.ToVector2()), 2f);
        }
        health.Kill();
        GameLoop.RunSeconds(0.3);
        Assert.True(floater.ActiveInScene); // its clip has begun
        GameLoop.RunSeconds(3.7);
        Assert.False(floater.ActiveInScene);
        Assert.Empty(complaints);
    }

    private static FellwrightMindbaneDashBehaviour BeginDash(SceneObject mindbane)
    {
        var dash = mindbane.Get<FellwrightMindbaneDashBehaviour>()!;
        dash.cooldown.Fill();
        for (var i = 0; i < 40 && !dash.IsDashing; i++) GameLoop.RunSeconds(0.05);
        Assert.True(dash.IsDashing);
        return dash;
    }

    /// <summary>Next to the refinery of the player, who earns nothing meanwhile.</summary>
    private FellwrightEtherLeechStealEnergySpecialScript Leech(float energy)
    {
        var refinery = All<Quellmarch.Structures.EnergyCollectorFeedbackScript>()[0];
        foreach (var collector in All<Component>().OfType<Quellmarch.Structures.EnergyCollector>()) ((Component)collector).Enabled = false;
        place = refinery.Transform.Position.ToVector2();
        player.HasEnergy(0);
        player.energy!.SetCurrentEnergy(energy);
        return Insect("fellwright/ether_leech", new Vector2(100, 0)).Get<FellwrightEtherLeechStealEnergySpecialScript>()!;
    }

    private SceneObject Insect(string template, Vector2 from)
    {
        var insect = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        insect.Transform.Place((place + from).ToVector3());
        return insect;
    }

    private HealthBehaviour Victim(Vector2 from, string template = "army/recruit")
    {
        var victim = Enemy(from, template);
        victim.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_0);
        return victim;
    }
}
