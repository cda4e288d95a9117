using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Settings;

/// <summary>The data of a hero in a stage: the unit, the portrait, the buttons of the powers, and the sounds.</summary>
public sealed class HeroConfigurationData
{
    public Template? heroTemplate;

    // Sprites are stored by name, here and in the other records, because their sheets are loaded later, and again for each scene.
    [NameOf("sprite")] public string spriteAlive = "";
    [NameOf("sprite")] public string spriteDead = "";

    /// <summary>In the order of the powers.</summary>
    public List<HeroPortraitPowerData> powers = [];

    /// <summary>Loaded for a stage with this hero, in addition to the common sounds.</summary>
    public AudioConfigurationData audioConfiguration = new();
}

/// <summary>The button of a power in its four states.</summary>
public sealed class HeroPortraitPowerData
{
    [NameOf("sprite")] public string spriteEnabled = "";
    [NameOf("sprite")] public string spriteDisabled = "";
    [NameOf("sprite")] public string spriteActive = "";
    [NameOf("sprite")] public string spriteInactive = "";
}
