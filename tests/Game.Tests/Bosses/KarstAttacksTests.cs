using Quellmarch.Developer;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Karst's own attacks at each of his places, against men who just stand there.</summary>
public sealed class KarstAttacksTests : SceneTest
{
    private const float Rock = 700; // hits harder, and is tested elsewhere

    private readonly KarstAttacksTrial trial;
    private readonly List<HealthBehaviour> men = [];
    private readonly Dictionary<HealthBehaviour, float> wounds = []; // they heal immediately

    public KarstAttacksTests()
    {
        Play("karst_attacks");
        GameLoop.RunSeconds(0.5);
        trial = SceneObject.FindFirst<KarstAttacksTrial>()!;
        trial.men.GetAllInChildren(men);
        foreach (var man in men) man.EventDamageReceived.Add(Note);
    }

    private bool Burns => men.TrueForAll(static man => man.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.RaadBossTotalRageDamage) != null);

    [Fact]
    public void A_wave_sweeps_away_who_is_near()
    {
        var boss = trial.Boss.Transform;
        When(() => wounds.Count > 0);
        var swept = wounds.Keys.ToList();
        Assert.InRange(swept.Count, 1, men.Count - 1);
        Assert.All(wounds.Values, static wound => Assert.Equal(300, wound));
        var before = swept.ConvertAll(Distance);
        GameLoop.RunSeconds(1);
        Assert.All(swept.Zip(before), pair => Assert.True(Distance(pair.First) > pair.Second + 50));
        Assert.Null(SceneObject.FindFirst<RaadBossAttackBomb>());
        Assert.Null(SceneObject.FindFirst<RaadBossProjectileScript>());
        Assert.Empty(complaints);

        float Distance(HealthBehaviour man) => Vector2.Distance(man.Transform.Position.ToVector2(), boss.Position.ToVector2());
    }

    [Fact]
    public void A_missile_turns_over_once_at_the_top_of_its_way()
    {
        foreach (var man in men) man.Transform.Place(new Vector3(720, 270, 0));
        var seen = new List<string>();
        When(() => SceneObject.FindFirst<RaadBossProjectileScript>() != null);
        var missile = SceneObject.FindFirst<RaadBossProjectileScript>()!;
        for (; missile.Object.ActiveInScene; GameLoop.Run(1))
            if (seen.Count == 0 || seen[^1] != missile.projectileSprite.Definition!.Name) seen.Add(missile.projectileSprite.Definition!.Name);
        Assert.Equal([missile.upSpriteName, missile.downSpriteName], seen);
    }

    [Fact]
    public void His_hand_lobs_a_bomb_at_each_shot()
    {
        trial.Boss.DestroyBoss();
        trial.hand.SetActive(true);
        When(() => wounds.Count > 0);
        var first = Time.Now;
        Assert.All(wounds.Values, static wound => Assert.Equal(100, wound));
        GameLoop.RunSeconds(1);
        wounds.Clear();
        When(() => wounds.Count > 0);
        Assert.InRange(Time.Now - first, 3, 5);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pull_strikes_at_its_end_unless_it_is_broken_off(bool aborted)
    {
        trial.Pull();
        GameLoop.RunSeconds(0.4);
        Assert.Empty(wounds);
        var bomb = SceneObject.FindFirst<RaadBossAttackBomb>()!;
        if (aborted) bomb.AbortEffect();
        GameLoop.RunSeconds(0.2);
        Assert.Equal(aborted, wounds.Count == 0);
        GameLoop.RunSeconds(1);
        Assert.Null(SceneObject.FindFirst<RaadBossAttackBomb>());
        Assert.Null(SceneObject.FindFirst<AreaEffectBehaviour>());
    }

    [Fact]
    public void Sparks_leap_from_his_shoulders_every_few_seconds()
    {
        trial.GoOn();
        var sparks = trial.Boss.Get<RaadBossSparksSpecialAttackScript>()!;
        When(() => SceneObject.FindFirst<RaadBossPowerSparkProjectileController>() != null);
        Assert.True(sparks.isActive);
        When(() => !sparks.isActive);
        var ended = Time.Now;
        When(() => sparks.isActive);
        Assert.True(Time.Now - ended >= 6.9);
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_his_portal_goes_what_is_in_the_air()
    {
        When(() => SceneObject.FindFirst<RaadBossProjectileScript>() != null);
        trial.Pull();
        trial.places[0].EnterPortal();
        trial.places[0].DestroyPortal(isFinal: false);
        GameLoop.RunSeconds(2);
        Assert.Empty(wounds);
        var left = PoolManager.GetAllPools().OfType<GameObjectPool>().Where(static pool => pool.ObjectsInUse != 0).Select(static pool => pool.Template.Name);
        Assert.DoesNotContain(left, static name => name is "Karst's wave" or "Wave bomb" or "Wave" or "Pull bomb" or "Pull" or "Karst's whirl");
    }

    [Fact]
    public void His_rage_heals_him_and_burns_everybody_until_it_ends()
    {
        GoToLastPlace();
        When(() => Burns);
        Assert.False(trial.Boss.Get<RaadBossPowersActionBehaviour>()!.powersController.IsLoadingPowers());
        var health = trial.Boss.Get<HealthBehaviour>()!;
        var before = health.currentHealth;
        When(() => !Burns);
        Assert.InRange(health.currentHealth - before, 2900, 3500);
        Assert.All(men, man => Assert.InRange(wounds[man], 300, 500));
        var rage = trial.Boss.Get<RaadBossTotalRageSpecialAttackScript>()!;
        When(() => !rage.isActive);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("is stunned")]
    [InlineData("leaves")]
    public void Nobody_burns_anymore_when_his_rage_is_broken_off(string whatHeDoes)
    {
        GoToLastPlace();
        When(() => Burns);
        GameLoop.RunSeconds(1.5);
        if (whatHeDoes == "dies") trial.Boss.Get<HealthBehaviour>()!.Kill();
        else if (whatHeDoes == "leaves") trial.Boss.DestroyBoss();
        else trial.Stun();
        GameLoop.RunSeconds(0.2);
        Assert.All(men, static man => Assert.Null(man.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.RaadBossTotalRageDamage)));
        var figure = SceneObject.FindFirst<RaadBossExoSkeletonModel>()!;
        GameLoop.RunSeconds(1);
        Assert.False(figure.rageEffect.Object.ActiveSelf);
        Assert.DoesNotContain("Rage", figure.body.AnimationName);
        Assert.False(trial.panel.regenImage.Enabled);
    }

    private void Note(HealthBehaviour man, DamageData blow)
    {
        if (blow.damage < Rock) wounds[man] = wounds.GetValueOrDefault(man) + blow.damage;
    }

    private void GoToLastPlace()
    {
        trial.GoOn();
        trial.GoOn();
        trial.Boss.Get<HealthBehaviour>()!.currentHealth = 10_000;
        var powers = trial.Boss.Get<RaadBossPowersActionBehaviour>()!.powersController;
        powers.powerGroups = Array.FindAll(powers.powerGroups, static group => group.powerType == RaadBossPowerType.ROCK);
    }

    private static void When(Func<bool> happened)
    {
        for (var end = Time.Now + 40; !happened(); GameLoop.Run(1)) Assert.True(Time.Now < end, "it never happens");
    }
}
