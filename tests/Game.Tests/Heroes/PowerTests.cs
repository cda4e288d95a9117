using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Heroes;

/// <summary>The player's powers with their real templates and numbers. After each of them, nothing may be left over.</summary>
public sealed class PowerTests : SceneTest
{
    private static readonly Vector2 center = new(1000, 700);

    public PowerTests()
    {
        Play("yard");
        GameLoop.Run(2);
    }

    [Theory]
    [InlineData("power_orbital_strike", "orbital_strike", 5, 1300)]
    [InlineData("power_titandoom", "titandoom", 3, 500)]
    public void A_barrage_hurts_enemies_only(string key, string template, float seconds, float least)
    {
        var (power, before) = (Power(key, template), InUse());
        var (enemy, friend) = (Stand("fellwright/fellplague", 0), Stand("army/ranger", 12));
        for (var cast = 0; cast < 2; cast++) power.InvokeSpecial(center);
        GameLoop.RunSeconds(seconds);
        Assert.InRange(enemy.GetMissingHealth(), least, 49000);
        Assert.Equal(0, friend.GetMissingHealth());
        GameLoop.RunSeconds(3);
        AssertNothingLeft(before, enemy, friend);
    }

    [Fact]
    public void Frost_holds_everybody_for_ten_seconds_and_hurts_nobody()
    {
        var (power, before) = (Power("power_frostbite_bomb", "frostbite"), InUse());
        var (near, far) = (Stand("fellwright/fellplague", 60), Stand("fellwright/fellplague", 160));
        power.InvokeSpecial(center);
        GameLoop.RunSeconds(1.5);
        Assert.Equal((true, false), (near.Targetable!.IsFreezed, far.Targetable!.IsFreezed));
        Assert.Equal(0, near.GetMissingHealth());
        GameLoop.RunSeconds(10.5);
        Assert.False(near.Targetable.IsFreezed);
        AssertNothingLeft(before, near, far);
    }

    [Fact]
    public void A_gun_falls_shoots_and_goes_home_after_its_time()
    {
        var (power, before) = (Power("power_structure_minitower", "drop_gun"), InUse());
        var enemy = Stand("fellwright/fellplague", 90);
        power.InvokeSpecial(center);
        GameLoop.RunSeconds(0.6);
        Assert.Null(SceneObject.Find("Drop gun"));
        GameLoop.RunSeconds(5);
        Assert.NotNull(SceneObject.Find("Drop gun"));
        Assert.InRange(enemy.GetMissingHealth(), 300, 20000);
        GameLoop.RunSeconds(8);
        AssertNothingLeft(before, enemy);
    }

    [Fact]
    public void An_accumulator_holds_energy_until_it_falls()
    {
        var (power, before) = (Power("power_accumulator", "drop_accumulator"), InUse());
        var energy = UniqueGameObjects.GetMainPlayer()!.energy!;
        var total = energy.GetTotalEnergy();
        power.InvokeSpecial(center);
        GameLoop.RunSeconds(2);
        Assert.Equal(total + 50, energy.GetTotalEnergy());
        var enemy = Stand("fellwright/fellplague", 30);
        SceneObject.Find("Accumulator")!.Get<HealthBehaviour>()!.Kill();
        Assert.Equal(total, energy.GetTotalEnergy());
        Assert.InRange(enemy.GetMissingHealth(), 500, 1600);
        GameLoop.RunSeconds(4);
        AssertNothingLeft(before, enemy);
    }

    [Fact]
    public void A_bollard_rises_for_an_enemy_strikes_all_around_and_sinks()
    {
        var (power, before) = (Power("power_proximity_bollard", "drop_bollard"), InUse());
        var squads = UniqueGameObjects.GetWorld()!.GetSquads().Count;
        power.InvokeSpecial(center);
        GameLoop.RunSeconds(3);
        Assert.Equal(squads, UniqueGameObjects.GetWorld()!.GetSquads().Count); // nobody leads it, and nobody waits for it
        var bollard = SceneObject.Find("Bollard")!.Get<PowerProximityBollardActionBehaviour>()!;
        var targetable = bollard.Get<TargetableBehaviour>()!;
        Assert.Equal((ProximityBollandState.IDLE_OFF, false), (bollard.State, targetable.canBeTarget));

        var (near, beside) = (Stand("fellwright/fellplague", 30), Stand("fellwright/fellplague", -75));
        GameLoop.RunSeconds(4);
        Assert.True(near.GetMissingHealth() > 500 && beside.GetMissingHealth() > 500);
        PoolManager.ReturnToPoolOrDestroy(near.Object);
        PoolManager.ReturnToPoolOrDestroy(beside.Object);
        GameLoop.RunSeconds(3);
        Assert.Equal(ProximityBollandState.IDLE_OFF, bollard.State);
        bollard.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(2);
        AssertNothingLeft(before);
    }

    [Fact]
    public void Mines_spread_up_to_their_number_and_end_with_the_last()
    {
        var (power, before) = (Power("power_replicant_mines", "drop_mines"), InUse());
        for (var life = 0; life < 2; life++)
        {
            power.InvokeSpecial(center);
            GameLoop.RunSeconds(20);
            var mines = SceneObject.Find("Mines")!.Get<PowerReplicantMinesController>()!.Mines;
            Assert.Equal(4, mines.Count);
            for (var i = 0; i < mines.Count; i++)
                for (var j = 0; j < i; j++)
                    Assert.True(Vector2.Distance(PlaceOf(mines[i]), PlaceOf(mines[j])) > 10);

            foreach (var mine in mines) mine.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 500 }); // a blast doesn't turn them into duds
            foreach (var mine in mines.ToList())
            {
                if (!mines.Contains(mine)) continue; // exploded together with its neighbor
                var enemy = Stand("fellwright/fellplague", PlaceOf(mine) - center);
                GameLoop.RunSeconds(1);
                Assert.True(enemy.GetMissingHealth() > 300);
                PoolManager.ReturnToPoolOrDestroy(enemy.Object);
                GameLoop.Run(2);
            }
            GameLoop.RunSeconds(2);
            Assert.Null(SceneObject.Find("Mines"));
        }
        AssertNothingLeft(before);
    }

    [Fact]
    public void A_mine_under_an_enemy_explodes_before_it_has_dug_in()
    {
        var (power, enemy) = (Power("power_replicant_mines", "drop_mines"), Stand("fellwright/fellplague", 0));
        power.InvokeSpecial(center);
        PowerReplicantMinesUnitInstallerActionBehaviour? digging = null;
        for (var frame = 0; frame < 300 && enemy.GetMissingHealth() == 0; frame++)
        {
            GameLoop.Run(1);
            if (digging == null) digging = SceneObject.FindFirst<PowerReplicantMinesUnitInstallerActionBehaviour>();
            Assert.False(digging is { Exists: true, IsInstalled: true });
        }
        Assert.True(enemy.GetMissingHealth() > 300);
    }

    [Fact]
    public void The_mortar_brothers_set_up_before_they_fire_and_come_only_once()
    {
        var (power, before) = (Power("power_mortarbros", "mortarbros"), InUse());
        var enemy = Stand("fellwright/fellplague", 280);
        power.InvokeSpecial(center);
        GameLoop.RunSeconds(3);
        Assert.Equal((0f, false), (enemy.GetMissingHealth(), power.IsReady()));
        GameLoop.RunSeconds(9);
        Assert.True(enemy.GetMissingHealth() > 1000);

        var brother = SceneObject.Find("Mortar brother")!;
        var squad = brother.Get<SquadMemberBehaviour>()!.squad!;
        squad.ChangeSquadPosition(center + new Vector2(-60, 40), showFeedback: false);
        GameLoop.RunSeconds(2);
        var after = enemy.GetMissingHealth();
        GameLoop.RunSeconds(1.5);
        Assert.True(enemy.GetMissingHealth() <= after); // they prepare to fire again, and he recovers
        squad.Recall();
        GameLoop.RunSeconds(4);
        power.Update(1);
        Assert.True(power.IsReady());
        AssertNothingLeft(before, enemy);
    }

    [Fact]
    public void Mortar_brothers_who_come_again_do_not_arrive_with_their_mortars_set_up()
    {
        for (var life = 0; life < 2; life++)
        {
            Power("power_mortarbros", "mortarbros").InvokeSpecial(center);
            GameLoop.RunSeconds(0.5);
            var brother = SceneObject.Find("Mortar brother")!;
            Assert.Equal("power_mortarbros_idle", brother.GetInChildren<SpriteAnimator>()!.CurrentClip!.Name);
            GameLoop.RunSeconds(8);
            Assert.True(brother.Get<GranadeLauncherInstallerScript>()!.IsReady);
            brother.Get<SquadMemberBehaviour>()!.squad!.Recall();
            GameLoop.RunSeconds(4);
        }
    }

    [Fact]
    public void A_surge_fills_the_counter_when_its_crystals_are_there()
    {
        var (power, before) = (Power("power_vozovadu_surge", "surge"), InUse());
        var energy = UniqueGameObjects.GetMainPlayer()!.energy!;
        energy.SetCurrentEnergy(10);
        power.InvokeSpecial(center);
        GameLoop.RunSeconds(1.6);
        Assert.Equal(10, energy.GetCurrentEnergy());
        GameLoop.RunSeconds(0.2);
        Assert.Equal(60, energy.GetCurrentEnergy());
        GameLoop.RunSeconds(1);
        AssertNothingLeft(before);
    }

    private static PowerControllerBase Power(string key, string template) =>
        new(key, Assets.LoadTemplate("powers/" + template)!, GameSettings.currentGameSettings.GetConfiguration(key));

    /// <summary>Everything that is out of its pool, except what belongs to others in this scene.</summary>
    private static Dictionary<string, int> InUse() => PoolManager.GetAllPools().OfType<GameObjectPool>().Where(static pool => pool.ObjectsInUse > 0
            && pool.Template.Name is not ("health_bar" or "temporary_vision" or "RisingText" or "Remark") && !pool.Template.Name.StartsWith("EnemyGaar"))
        .GroupBy(static pool => pool.Template.Name).ToDictionary(static pools => pools.Key, static pools => pools.Sum(static pool => pool.ObjectsInUse));

    private void AssertNothingLeft(Dictionary<string, int> before, params HealthBehaviour[] guests)
    {
        foreach (var guest in guests) PoolManager.ReturnToPoolOrDestroy(guest.Object);
        GameLoop.RunSeconds(4); // the energy of a fallen enemy is shown for three seconds
        Assert.Equal([], InUse().Where(now => now.Value > before.GetValueOrDefault(now.Key)));
        Assert.Empty(complaints);
    }

    private static Vector2 PlaceOf(Component c) => c.Transform.Position.ToVector2();

    private static HealthBehaviour Stand(string template, float x) => Stand(template, new Vector2(x, 0));

    /// <summary>He stays where he is, and has a lot of health.</summary>
    private static HealthBehaviour Stand(string template, Vector2 place)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place((center + place).ToVector3());
        var health = unit.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 50000;
        unit.Get<Quellmarch.Combat.StunActionScript>()!.Stun();
        return health;
    }
}
