namespace Quellmarch.Settings;

/// <summary>Loaded by the hero's key: "hero_marine" uses HeroMarineConfigurationData.</summary>
public sealed class HeroConfigurationDataAsset : DataAsset
{
    public HeroConfigurationData heroConfiguration = new();
}
