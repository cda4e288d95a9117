using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Settings;

public sealed class ArmySettingsTests
{
    private readonly Configuration settings = ConfigurationFactory.createConfiguration();

    public ArmySettingsTests()
    {
        GameSettings.LoadSettings(settings);
        ArmyGameSettings.LoadSettings(settings);
    }

    /// <summary>A missing number, or one of the wrong type, only fails when it is read.</summary>
    [Fact]
    public void Everybody_of_the_army_finds_the_numbers_that_he_reads()
    {
        GameLoop.Reset();
        GameSettings.currentGameSettings = settings;
        var (fatal, mistakes, configured) = (Log.ErrorsAreFatal, new List<string>(), 0);
        Log.ErrorsAreFatal = false; // there are no pictures here, which doesn't matter
        Log.Written.Add(Note);
        foreach (var file in Directory.EnumerateFiles(System.IO.Path.Combine(GameFolders.Content, "templates", "army"), "*.json"))
        {
            var unit = Assets.LoadTemplate($"army/{System.IO.Path.GetFileNameWithoutExtension(file)}")!.Instantiate();
            var script = unit.Get<GameSettingsConfigurationScript>();
            if (script == null || script.configurationKey == "") continue;
            script.Configure(script.configurationKey);
            configured++;
        }
        Log.Written.Remove(Note);
        Log.ErrorsAreFatal = fatal;
        Assert.Empty(mistakes);
        Assert.True(configured > 5);

        void Note(LogEntry entry)
        {
            if (entry.Message.Contains("find key")) mistakes.Add(entry.Message);
        }
    }

    [Theory]
    [InlineData("army_gunner", 75, 750)]
    [InlineData("master_channeller", 35, 500)]
    public void Rays_are_written_for_the_tick_of_lasting_damage(string unit, float firstSecond, float later)
    {
        var damage = settings.GetConfigurationFromPath($"{unit}.rayAttack.damage", null)!;
        Assert.Equal(firstSecond * Utils.RATE_DAMAGE_TIME, damage.GetFloat("minDamage"), 0.001f);
        Assert.Equal(later * Utils.RATE_DAMAGE_TIME, damage.GetFloat("maxDamage"), 0.001f);
    }

    [Theory]
    [InlineData("army_switch", Players.PLAYER_1)]
    [InlineData("army_switch_bridge", Players.PLAYER_1)]
    [InlineData("army_switch_minigame", Players.PLAYER_0)]
    [InlineData("army_switch_final_stage5")]
    public void Switches_exclude_players_by_name(string entry, params string[] expected)
    {
        var teams = new string[4];
        var count = settings.GetConfiguration(entry).GetStringArray("excludedTeams", teams);
        Assert.Equal(expected, teams[..count]);
    }

    /// <summary>An upgrade with a misspelled key or a number of the wrong type could be bought but would change nothing.</summary>
    [Fact]
    public void Every_upgrade_changes_something_that_exists()
    {
        string[] readWithDefault = ["healthMultiplier", "armorMultiplier", "damageMultiplier", "enabled", "skin", "startExtraEnergy", "extraCommandPoints"]; // absent until bought
        List<string> mistakes = [];
        foreach (var upgrade in UpgradeDefinition.LoadUpgradesFromJson("Settings/UpgradesDefinitions"))
            Compare(upgrade.settingsOverrides!, settings, upgrade.name);
        Assert.Empty(mistakes);

        void Compare(Configuration overrides, Configuration target, string path)
        {
            foreach (var key in overrides.GetKeys()!)
            {
                var here = $"{path}.{key}";
                if (overrides.GetConfiguration(key) is var block && block.GetKeys() != null)
                {
                    if (target.GetConfiguration(key, null) is { } targetBlock) Compare(block, targetBlock, here);
                    else mistakes.Add($"{here}: no such block");
                }
                else if (!target.HasValue(key))
                {
                    if (!readWithDefault.Contains(key)) mistakes.Add($"{here}: no such value");
                }
                else if (target.GetValueType(key) != overrides.GetValueType(key))
                {
                    mistakes.Add($"{here}: {overrides.GetValueType(key)} for {target.GetValueType(key)}");
                }
            }
        }
    }
}
