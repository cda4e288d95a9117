namespace Quellmarch.Settings;

/// <summary>The heroes' portraits on the screen of a stage.</summary>
public sealed class HeroesConfigurationDataAsset : DataAsset
{
    public Template heroPortraitTemplate = null!;
    public Template secondaryHeroPortraitTemplate = null!;
}
