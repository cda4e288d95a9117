namespace Quellmarch.Game.Tests.Heroes;

public sealed class DuzevuTests : HeroTest
{
    private readonly HealthBehaviour duzevu;
    private readonly HeroDuzevuStateController state;

    public DuzevuTests()
    {
        Change("hero_duzevu.special_burn.power1KongStyle.enabled", true);
        Change("hero_duzevu.special_taunt.power1DamageBuff.enabled", true);
        Change("hero_duzevu.special_taunt.power2Stun.enabled", true);
        duzevu = Bring("heroes/duzevu");
        state = duzevu.Get<HeroDuzevuStateController>()!;
    }

    private HeroSquadBehaviour Squad => player.GetMainHeroSquad()!;

    [Fact]
    public void He_walks_a_short_way_and_flies_a_long_one()
    {
        var start = duzevu.Transform.Position.ToVector2();
        Order(start - new Vector2(100, 0));
        GameLoop.RunSeconds(0.8);
        Assert.True(state.IsOnFloor);
        Assert.True(duzevu.Transform.Position.X < start.X);

        Order(start + new Vector2(260, 0));
        GameLoop.RunSeconds(1.2);
        Assert.True(state.IsInTheAir);
        var unit = duzevu.Get<TargetableBehaviour>()!;
        Assert.Equal((MovementSpaceType.Air, false, false), (unit.movementSpaceType, unit.CanAttack, unit.CanReceiveModifier));
        GameLoop.RunSeconds(4);
        AssertWhole();
        Assert.True(Vector2.Distance(duzevu.Transform.Position.ToVector2(), start + new Vector2(260, 0)) < 12);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Squads_that_are_sent_far_away_with_him_need_not_keep_to_his_walking_pace()
    {
        var rangers = player.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        GameLoop.RunSeconds(3);
        List<SquadBehaviour> group = [Squad, rangers];
        foreach (var sent in group) sent.ChangeSquadPosition(place + new Vector2(450, 0), showFeedback: false);
        var march = new GroupMarch(group);
        for (var end = Time.Now + 3; Time.Now < end; GameLoop.Run(1)) march.Continue();
        Assert.True(state.IsInTheAir);
        Assert.True(rangers.squadSlots[0].order!.Pace >= 2.5f);
    }

    [Fact]
    public void Sent_on_while_he_lands_he_flies_again()
    {
        var start = duzevu.Transform.Position.ToVector2();
        Order(start + new Vector2(260, 0));
        GameLoop.RunSeconds(1);
        while (state.IsInTheAir) GameLoop.Run(1);
        Order(start - new Vector2(240, 0));
        GameLoop.RunSeconds(1.5);
        Assert.True(state.IsInTheAir);
        GameLoop.RunSeconds(4);
        Assert.True(Vector2.Distance(duzevu.Transform.Position.ToVector2(), start - new Vector2(240, 0)) < 12);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sent_away_before_the_end_of_his_fire_he_flies_on_after_it(bool isSinking)
    {
        var goal = duzevu.Transform.Position.ToVector2() + new Vector2(500, 0);
        Burn(isSinking ? null : goal);
        if (isSinking) Order(goal);
        while (state.IsInTheAir) GameLoop.Run(1);
        GameLoop.RunSeconds(2);
        Assert.True(state.IsInTheAir);
        GameLoop.RunSeconds(5);
        Assert.InRange(Vector2.Distance(duzevu.Transform.Position.ToVector2(), goal), 0, 12);
        AssertWhole();
    }

    [Fact]
    public void Told_to_stay_while_he_lands_he_does_not_fly_on()
    {
        Burn(duzevu.Transform.Position.ToVector2() + new Vector2(500, 0));
        Squad.HoldPosition();
        var here = duzevu.Transform.Position.ToVector2();
        GameLoop.RunSeconds(6);
        Assert.InRange(Vector2.Distance(duzevu.Transform.Position.ToVector2(), here), 0, 12);
    }

    /// <summary>He would fly away as soon as he can.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Told_to_stay_before_he_could_set_out_he_does_not_fly_away(bool isStunned)
    {
        var stun = duzevu.Get<StunActionScript>()!;
        if (isStunned) stun.Stun();
        else Invoke(duzevu, 1);
        GameLoop.RunSeconds(0.2);
        Order(place + new Vector2(400, 0));
        GameLoop.RunSeconds(0.2);
        Squad.HoldPosition();
        if (isStunned) stun.RemoveStun();
        GameLoop.RunSeconds(6);
        Assert.InRange(Vector2.Distance(duzevu.Transform.Position.ToVector2(), place), 0, 12);
    }

    [Fact]
    public void Shot_down_he_sees_nothing_anymore()
    {
        Order(place + new Vector2(500, 0));
        GameLoop.RunSeconds(1.5);
        Assert.True(state.IsInTheAir);
        duzevu.Kill();
        GameLoop.Run(2);
        Assert.False(duzevu.GetInChildren<UnitVisionScript>(includeInactive: true)!.Enabled);
    }

    [Theory]
    [InlineData(0.3, "stun")] // while he rises
    [InlineData(0.3, "recall")]
    [InlineData(2, "recall")]
    [InlineData(2, "kill")]
    [InlineData(7.8, "stun")] // while he sinks
    [InlineData(7.8, "kill")]
    public void Whatever_ends_his_flight_gives_him_back_whole(double after, string end)
    {
        Invoke(duzevu, 0);
        GameLoop.RunSeconds(after);
        Assert.False(state.IsOnFloor);
        var stun = duzevu.Get<StunActionScript>()!;
        if (end == "stun") stun.Stun();
        else if (end == "recall") Squad.Recall();
        else duzevu.Kill();
        GameLoop.RunSeconds(0.2);
        AssertWhole();
        if (end != "stun") return;
        stun.RemoveStun();
        GameLoop.RunSeconds(1);
        Order(place - new Vector2(60, 0));
        GameLoop.RunSeconds(2);
        Assert.True(duzevu.Transform.Position.X < place.X - 40);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Fire_follows_him_and_he_lands_with_a_blow()
    {
        var below = Enemy(new Vector2(40, 0));
        var far = Enemy(new Vector2(190, 0));
        far.Get<TargetableBehaviour>()!.CanBeTarget = false; // no grenades
        Invoke(duzevu, 0);
        GameLoop.RunSeconds(6.5);
        var burnt = below.currentHealth;
        Assert.True(burnt < below.initHealth - 200);
        Assert.Null(below.Get<ModifiersBehaviour>()!.GetModifier("HeroDuzevuSlamAttackStun"));
        GameLoop.RunSeconds(1.9);
        Assert.True(below.currentHealth < burnt - 200);
        Assert.NotNull(below.Get<ModifiersBehaviour>()!.GetModifier("HeroDuzevuSlamAttackStun"));
        Assert.Equal(far.initHealth, far.currentHealth);
        GameLoop.RunSeconds(1);
        AssertWhole();
        Assert.DoesNotContain(All<HeroDuzevuBurnAreaEffectDamage>(), static fire => fire.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_leaps_at_who_stands_off_though_he_throws_grenades_meanwhile()
    {
        var enemy = Enemy(new Vector2(130, 0));
        var farthest = 0f;
        for (var second = 0; second < 13; second++)
        {
            GameLoop.RunSeconds(1);
            farthest = Math.Max(farthest, duzevu.Transform.Position.X - place.X);
        }
        Assert.InRange(farthest, 80, 110);
        Assert.True(enemy.currentHealth < enemy.initHealth);
        Assert.Equal(Vector3.Zero, duzevu.Object.Child("Model")!.Transform.LocalPosition);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(0, 90, 0)] // the blow reaches less far up and down
    [InlineData(90, 0, 80)]
    [InlineData(70, 0, -250)] // he doesn't leap away from him
    public void His_leap_hits_also_who_walks_on(float x, float y, float speed)
    {
        duzevu.Get<ChaseTargetActionScriptMeleeUnits>()!.Enabled = false;
        duzevu.Get<HeroDuzevuGranadeLauncherActionBehaviour>()!.Enabled = false;
        for (var i = 0; i < 5; i++)
        {
            duzevu.Transform.Place(place.ToVector3());
            var enemy = Enemy(new Vector2(x, y), "fellwright/fellplague");
            duzevu.Get<HeroDuzevuJumpAttackBehaviour>()!.SetReady(true);
            for (var end = Time.Now + 1; Time.Now < end; GameLoop.Run(1)) enemy.Transform.Position += new Vector3(speed * Time.Delta, 0, 0);
            Assert.True(enemy.currentHealth < enemy.initHealth);
            Assert.True(duzevu.Transform.Position.X > place.X - 5);
            enemy.Object.Destroy();
            GameLoop.RunSeconds(1);
        }
    }

    [Fact]
    public void His_roar_weakens_and_stuns_enemies_and_heartens_friends_for_a_while()
    {
        var enemy = Enemy(new Vector2(150, 0)).Get<DamageModifierBehaviour>()!;
        var own = duzevu.Get<DamageModifierBehaviour>()!;
        Invoke(duzevu, 1);
        GameLoop.RunSeconds(0.2);
        Assert.Equal((0.5f, 1.5f), (enemy.damageMultiplier, own.damageMultiplier));
        Assert.NotNull(enemy.Get<ModifiersBehaviour>()!.GetModifier("HeroDuzevuTauntStunEnemy"));
        GameLoop.RunSeconds(7.5);
        Assert.Equal((1f, 1f), (enemy.damageMultiplier, own.damageMultiplier));
        Assert.Empty(complaints);
    }

    /// <summary>Until he begins to land. Shortly before that, he is sent somewhere.</summary>
    private void Burn(Vector2? goal)
    {
        Invoke(duzevu, 0);
        GameLoop.RunSeconds(6.5);
        if (goal is { } place) Order(place);
        while (!state.IsPlayingTransition) GameLoop.Run(1);
    }

    private void Order(Vector2 point) => Squad.ChangeSquadPosition(point, showFeedback: false);

    private void AssertWhole()
    {
        var unit = duzevu.Get<TargetableBehaviour>()!;
        Assert.True(state.IsOnFloor);
        Assert.Equal((MovementSpaceType.Ground, true, true), (unit.movementSpaceType, unit.CanAttack, unit.CanReceiveModifier));
        Assert.Equal(1, duzevu.Get<MovementBehaviour>()!.speedMultiplier, 0.001);
        Assert.False(All<HeroDuzevuBurnAreaEffectDamage>().Exists(static fire => fire.Object.ActiveInScene && fire.areaEffect.Active));
    }
}
