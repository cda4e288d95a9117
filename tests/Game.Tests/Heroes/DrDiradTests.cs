namespace Quellmarch.Game.Tests.Heroes;

public sealed class DrDiradTests : HeroTest
{
    private const int Overcharge = 0, Mood = 1;

    private readonly HealthBehaviour doctor;
    private readonly HeroDrDiradTransformationBehaviour mood;

    public DrDiradTests()
    {
        doctor = Bring("heroes/dr_dirad");
        mood = doctor.Get<HeroDrDiradTransformationBehaviour>()!;
    }

    private static List<HeroDrDiradDroneBehaviour> Drones => All<HeroDrDiradDroneBehaviour>().FindAll(static drone =>
        drone.Object.ActiveInScene && drone.Get<HealthBehaviour>()!.IsAlive());

    [Theory]
    [InlineData("death")]
    [InlineData("recall")]
    public void He_has_four_drones_at_most_and_none_when_he_goes(string end)
    {
        GameLoop.RunSeconds(20);
        Assert.Equal(4, Drones.Count);
        Drones[0].Get<HealthBehaviour>()!.Kill();
        while (All<ParabolaBehaviour>().TrueForAll(static capsule => !capsule.Object.ActiveInScene)) GameLoop.RunSeconds(0.1);
        if (end == "death") doctor.Kill();
        else player.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(1);
        Assert.Empty(Drones); // nor from the capsule that was on its way
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_mood_changes_his_attack_and_his_drones_again_and_again()
    {
        GameLoop.RunSeconds(5);
        for (var i = 0; i < 4; i++)
        {
            AssertMood(happy: i % 2 == 0);
            Invoke(doctor, Mood);
            Assert.False(mood.CanInvoke());
            GameLoop.RunSeconds(1.2);
        }
        var enemy = Enemy(new Vector2(120, 0));
        Invoke(doctor, Mood);
        GameLoop.RunSeconds(2.5);
        Assert.True(enemy.currentHealth < enemy.initHealth - 100); // armor absorbs most of it
        doctor.Kill();
        GameLoop.RunSeconds(0.1);
        AssertMood(happy: true);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("drinks")]
    [InlineData("falls")]
    public void Squads_sent_with_him_do_not_wait_for_him_when_he_stays_behind(string why)
    {
        var rangers = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        GameLoop.RunSeconds(3);
        List<SquadBehaviour> group = [player.GetMainHeroSquad()!, rangers];
        foreach (var sent in group) sent.ChangeSquadPosition(place + new Vector2(600, 0), showFeedback: false);
        var march = new GroupMarch(group);
        March(1);
        Assert.True(rangers.squadSlots[0].order!.Pace < 2);
        if (why == "drinks") Invoke(doctor, Mood);
        else doctor.Kill();
        March(4);
        Assert.True(rangers.squadSlots[0].order!.Pace > 2.5f);

        void March(float seconds)
        {
            for (var end = Time.Now + seconds; Time.Now < end; GameLoop.Run(1)) march.Continue();
        }
    }

    [Fact]
    public void Stunned_while_he_drinks_he_has_drunk_all_the_same()
    {
        Invoke(doctor, Mood);
        GameLoop.RunSeconds(0.3);
        var stun = doctor.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.RunSeconds(0.2);
        AssertMood(happy: false);
        stun.RemoveStun();
        GameLoop.RunSeconds(0.3);
        Invoke(doctor, Mood);
        GameLoop.RunSeconds(1.2);
        AssertMood(happy: true);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Upgraded_he_throws_two_capsules_but_never_has_too_many_drones()
    {
        var other = BringAnew("hero_dr_dirad.special_overcharge.power1SpecialTwoDrones.enabled", true);
        GameLoop.RunSeconds(5);
        Assert.Equal(2, Drones.Count);
        GameLoop.RunSeconds(15);
        Assert.Equal(4, Drones.Count);
        other.Kill();
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false, 600)]
    [InlineData(true, 1000)] // its beam comes first
    public void An_overcharged_drone_takes_an_enemy_along(bool hypercharged, float damage)
    {
        var other = BringAnew("hero_dr_dirad.special_overcharge.power1SpecialHypercharged.enabled", hypercharged);
        GameLoop.RunSeconds(5);
        var drone = Assert.Single(Drones);
        var enemy = Enemy(new Vector2(220, 0)); // his own weapon doesn't reach that far
        var power = other.Get<HeroDrDiradOverchargeDroneBehaviour>()!;
        Assert.Equal("", power.Obstacle);
        Invoke(other, Overcharge);
        Assert.False(power.IsBeingUsed()); // or his button would say so
        Assert.NotEqual("", power.Obstacle); // until he has the next drone
        GameLoop.RunSeconds(1.6);
        Assert.DoesNotContain(drone, Drones);
        Assert.InRange(enemy.initHealth - enemy.currentHealth, damage * 0.6f, damage + 250);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1.5)] // it waits for him
    public void A_hypercharged_drone_whose_enemy_falls_too_early_takes_the_next_one_along(double pause)
    {
        var other = BringAnew("hero_dr_dirad.special_overcharge.power1SpecialHypercharged.enabled", true);
        GameLoop.RunSeconds(5);
        var drone = Assert.Single(Drones);
        var enemy = Enemy(new Vector2(220, 0));
        Invoke(other, Overcharge);
        GameLoop.RunSeconds(0.2);
        enemy.Kill();
        GameLoop.RunSeconds(pause);
        var next = Enemy(new Vector2(220, 30));
        GameLoop.RunSeconds(1.7);
        Assert.True(next.currentHealth < next.initHealth);
        Assert.DoesNotContain(drone, Drones);
        Assert.Empty(complaints);
    }

    /// <summary>Applies to a drone's second life too, which comes from the pool.</summary>
    [Fact]
    public void An_overcharged_drone_that_finds_nobody_falls_apart_in_time()
    {
        for (var life = 0; life < 2; life++)
        {
            while (Drones.Count == 0) GameLoop.RunSeconds(0.1);
            GameLoop.RunSeconds(0.5);
            var drone = Drones[0];
            drone.Overcharge(hypercharged: false);
            GameLoop.RunSeconds(27);
            Assert.Contains(drone, Drones);
            GameLoop.RunSeconds(2);
            Assert.DoesNotContain(drone, Drones);
            mood.droneControllerScript.DestroyAllDrones();
            GameLoop.RunSeconds(1);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void Happy_drones_heal_him_and_prototypes_heal_more()
    {
        GameLoop.RunSeconds(5);
        var regeneration = doctor.Get<UnitPassiveRegenerationBehaviour>()!;
        regeneration.Enabled = false;
        var (plain, better) = (Healed(), 0f);
        Drones.ForEach(static drone => drone.SetPrototype());
        better = Healed();
        Assert.True(plain > 0 && better > plain * 1.5f, $"{plain} {better}");
        Assert.Empty(complaints);

        float Healed()
        {
            doctor.SetFactor(0.3f);
            var before = doctor.currentHealth;
            mood.droneControllerScript.abilityEnabled = false; // no more drones
            GameLoop.RunSeconds(9);
            return doctor.currentHealth - before;
        }
    }

    /// <summary>He learns skills at home.</summary>
    private HealthBehaviour BringAnew(string skill, bool enabled)
    {
        Change(skill, enabled);
        player.GetMainHeroSquad()!.StopHeroPowers();
        PoolManager.ReturnToPoolOrDestroy(doctor.Object);
        return Bring("heroes/dr_dirad");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void He_goes_on_launching_drones_while_he_fights(bool happy)
    {
        Enemy(new Vector2(100, 0));
        if (!happy) Invoke(doctor, Mood);
        GameLoop.RunSeconds(16);
        Assert.InRange(Drones.Count, 2, 4);
    }

    [Fact]
    public void His_angry_drones_leave_an_enemy_to_follow_him()
    {
        Invoke(doctor, Mood);
        GameLoop.RunSeconds(8);
        var enemy = Enemy(new Vector2(60, 0));
        GameLoop.RunSeconds(3);
        Assert.True(enemy.currentHealth < enemy.initHealth);
        Assert.NotEmpty(Drones);
        var goal = place - new Vector2(350, 0);
        player.GetMainHeroSquad()!.ChangeSquadPosition(goal, showFeedback: false);
        GameLoop.RunSeconds(15);
        Assert.InRange(Vector2.Distance(goal, Place(doctor)), 0, 20);
        Assert.All(Drones, drone => Assert.InRange(Vector2.Distance(Place(doctor), Place(drone)), 0, 130));
        Assert.Empty(complaints);

        static Vector2 Place(Component unit) => unit.Transform.Position.ToVector2();
    }

    private void AssertMood(bool happy)
    {
        var animator = doctor.Object.GetInChildren<Sprite2dSpriteAnimatorByLayers>()!;
        Assert.Equal((happy, happy, !happy), (mood.IsHappy(), animator.IsLayerActive(1), animator.IsLayerActive(2)));
        Assert.Equal((happy, !happy), (mood.happyAttack.Enabled, mood.sadAttack.Enabled));
        Assert.All(Drones, drone => Assert.Equal((happy, !happy), (drone.droneHealing.Enabled, drone.droneAttack.Enabled)));
    }
}
