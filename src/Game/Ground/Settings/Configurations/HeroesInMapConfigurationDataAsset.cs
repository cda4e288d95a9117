using Quellmarch.Engine.Content;

namespace Quellmarch.Settings;

/// <summary>The data of all heroes on the campaign map and in the hero room.</summary>
public sealed class HeroesInMapConfigurationDataAsset : DataAsset
{
    public List<HeroInMapConfigurationData> heroConfigurations = [];

    public HeroInMapConfigurationData? GetHeroConfiguration(string heroConfigurationKey) =>
        heroConfigurations.Find(hero => hero.heroConfigurationKey == heroConfigurationKey);
}

public sealed class HeroInMapConfigurationData
{
    /// <summary>The hero's entry in the settings.</summary>
    public string heroConfigurationKey = "";

    /// <summary>The large picture of the hero. It is in the pack of the map.</summary>
    [NameOf("picture")] public string spriteHeroRoom = "";

    /// <summary>The button on the map that opens the hero.</summary>
    [NameOf("sprite")] public string spriteButtonHeroRoom = "";
    [NameOf("sprite")] public string spriteButtonInsideHeroRoom = "";

    /// <summary>The sound played when the player claims the hero as a reward.</summary>
    [NameOf("sound")] public string heroRewardClaimSoundName = "";

    /// <summary>In the order of the powers.</summary>
    public List<HeroInMapPortraitPowerData> powers = [];
}

public sealed class HeroInMapPortraitPowerData
{
    [NameOf("sprite")] public string spriteHeroRoom = "";
}
