using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Karst calls rocks, then fires, then orbs that move on their own, and only the test breaks them.</summary>
public sealed class KarstChargesTests : HeroTest
{
    private readonly RaadBossPowersActionBehaviour powers;
    private readonly RaadBossPowersController controller;
    private readonly HealthBehaviour boss;
    private readonly List<RaadBossPowerBaseScript> fired = [];

    public KarstChargesTests() : base("karst_charges")
    {
        powers = All<RaadBossPowersActionBehaviour>()[0];
        controller = powers.powersController;
        boss = powers.Get<HealthBehaviour>()!;
        foreach (var charge in All<RaadBossPowerBaseScript>()) charge.EventFireCompleted.Add(fired.Add);
    }

    [Fact]
    public void He_calls_a_power_lets_it_ripen_fires_it_and_rests_before_the_next()
    {
        WaitForCharges();
        var rocks = controller.powerGroups[0].GetPowers();
        Assert.Equal(3, controller.powerGroups[0].LoadingCount);
        Assert.All(rocks, static rock => Assert.True(rock.view!.Object.ActiveSelf));
        Assert.True(WaitFor(12, () => fired.Count > 0));
        Assert.Equal(rocks, fired);
        Assert.All(rocks, static rock => Assert.False(rock.view!.Object.ActiveSelf || rock.Get<TargetableBehaviour>()!.IsTargetable()));
        Assert.Equal(RaadBossPowersActionBehaviour.State.FIRING, powers.CurrentState);
        Assert.False(controller.IsLoadingPowers());

        Assert.True(WaitFor(5, () => powers.CurrentState == RaadBossPowersActionBehaviour.State.IDLE));
        GameLoop.RunSeconds(4.5);
        Assert.Equal(RaadBossPowersActionBehaviour.State.IDLE, powers.CurrentState);
        WaitForCharges();
        Assert.Equal(2, controller.powerGroups[1].LoadingCount);
        Assert.Equal(boss.initHealth, boss.currentHealth);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Each_blow_that_breaks_charges_hurts_him_and_only_the_rest_is_fired()
    {
        WaitForCharges();
        var rocks = controller.powerGroups[0].GetPowers();
        Break(rocks[0]);
        Assert.True(WaitFor(3, () => boss.currentHealth < boss.initHealth));
        Assert.Equal(boss.initHealth - 10_000, boss.currentHealth);
        Assert.True(WaitFor(12, () => fired.Count > 0));
        Assert.Equal([rocks[1], rocks[2]], fired);
    }

    [Fact]
    public void When_all_are_broken_he_fires_nothing_and_rests()
    {
        boss.initHealth = boss.currentHealth = 100_000;
        WaitForCharges();
        foreach (var rock in controller.powerGroups[0].GetPowers()) Break(rock);
        Assert.True(WaitFor(5, () => powers.CurrentState == RaadBossPowersActionBehaviour.State.IDLE));
        Assert.Equal(90_000, boss.currentHealth);
        WaitForCharges();
        Assert.Equal(2, controller.powerGroups[1].LoadingCount);
        Assert.Empty(fired);
    }

    [Fact]
    public void His_death_ends_his_charges_and_he_starts_over()
    {
        WaitForCharges();
        boss.Kill();
        Assert.All(All<RaadBossPowerBaseScript>(), static charge => Assert.False(charge.view!.Object.ActiveSelf || charge.Get<TargetableBehaviour>()!.Enabled));
        GameLoop.RunSeconds(4);
        Assert.Equal(RaadBossPowersActionBehaviour.State.INACTIVE, powers.CurrentState);
        Assert.Empty(fired);
        WaitForCharges(20);
        Assert.Equal(3, controller.powerGroups[0].LoadingCount);
    }

    [Fact]
    public void Orbs_go_without_him_and_do_not_wake_him()
    {
        controller.powerGroups = [controller.powerGroups[2]];
        WaitForCharges();
        var orbs = controller.powerGroups[0].GetPowers();
        boss.Kill();
        Break(orbs[0]);
        Assert.Equal(RaadBossPowersActionBehaviour.State.INACTIVE, powers.CurrentState);
        Assert.True(WaitFor(11, () => fired.Count > 0));
        Assert.Equal([orbs[1]], fired);
        Assert.False(controller.IsLoadingPowers());
    }

    [Fact]
    public void Only_soldiers_break_a_charge_and_only_until_it_is_ripe()
    {
        WaitForCharges();
        var rock = controller.powerGroups[0].GetPowers()[0];
        var health = rock.Get<HealthBehaviour>()!;
        health.doDamage(new DamageData { damage = 999_999, instakill = true, Source = boss.Object });
        Assert.Equal(health.initHealth, health.currentHealth);
        rock.EventLoadCompleted.Add(_ => health.doDamage(new DamageData { damage = 999_999 }));
        Assert.True(WaitFor(12, () => fired.Count > 0));
        Assert.Equal(3, fired.Count);
    }

    [Fact]
    public void When_he_is_gone_for_good_charges_that_wind_down_are_done_with_it()
    {
        WaitForCharges();
        var done = new HashSet<RaadBossPowerBaseScript>();
        foreach (var charge in controller.powerGroups[0].GetPowers()) charge.EventDestroyCompleted.Add(ended => done.Add(ended));
        powers.OnBossDestroyed();
        Assert.Equal(3, done.Count);
        Assert.False(controller.Object.ActiveSelf);
    }

    private static void Break(RaadBossPowerBaseScript charge) => charge.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 999_999 });

    /// <summary>Waits until all of a group have appeared.</summary>
    private void WaitForCharges(float seconds = 15)
    {
        Assert.True(WaitFor(seconds, controller.IsLoadingPowers));
        GameLoop.RunSeconds(1);
    }
}
