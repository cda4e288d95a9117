using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

/// <summary>The three mechas with everything that they can learn, against enemies that just stand there.</summary>
public sealed class MechaTests : SceneTest
{
    private readonly ArmyPlayerController player;
    private readonly Vector2 place;

    public MechaTests()
    {
        Play("command");
        GameLoop.RunSeconds(0.5);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        place = UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();
        foreach (var enemy in All<TargetableBehaviour>())
            if (enemy.playerName != Players.PLAYER_0) enemy.Object.Destroy();
        GameLoop.RunSeconds(0.1);
    }

    private static Configuration Settings => GameSettings.currentGameSettings;

    [Fact]
    public void A_flamewalker_strikes_and_burns_all_who_stand_where_its_fire_lands()
    {
        Deploy("MechaFlamewalker");
        Enemy[] crowd = [AddEnemy(130), AddEnemy(150), AddEnemy(330)];
        GameLoop.RunSeconds(2.5f);
        Assert.All(crowd[..2], enemy =>
        {
            Assert.Contains(enemy.Blows, blow => blow.damageType == DamageType.Fire && blow.damage >= 70);
            Assert.NotNull(enemy.Modifier(ModifierIdentifiers.MechaFlamewalkerFireDamage));
        });
        Assert.Empty(crowd[2].Blows);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_brawler_walks_into_the_fight_beside_him()
    {
        Deploy("MechaBrawler");
        var enemy = AddEnemy(125); // two arm's lengths away
        GameLoop.RunSeconds(6);
        Assert.NotEmpty(enemy.Blows);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Its_hand_bomb_walks_to_an_enemy()
    {
        Enable("mecha_flamewalker.handbomb");
        var mecha = Deploy("MechaFlamewalker");
        var enemy = AddEnemy(185);
        mecha.Get<MechaFlamewalkerHandBombBehaviour>()!.SetReady(true);
        GameLoop.RunSeconds(5);
        Assert.Contains(enemy.Blows, static blow => blow.damageType == DamageType.Normal && blow.damage > 50);
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_a_hand_bomb_was_shot_down_the_next_one_is_whole()
    {
        for (var life = 0; life < 2; life++)
        {
            var bomb = PoolManager.Spawn(Assets.LoadTemplate("army/launched/hand_bomb")!)!;
            var health = bomb.Get<HealthBehaviour>()!;
            Assert.Equal(500, health.currentHealth);
            health.doDamage(new DamageData { damage = 600 });
            PoolManager.ReturnToPoolOrDestroy(bomb);
            GameLoop.Run(2);
        }
    }

    [Fact]
    public void Its_flashbang_stuns_those_around_the_target()
    {
        Enable("mecha_flamewalker.flashbang");
        var mecha = Deploy("MechaFlamewalker");
        var neighbour = AddEnemy(190);
        AddEnemy(160);
        mecha.Get<MechaFlamewalkerFlashbangBehaviour>()!.SetReady(true);
        GameLoop.RunSeconds(2);
        Assert.True(neighbour.Health.Get<StunActionScript>()!.isActive);
        Assert.Empty(complaints);
    }

    /// <summary>Four missiles in each salvo, alternately from left and right.</summary>
    [Theory]
    [InlineData(false, false, 2)]
    [InlineData(true, false, 4)] // the one that the player marked
    [InlineData(false, true, 4)] // or sent it against
    public void A_shellstorm_shares_its_salvo_between_enemies(bool isMarked, bool isOrdered, int hits)
    {
        Settings.SetValue("mecha_shellstorm.areaDamage.range", 14f);
        var mecha = Deploy("MechaShellstorm");
        var (first, second) = (AddEnemy(140), AddEnemy(185));
        if (isMarked) player.ToggleManualTarget(first.Health.Targetable!);
        if (isOrdered) mecha.GetTargetable()!.ManualTargetMove = first.Health.Targetable;
        GameLoop.RunSeconds(3.3f);
        mecha.Destroy();
        GameLoop.RunSeconds(2);
        Assert.Equal((hits, 4 - hits), (first.Blows.Count, second.Blows.Count));
        Assert.Empty(complaints);
    }

    /// <summary>The enemy runs around it, as fast as the fastest insect.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(100)]
    [InlineData(150)]
    [InlineData(190)]
    public void Its_missiles_soon_hit_whoever_runs_around_it(float distance)
    {
        const float Speed = 90;
        var mecha = Deploy("MechaShellstorm");
        var enemy = AddEnemy(distance);
        var runner = enemy.Health.Targetable!;
        var inTheAir = 0f;
        for (var frame = 0; frame < 6 * 60; frame++)
        {
            if (frame == 200) mecha.Destroy(); // after its first salvo
            runner.Transform.Place((place + new Vector2(distance, 0).Rotate(frame / 60f * Speed / distance)).ToVector3());
            runner.Get<QuadTreeBehaviour>()!.UpdatePosition();
            GameLoop.Run(1);
            inTheAir += All<MissileBehaviour>().Count(static missile => missile.IsActiveAndEnabled) / 60f;
        }
        Assert.Equal(4, enemy.Blows.Count);
        Assert.InRange(inTheAir / 4, 0.5f, 2);
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_keeps_no_more_drones_than_it_may_and_counts_from_0_in_its_next_life()
    {
        Enable("mecha_shellstorm.drone");
        Settings.SetValue("mecha_shellstorm.drone.maxDronCount", 2);
        Settings.SetValue("mecha_shellstorm.drone.cooldown", 0.5f);
        var mecha = Deploy("MechaShellstorm");
        AddEnemy(185);
        GameLoop.RunSeconds(14);
        Assert.Equal(2, CountDrones());
        PoolManager.ReturnToPoolOrDestroy(mecha);
        GameLoop.RunSeconds(0.1);
        Assert.Same(mecha, Deploy("MechaShellstorm"));
        GameLoop.RunSeconds(5);
        Assert.True(CountDrones() > 2);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Its_barrel_poisons_the_ground()
    {
        Enable("mecha_shellstorm.toxicBarrel");
        var mecha = Deploy("MechaShellstorm");
        var enemy = AddEnemy(180);
        mecha.Get<MechaShellstormToxicBarrelBehaviour>()!.SetReady(true);
        GameLoop.RunSeconds(3);
        Assert.NotNull(enemy.Modifier(ModifierIdentifiers.MechaShellstormToxicBarrelDamage));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_brawler_drills_when_it_is_idle_until_the_store_is_full()
    {
        Enable("mecha_brawler.energyCollector");
        Settings.SetValue("mecha_brawler.energyCollector.idleTimeToStart", 2f);
        var drill = Deploy("MechaBrawler").Get<MechaBrawlerMineBehaviour>()!;
        var energy = player.energy!;
        energy.SetTotalEnergy(50);
        energy.Deplete();
        GameLoop.RunSeconds(6);
        Assert.True(drill.IsCollecting());
        var before = energy.GetCurrentEnergy();
        GameLoop.RunSeconds(4);
        Assert.True(energy.GetCurrentEnergy() >= before + 1.5f);
        energy.Fill();
        GameLoop.RunSeconds(4);
        Assert.False(drill.IsCollecting() || drill.isActive);
        energy.Deplete();
        GameLoop.RunSeconds(6);
        Assert.True(drill.IsCollecting());
        var enemy = AddEnemy(125); // two arm's lengths away
        GameLoop.RunSeconds(6);
        Assert.NotEmpty(enemy.Blows);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Its_drones_fall_with_its_recall_but_not_with_that_of_others()
    {
        Enable("mecha_brawler.drone");
        var mecha = Deploy("MechaBrawler");
        var other = Deploy("MechaFlamewalker").Get<SquadMemberBehaviour>()!.squad!;
        mecha.Get<MechaBrawlerDroneBehaviour>()!.SetReady(true);
        GameLoop.RunSeconds(6);
        Assert.Equal(4, CountDrones());
        player.OnSquadRecalled(other);
        GameLoop.RunSeconds(3);
        Assert.Equal(4, CountDrones());
        player.OnSquadRecalled(mecha.Get<SquadMemberBehaviour>()!.squad!);
        GameLoop.RunSeconds(2);
        Assert.Equal(0, CountDrones());
        Assert.Empty(complaints);
    }

    /// <summary>Whatever the mecha does, none of its clips may show the old plates.</summary>
    [Theory]
    [InlineData("MechaFlamewalker", "mecha_flamewalker", "flashbang", "handbomb")]
    [InlineData("MechaShellstorm", "mecha_shellstorm", "toxicBarrel", "drone")]
    [InlineData("MechaBrawler", "mecha_brawler", "drone")]
    [InlineData("MasterGuardian", "master_guardian", "dash", "multiDash")]
    public void Bought_armor_is_always_seen(string squadType, string key, params string[] abilities)
    {
        Settings.SetValue(key + ".skin", 1);
        foreach (var ability in abilities) Enable($"{key}.{ability}");
        var unit = Deploy(squadType);
        AddEnemy(110);
        var learnt = new List<GenericAbilityBase>();
        unit.GetAll(learnt);
        foreach (var ability in learnt) ability.SetReady(true);
        var shown = new HashSet<string>();
        var animator = unit.GetInChildren<SpriteAnimator>()!;
        for (var i = 0; i < 160; i++)
        {
            GameLoop.RunSeconds(0.05);
            shown.Add(animator.CurrentClip!.Name);
        }
        Assert.True(shown.Count > 3);
        Assert.All(shown, static clip => Assert.EndsWith("_upgraded", clip));
        Assert.Empty(complaints);
    }

    private static void Enable(string ability) => Settings.SetValue(ability + ".enabled", true);

    private static int CountDrones() => All<UnitTimeToLiveBehaviour>().Count(static drone => drone.IsActiveAndEnabled);

    private SceneObject Deploy(string squadType)
    {
        var squad = player.SpawnSquad(place, player.GetSquadTemplate(squadType)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.2);
        return squad.GetSquadUnit(0)!;
    }

    /// <summary>This far to the right of the mecha.</summary>
    private Enemy AddEnemy(float distance)
    {
        var enemy = Assets.LoadTemplate("developer/range/bug")!.Instantiate();
        enemy.Transform.Place((place + new Vector2(distance, 0)).ToVector3());
        return new Enemy(enemy.Get<HealthBehaviour>()!);
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private sealed class Enemy
    {
        public readonly HealthBehaviour Health;
        public readonly List<DamageData> Blows = [];

        public Enemy(HealthBehaviour health)
        {
            Health = health;
            health.EventDamageReceived.Add((_, blow) => Blows.Add(blow));
        }

        public Modifier? Modifier(string identifier) => Health.Targetable!.modifiers!.GetModifier(identifier);
    }
}
