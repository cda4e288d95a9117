using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The abilities of individual machines, with their real templates and settings.</summary>
public sealed class MachineSpecialsTests() : HeroTest("wrecks")
{
    [Fact]
    public void An_access_control_pounds_the_ground_three_times_and_shares_its_damage_out()
    {
        HealthBehaviour near = Enemy(new Vector2(24, 0), "army/recruit"), other = Enemy(new Vector2(-24, 0), "army/recruit");
        var far = Enemy(new Vector2(90, 0), "army/recruit");
        var special = Machine("peripheral/access_control", Vector2.Zero).Get<PeripheralAccessControlSpecial>()!;
        var blows = new List<float>();
        near.EventDamageReceived.Add((_, data) => { if (special.isActive) blows.Add(data.damage); });
        special.SetReady(true);
        GameLoop.RunSeconds(3.2);
        Assert.Equal(3, blows.Count);
        Assert.All(blows, static blow => Assert.InRange(blow, 500 / 4f, 500 / 3f)); // armor absorbs some of it
        Assert.True(other.currentHealth < other.initHealth - 300);
        Assert.Equal(far.initHealth, far.currentHealth);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stunned_access_control_pounds_no_more()
    {
        var near = Enemy(new Vector2(24, 0), "army/recruit");
        var machine = Machine("peripheral/access_control", Vector2.Zero);
        machine.Get<PeripheralAccessControlSpecial>()!.SetReady(true);
        GameLoop.RunSeconds(0.5);
        Assert.True(machine.Get<PeripheralAccessControlSpecial>()!.isActive);
        machine.Get<StunActionScript>()!.Stun();
        var before = near.currentHealth;
        GameLoop.RunSeconds(3);
        Assert.Equal(before, near.currentHealth);
    }

    [Fact]
    public void A_surge_protector_shields_itself_and_slavebots_only()
    {
        HealthBehaviour slavebot = Enemy(new Vector2(60, 0), "peripheral/slavebot"), monitor = Enemy(new Vector2(-60, 0), "peripheral/system_monitor");
        var protector = Machine("peripheral/surgeprotector", Vector2.Zero);
        protector.Get<PeripheralSurgeProtectorShieldBehaviour>()!.SetReady(true);
        GameLoop.RunSeconds(1.5);
        Assert.True(IsShielded(slavebot.Object));
        Assert.True(IsShielded(protector));
        Assert.False(IsShielded(monitor.Object));
        GameLoop.RunSeconds(5);
        Assert.False(IsShielded(slavebot.Object));
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_also_does_so_while_it_shoots()
    {
        Enemy(new Vector2(150, 0), "army/recruit");
        var protector = Machine("peripheral/surgeprotector", Vector2.Zero);
        GameLoop.RunSeconds(1.5);
        Assert.False(IsShielded(protector));
        protector.Get<PeripheralSurgeProtectorShieldBehaviour>()!.SetReady(true);
        Assert.True(WaitFor(6, () => IsShielded(protector)));
    }

    /// <summary>Its shields also heal it. With the pause from the tables, a single squad would shoot at it forever.</summary>
    [Theory]
    [InlineData("Minigame11")]
    [InlineData("Minigame12")]
    [InlineData("Minigame15")]
    [InlineData("Stage12")]
    [InlineData("Stage13")]
    public void One_squad_can_beat_it_in_each_battle(string battle)
    {
        const string Pause = "peripheral_unit_surgeprotector.shieldPower.cooldown";
        var story = SettingsFile.ParseJson(File.ReadAllText(Path.Combine(GameFolders.Content, "stories", battle + ".json")), battle);
        if (story.GetProperty("settings").TryGetProperty(Pause, out var own)) GameSettings.currentGameSettings.SetValue(Pause, own.GetSingle());
        player.SpawnSquad(place, player.GetSquadTemplate("ArmyGunner")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        var protector = Machine("peripheral/surgeprotector", new Vector2(150, 0)).Get<HealthBehaviour>()!;
        Assert.True(WaitFor(240, () => !protector.IsAlive()));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 2)]
    [InlineData(4, 3)]
    [InlineData(6, 3)]
    public void Slavebots_fire_more_the_more_of_them_stand_together(int others, int shots)
    {
        for (var i = 0; i < others; i++) Enemy(new Vector2(8 * i - 20, 10), "peripheral/slavebot");
        Enemy(new Vector2(0, 20), "peripheral/system_monitor");
        Enemy(new Vector2(90, 0), "peripheral/slavebot");
        Enemy(new Vector2(0, 120), "army/recruit");
        var slavebot = Machine("peripheral/slavebot", Vector2.Zero);
        var attack = slavebot.Get<PeripheralSlavebotRangeAttackBehaviour>()!;
        GameLoop.RunSeconds(2.4); // it knows this after its first burst
        Assert.Equal(shots, attack.shots);
        PoolManager.ReturnToPoolOrDestroy(slavebot);
        GameLoop.Run(1);
        Assert.Equal(1, attack.shots); // in its next life it may be alone
    }

    [Fact]
    public void Only_slavebots_that_had_risen_count_for_the_achievement()
    {
        var wrecked = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_WRECKED_ROBOTS)!;
        var before = wrecked.Current;
        Machine("peripheral/slavebot", Vector2.Zero).Get<HealthBehaviour>()!.Kill();
        Assert.Equal(before, wrecked.Current);
        foreach (var isForced in (bool[])[false, true]) // a script gets no credit for it
        {
            var risen = Machine("peripheral/slavebot", new Vector2(30, 0));
            risen.Get<PeripheralSpawnOnDeathScript>()!.spawnEnabled = false;
            risen.Get<HealthBehaviour>()!.InternalKill(isForced);
            Assert.Equal(before + 1, wrecked.Current);
        }
    }

    [Fact]
    public void A_missing_setting_costs_the_ability_alone()
    {
        var machine = Machine("peripheral/access_control", Vector2.Zero);
        GameLoop.Run(2);
        var special = machine.Get<PeripheralAccessControlSpecial>()!;
        var settings = new ConfigurationJSONImpl(SettingsFile.ParseJson("""{ "meleeSpecialAttack": { "loops": 2 } }""", "settings"));
        Assert.ThrowsAny<Exception>(() => special.OnConfiguration(settings));
        Assert.False(special.abilityEnabled);
    }

    private static bool IsShielded(SceneObject machine) =>
        machine.Get<ModifiersBehaviour>()!.GetModifier(ModifierIdentifiers.PeripheralSurgeProtectorShieldModifier) != null;

    private SceneObject Machine(string template, Vector2 from)
    {
        var machine = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        machine.Transform.Place((place + from).ToVector3());
        return machine;
    }
}
