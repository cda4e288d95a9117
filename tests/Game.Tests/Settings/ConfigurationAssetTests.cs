using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Settings;

public sealed class ConfigurationAssetTests
{
    private static T Load<T>(string name) where T : DataAsset => AssetBundleManager.LoadAssetSync<T>(AssetBundlesNames.IngameAssetsBundle, name)!;

    [Fact]
    public void Whatever_the_settings_offer_has_its_picture()
    {
        var settings = ConfigurationFactory.createConfiguration();
        GameSettings.LoadSettings(settings);
        ArmyGameSettings.LoadSettings(settings);

        var map = Load<HeroesInMapConfigurationDataAsset>("HeroesInMapConfigurationData");
        Assert.Equal(15, map.heroConfigurations.Count);
        Assert.All(map.heroConfigurations, hero =>
        {
            Assert.True(settings.HasValue(hero.heroConfigurationKey), hero.heroConfigurationKey);
            Assert.NotEmpty(Utils.GetHeroConfiguration(hero.heroConfigurationKey)!.spriteAlive);
        });

        var powers = Load<InappConfigurationDataAsset>("InappsConfigurationData");
        Assert.All(powers.inappConfigurations, power => Assert.True(settings.HasValue(power.inappConfigurationKey), power.inappConfigurationKey));

        var upgrades = Load<UpgradesConfigurationDataAsset>("UpgradesConfigurationData");
        Assert.Equal(
            UpgradeDefinition.LoadUpgradesFromJson("Settings/UpgradesDefinitions").Select(upgrade => upgrade.name),
            upgrades.upgradeConfigurations.Select(upgrade => upgrade.upgradeConfigurationKey));
    }

    [Fact]
    public void A_lookup_takes_the_first_exact_match()
    {
        var map = new HeroesInMapConfigurationDataAsset
        {
            heroConfigurations = [new() { heroConfigurationKey = "hero", spriteHeroRoom = "first" }, new() { heroConfigurationKey = "hero" }],
        };
        Assert.Equal("first", map.GetHeroConfiguration("hero")!.spriteHeroRoom);
        Assert.Null(map.GetHeroConfiguration("Hero"));
        Assert.Null(Utils.GetHeroConfiguration("hero_nobody"));
    }

    [Fact]
    public void Buildings_are_found_by_name_and_must_not_share_one()
    {
        Template laser = Template.Build("Laser", _ => { }), twin = Template.Build("Laser", _ => { });
        var buildings = DataAsset.Copy(new PlayerConfigurationDataAsset { templateActions = [laser] });
        Assert.Same(laser, buildings.GetTemplate("Laser"));
        Assert.Null(buildings.GetTemplate("laser"));
        Assert.Throws<ArgumentException>(() => DataAsset.Copy(new PlayerConfigurationDataAsset { templateActions = [laser, twin] }));
    }

    [Fact]
    public void A_type_of_notification_may_have_its_own_window()
    {
        var folder = Directory.CreateTempSubdirectory("windows");
        try
        {
            foreach (var (file, text) in new[]
            {
                ("templates/plain", "{}"), ("templates/lesson", "{}"),
                ("data/Windows", """
                    {
                      "type": "PauseNotificationsConfigurationDataAsset",
                      "defaultTemplate": "plain",
                      "overrideConfigurations": [{ "type": "TUTORIAL", "template": "lesson" }]
                    }
                    """),
            })
            {
                var path = System.IO.Path.Combine(folder.FullName, file + ".json");
                Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
                File.WriteAllText(path, text);
            }
            Assets.OpenContent(folder.FullName);
            var windows = Load<PauseNotificationsConfigurationDataAsset>("Windows");
            Assert.Equal(["lesson", "plain"], new[] { "tutorial", "ENEMY" }.Select(type => windows.GetTemplate(type).Name));
        }
        finally
        {
            Assets.OpenContent(GameFolders.Content);
            folder.Delete(recursive: true);
        }
    }
}
