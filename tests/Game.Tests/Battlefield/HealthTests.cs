namespace Quellmarch.Game.Tests.Battlefield;

public sealed class HealthTests
{
    private readonly List<string> heard = [];
    private readonly HealthBehaviour health;

    public HealthTests()
    {
        _ = new Field();
        health = Field.AddUnit(Players.PLAYER_0, fill: t => t.Object.Add<ArmorBehaviour>()).health!;
        health.EventDamageReceived.Add((_, blow) => heard.Add($"hit {blow.damage}"));
        health.EventDeath.Add(_ => heard.Add("dead"));
    }

    private static DamageData Blow(float damage, DamageType type = DamageType.Normal,
        float penetration = 0, bool instakill = false, bool disableAnimation = false) =>
        new(null, damage, type, RangeType.Ranged, penetration, instakill, disableAnimation);

    [Theory]
    [InlineData(DamageType.Normal, 50, 0, 15)]
    [InlineData(DamageType.Normal, 150, 0, 0.3f)]
    [InlineData(DamageType.Normal, 30, 50, 30)]
    [InlineData(DamageType.True, 99, 0, 30)]
    [InlineData(DamageType.Fire, 99, 0, 22.5f)]
    public void Armor_takes_its_share(DamageType type, float armor, float penetration, float taken)
    {
        health.armor!.armor.value = armor;
        health.armor.resistances.fireResistance = 25;
        health.doDamage(Blow(30, type, penetration));
        Assert.Equal(100 - taken, health.currentHealth, 0.001f);
    }

    [Fact]
    public void Handlers_absorb_before_armor_and_before_invulnerability()
    {
        health.EventPreProcessDamage.Add(e => e.damageData.damage = 0);
        health.doDamage(Blow(30));
        health.invulnerable = true;
        health.doDamage(Blow(30));
        Assert.Equal(["hit 0"], heard);
        health.invulnerable = false;
        health.doDamage(Blow(0, instakill: true, disableAnimation: true));
        Assert.Equal(["hit 0", "hit 0", "dead"], heard);
        Assert.True(health.IsDeathAnimationDisabled);
    }

    [Fact]
    public void A_blow_that_causes_another_keeps_its_own_numbers()
    {
        var nested = false;
        health.EventPreProcessDamage.Add(_ =>
        {
            if (nested) return;
            nested = true;
            health.doDamage(Blow(5));
        });
        health.EventPreProcessDamage.Add(e => heard.Add($"sees {e.damageData.damage}"));
        health.doDamage(Blow(30));
        Assert.Equal(["sees 5", "hit 5", "sees 30", "hit 30"], heard);
    }

    [Fact]
    public void A_unit_killed_by_the_answer_to_a_hit_dies_once()
    {
        var answered = false;
        health.EventPreProcessDamage.Add(_ =>
        {
            if (answered) return;
            answered = true;
            health.doDamage(Blow(200));
        });
        health.doDamage(Blow(30));
        Assert.Equal(["hit 200", "dead"], heard);
    }

    [Fact]
    public void Difficulty_and_owner_scale_the_damage()
    {
        var player = new SceneObject("Player").Add<PlayerControllerBase>();
        player.DifficultyDamageReduction = 0.5f;
        health.Targetable!.SetPlayer(player);
        health.SetDifficultyDamageResistanceMultipliers([1, 1, 1, 1.5f]);
        GameQuality.GameDifficulty = GameDifficulty.Impossible;
        health.doDamage(Blow(40));
        Assert.Equal(70, health.currentHealth);
    }

    [Fact]
    public void The_dead_stay_dead()
    {
        health.EventDamageReceived.Add((h, _) => h.Kill());
        health.doDamage(Blow(30));
        health.doDamage(Blow(30));
        health.Kill();
        health.InternalKill(isForcedKill: true);
        health.ForceKill();
        Assert.Equal(["hit 30", "dead"], heard);
        Assert.False(health.IsForcedKill);
    }

    [Fact]
    public void A_unit_killed_twice_returns_to_its_pool_once()
    {
        var template = Field.UnitTemplate(Players.PLAYER_0, fill: t => t.Object.Add<PoolableBehaviour>());
        var dying = PoolManager.Spawn(template)!.Get<HealthBehaviour>()!;
        dying.EventDeath.Add(h => PoolManager.ReturnToPoolOrDestroy(h.Object));
        dying.doDamage(Blow(0, instakill: true, disableAnimation: true));
        dying.Kill();
        GameLoop.Run(1);
        dying.Kill();
        GameLoop.Run(1);
        var next = PoolManager.Spawn(template)!;
        Assert.Same(dying.Object, next);
        Assert.NotSame(next, PoolManager.Spawn(template));
        Assert.False(dying.IsDeathAnimationDisabled);
    }

    [Fact]
    public void Observers_hear_of_a_death_first()
    {
        var observer = new SceneObject("observer", health.Object).Add<Observer>();
        observer.Heard = heard;
        observer.Object.SetActive(false);
        health.Kill();
        Assert.Equal(["observed", "dead"], heard);
    }

    [Fact]
    public void Settings_fill_the_health()
    {
        health.OnConfiguration(Field.Settings("""{ "health": { "health": 40, "healthMultiplier": 2.5 } }"""));
        Assert.Equal((100, 100), (health.initHealth, health.currentHealth));
        health.SetFactor(0.5f);
        Assert.Equal((0.5f, true, false, false), (health.GetFactor(), health.IsLessThan(0.5f), health.IsLessThan(0.4f), health.IsFull()));
        health.Heal(49.995f);
        Assert.True(health.IsFull());
    }

    internal sealed class Observer : Component, HealthObserver
    {
        public List<string> Heard = [];
        public void OnDeath(HealthBehaviour health) => Heard.Add("observed");
    }
}
