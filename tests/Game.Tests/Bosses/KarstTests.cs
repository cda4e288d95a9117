using Quellmarch.Developer;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>How Karst appears, falls and returns, with his real figure and settings.</summary>
public sealed class KarstTests : SceneTest
{
    private readonly List<string> heard = [];
    private readonly RaadBossScript boss;
    private readonly HealthBehaviour health;
    private readonly RaadBossPowersActionBehaviour powers;

    public KarstTests()
    {
        Play("karst_boss");
        GameLoop.RunSeconds(0.5);
        boss = SceneObject.FindFirst<KarstBossTrial>()!.boss;
        powers = boss.Get<RaadBossPowersActionBehaviour>()!;
        health = boss.Get<HealthBehaviour>()!;
        boss.EventBossDeath.Add(() => heard.Add("dead"));
        boss.EventBossPreRespawn.Add(() => heard.Add("soon"));
        boss.EventBossRespawn.Add(() => heard.Add("back"));
    }

    [Fact]
    public void While_he_is_dead_his_portal_is_open_and_he_comes_back_in_time()
    {
        Come();
        Assert.Equal((false, true), Gate);
        health.Kill();
        Assert.Equal((true, false), Gate);
        Assert.Equal(RaadBossPowersActionBehaviour.State.INACTIVE, powers.CurrentState);
        Assert.False(boss.Get<TargetableBehaviour>()!.IsTargetable());

        var sunk = When(() => !boss.Get<RaadBossDeathActionScript>()!.isActive);
        Assert.Equal(7, When(() => heard.Contains("soon")) - sunk, 0.1);
        Assert.Equal(13, When(() => heard.Contains("back")) - sunk, 0.1);
        Assert.Equal((false, true), Gate);
        Assert.True(boss.Get<DisableActionScript>()!.IsDisabled);
        When(() => powers.CurrentState == RaadBossPowersActionBehaviour.State.IDLE);
        Assert.True(boss.Get<TargetableBehaviour>()!.IsTargetable() && boss.Get<TargetableBehaviour>()!.IsSelectable() && health.IsFull());
        Assert.Equal(["dead", "soon", "back"], heard);
        When(powers.powersController.IsLoadingPowers);

        health.Kill();
        When(() => heard.Count(static word => word == "soon") == 2);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Once_somebody_has_gone_through_he_stays_away()
    {
        Come();
        boss.DisableRespawn();
        health.Kill();
        GameLoop.RunSeconds(25);
        Assert.DoesNotContain("back", heard);
        Assert.Equal((true, false), Gate);
        boss.DestroyBoss();
        Assert.Equal((false, false), Gate);
        Assert.False(powers.powersController.Object.ActiveSelf);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_calls_his_next_power_even_if_his_pain_was_interrupted()
    {
        Come();
        When(powers.powersController.IsLoadingPowers);
        var charges = new List<RaadBossPowerBaseScript>();
        powers.powersController.Object.GetAllInChildren(charges);
        foreach (var charge in charges) charge.Get<HealthBehaviour>()!.Kill();
        When(() => powers.isActive);
        powers.StopRunning(); // as a stun does
        boss.GetInChildren<RaadBossModel>()!.FireRepulsion(static () => { }, static () => { });
        When(powers.powersController.IsLoadingPowers);
    }

    [Theory]
    [InlineData(GameDifficulty.Easy, 20003, 8000, 3, 4, 3)]
    [InlineData(GameDifficulty.Impossible, 26003.9f, 4800, 6, 7, 6)]
    public void He_is_as_hard_as_the_player_chose(GameDifficulty difficulty, float life, float damage, int fewOrbs, int manyOrbs, int jumps)
    {
        GameQuality.GameDifficulty = difficulty;
        var settings = GameSettings.CreateGameSettings();
        RaadBossSettingsByDifficulty.ApplyDifficultyToSettings(settings);
        Assert.Equal(life, settings.GetConfigurationFromPath("raad_boss_3.health", null)!.GetFloat("health"), 0.01f);
        Assert.Equal(damage, settings.GetConfigurationFromPath("raad_boss_3.powers.damageToBoss", null)!.GetFloat("maxDamage"), 0.01f);
        var orbs = new int[2];
        settings.GetConfiguration("raad_boss_power_quantum").GetIntArray("projectileCounts", orbs);
        Assert.Equal([fewOrbs, manyOrbs], orbs);
        Assert.Equal(jumps, settings.GetConfiguration("raad_boss_power_quantum_jump_group").GetInt("powerCount"));
        // The next battle begins with the numbers from the table.
        Assert.Equal(20003, GameSettings.CreateGameSettings().GetConfigurationFromPath("raad_boss_3.health", null)!.GetFloat("health"));
    }

    /// <summary>Whether the entrance is open, and whether the portal is closed.</summary>
    private (bool, bool) Gate => (boss.portalRaroziraRegion.ActiveSelf, boss.portalNavObstacle.ActiveSelf);

    private void Come()
    {
        boss.Spawn(1);
        When(() => boss.portalNavObstacle.ActiveSelf);
        boss.Activate();
        GameLoop.RunSeconds(1);
    }

    private static double When(Func<bool> happened)
    {
        for (var end = Time.Now + 30; !happened();)
        {
            Assert.True(Time.Now < end, "it never happens");
            GameLoop.Run(1);
        }
        return Time.Now;
    }
}
