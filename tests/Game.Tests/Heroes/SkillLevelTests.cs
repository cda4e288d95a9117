using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class SkillLevelTests
{
    private const int HeroLevel = 3; // after his three skills

    /// <summary>What the player has paid for also reaches whatever replaces or accompanies the usual attack.</summary>
    [Theory]
    [InlineData("hero_shatra", 0, 9, 10, "hero_shatra.special_mothership.power1SpecialExtraCredits.creditsPerEnemy")]
    [InlineData("hero_shatra", 1, 5, 6, "hero_shatra.special_drones.power2SpecialRedDrones.damage.maxDamage")]
    [InlineData("hero_zudarud", 1, 0, 1, "hero_zudarud.special_dragons.aerial_dragons.damage.maxDamage")]
    [InlineData("hero_zudarud", HeroLevel, 1, 2, "hero_zudarud_energy_pole.damage.maxDamage")]
    public void The_next_level_gives_more(string hero, int skill, int level, int next, string setting)
    {
        Assets.OpenContent(GameFolders.Content);
        Assert.True(At(next) > At(level));

        float At(int reached)
        {
            var data = new HeroData { heroKey = hero, level = skill == HeroLevel ? reached : 1 };
            if (skill < HeroLevel) data.skillsLevel[skill] = reached;
            var settings = GameSettings.CreateGameSettings();
            ArmyGameSettings.LoadSettings(settings);
            HeroProgression.Configure(settings, data, ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile));
            var path = setting.Split('.');
            return path[..^1].Aggregate(settings, static (block, key) => block.GetConfiguration(key)).GetFloat(path[^1]);
        }
    }
}
