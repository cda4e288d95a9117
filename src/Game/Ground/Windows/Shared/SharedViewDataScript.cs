using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Windows;

/// <summary>The pictures and sounds of heroes and upgrades, for all windows on the campaign map. Each scene has one, with a fixed name.</summary>
public sealed class SharedViewDataScript : Component
{
    [NameOf("object")] public const string SharedViewDataId = "~SharedViewData";

    public HeroesInMapConfigurationDataAsset heroesMapConfiguration = null!;
    public UpgradesConfigurationDataAsset upgradesConfiguration = null!;

    /// <summary>Null if the hero has no pictures, or if the scene doesn't have these data.</summary>
    public static HeroroomViewData? GetViewData(string heroKey) =>
        Find() is { Exists: true } shared ? shared.GetViewDataForHero(heroKey) : null;

    public static UpgradeViewData? GetUpgradeViewData(string upgradeKey) =>
        Find() is { Exists: true } shared ? shared.GetViewDataForUpgrade(upgradeKey) : null;

    public HeroroomViewData? GetViewDataForHero(string heroKey) => heroesMapConfiguration.GetHeroConfiguration(heroKey) is { } hero
        ? new HeroroomViewData(hero.powers.ElementAtOrDefault(0)?.spriteHeroRoom ?? "", hero.powers.ElementAtOrDefault(1)?.spriteHeroRoom ?? "",
            hero.spriteHeroRoom, hero.spriteButtonHeroRoom, hero.spriteButtonInsideHeroRoom)
        : null;

    public UpgradeViewData? GetViewDataForUpgrade(string upgradeKey) => upgradesConfiguration.GetConfiguration(upgradeKey) is { } upgrade
        ? new UpgradeViewData(upgrade.groupIcon, upgrade.icon, upgrade.soundName)
        : null;

    private static SharedViewDataScript? Find()
    {
        var found = GameObjectExtensions.Find<SharedViewDataScript>(SharedViewDataId);
        if (found != null) return found;
        Log.Error($"The scene has no {SharedViewDataId}");
        return null;
    }
}

/// <summary>The names of a hero's pictures.</summary>
public sealed record HeroroomViewData(
    string heroPortraitPower1, string heroPortraitPower2, string heroPortrait, string heroButtonPortrait, string heroButtonInsideHeroRoom);

/// <summary>The names of an upgrade's pictures, and of the sound for buying it.</summary>
public sealed record UpgradeViewData(string iconGroup, string iconSprite, string soundName);
